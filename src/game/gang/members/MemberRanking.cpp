#include "game/gang/members/MemberRanking.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/GangBooking.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "strings/GangTexts.h"

namespace game {
namespace {

// One figure by which the members can be ranked.
struct Score {
    std::string_view Label;
    GangRecord::Ranking (GangRecord::*Rank)() const;
    int64_t GangMember_Json::*Value;
    std::string_view Format;
};

constexpr Score SORT_TYPES[] = {
    {GangTexts::REPUTATION, &GangRecord::Members_SortedByRep, &GangMember_Json::Rep, Formats::Number},
    {GangTexts::DONATION, &GangRecord::Members_SortedByDonation, &GangMember_Json::Donation, Formats::Money},
    {GangTexts::TAKEN_SHARE, &GangRecord::Members_SortedByTakenShare, &GangMember_Json::TakenShare, Formats::Money},
    {GangTexts::ARMS_TRAFFICKING, &GangRecord::Members_SortedByArmsTrafficking, &GangMember_Json::ArmsTrafficking,
     Formats::Money}};

// A score stops counting at the largest amount, so there it reads "more than".
std::string ScoreText(int64_t value, std::string_view format) {
    return value < MAX_MONEY ? Format(format, value) : Format(Formats::Added, Format(format, MAX_MONEY - 1));
}

}  // namespace

void MemberRanking::OnClick_ChangeSortType(int increment) {
    SortBy(Utility::LoopNumber(CurrentSortType, increment, 0, static_cast<int>(std::size(SORT_TYPES)) - 1));
    SoundManager::PlayBrowseSFX(increment);
}

void MemberRanking::SortBy(int sortType) {
    CurrentSortType = sortType;
    Ranked = (MyGang().*SORT_TYPES[sortType].Rank)();
    SortType->UpdateText(SORT_TYPES[sortType].Label);
    Pages->Show(static_cast<int>(Ranked.size()), [this](int row, int rank) { DrawRow(row, rank); });
    PageControls->SetActive(Pages->PageCount() > 1);
}

void MemberRanking::DrawRow(int row, int rank) {
    const GangMember_Json& member = Ranked[rank];
    const Score& score = SORT_TYPES[CurrentSortType];
    const Color color = member.ID == Account().ID ? ColorLibrary::BlueTextColor : Color();
    RankTexts[row]->UpdateParameters({rank + 1});
    RankTexts[row]->UpdateColor(color);
    NameTexts[row]->SetText(member.Name);
    NameTexts[row]->SetColor(color);
    ScoreTexts[row]->SetText(ScoreText(member.*score.Value, score.Format));
}

void MemberRanking::Describe(Fields& fields) {
    FIELDS(Pages, PageControls, SortType, RankTexts, NameTexts, ScoreTexts);
    HANDLERS(OnClick_ChangeSortType);
}
REGISTER_COMPONENT(MemberRanking);

}  // namespace game
