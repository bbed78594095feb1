#include "engine/templates/Fields.h"
#include "engine/ui/controls/InputField.h"
#include "game/account/AccountManager.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Forms.h"
#include "game/gang/GangLadder.h"
#include "game/gang/GangScreen.h"
#include "game/gang/members/GangRoster.h"
#include "game/gang/members/MemberRanking.h"
#include "game/stage/ui/UIManager.h"
#include "rules/gang/GangCodes.h"
#include "rules/gang/Gangs.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder SEARCH_LADDER{
    .Function = API::SearchGang,
    .Errors = {PopupKeys::GangStatsSearchError, PopupKeys::GangStatsSearchExeError,
               PopupKeys::GangStatsSearchExeErrorReturnInt, PopupKeys::GangStatsSearchExeErrorReturnJson},
    .Codes = {{0, PopupKeys::GangStatsSearchExeErrorParams, EReport::Bug},
              {1, PopupKeys::GangStatsSearchExeErrorWrongParams, EReport::Bug},
              {SearchGangReply::NAME_LENGTH, PopupKeys::InvalidGangNameLength},
              {SearchGangReply::NAME_CHARACTER, PopupKeys::InvalidGangName},
              {SearchGangReply::NOT_FOUND, PopupKeys::GangStatsSearchExeErrorNoGangFound}}};

FoundGang OwnGang() {
    const GangRecord& gang = MyGang();
    FoundGang own{gang.Name, MemberLimit(Account(), gang.Level), gang.Reputation};
    for (const GangMember_Json& member : gang.Members) own.Members.push_back({member.Name, member.Role});
    return own;
}

// Compares the members with each other, and the gang with another.
class GangStatsUI : public GangScreen {
public:
    void Describe(Fields& fields) override {
        GangScreen::Describe(fields);
        FIELDS(Selection, Search, Search_GangNameInput, CompareMembers, CompareGangs, MembersInfo);
        FIELDS(CompareGangs_NameTexts, CompareGangs_MemberTexts, CompareGangs_ReputationTexts, CompareGangs_MemberInfo);
        HANDLERS(OnClick_CompareMembers, OnClick_CompareGangs, OnClick_Compare, OnClick_CompareGangs_MemberInfo,
                 OnClick_Back);
    }

private:
    void OnClick_CompareMembers() {
        ShowPanel(CompareMembers->Owner());
        CompareMembers->Show();
        SoundManager::PlaySFX(Sounds::Select);
    }

    void OnClick_CompareGangs() {
        ShowPanel(*Search);
        Search_GangNameInput->SetTextWithoutNotify("");
        SoundManager::PlaySFX(Sounds::Select);
    }

    void OnClick_Compare() {
        const std::string name = Search_GangNameInput->GetText();
        if (WarnIfNoGangName(name)) return;
        SEARCH_LADDER.Send({{"Name", name}, {"Apply", 0}}, [screen = Ref(this)](const Reply& reply) {
            if (!reply.Has(JsonKeys::Name)) return false;
            if (screen) screen->Compare(FoundGang::Read(reply));
            UIManager::HideLoading();
            return true;
        });
    }

    void Compare(FoundGang other) {
        Other = std::move(other);
        const size_t otherRow = MyGang().Reputation < Other.Reputation ? 0 : 1;
        for (size_t row = 0; row < CompareGangs_NameTexts.size(); ++row) {
            const FoundGang gang = row == otherRow ? Other : OwnGang();
            CompareGangs_NameTexts[row]->SetText(gang.Name);
            CompareGangs_MemberTexts[row]->SetText(Format(Formats::Ratio, gang.MemberCount(), gang.MemberLimit));
            CompareGangs_ReputationTexts[row]->SetText(Format(Formats::Number, gang.Reputation));
            CompareGangs_MemberInfo[row]->SetActive(row == otherRow);
        }
        ShowPanel(*CompareGangs);
    }

    void OnClick_CompareGangs_MemberInfo() { MembersInfo->Show(Other); }
    void OnClick_Back() { ShowPanel(*Selection); }

    template <class T>
    using PerGang = std::array<Ref<T>, 2>;

    Ref<Object> Selection, Search, CompareGangs;
    Ref<InputField> Search_GangNameInput;
    Ref<MemberRanking> CompareMembers;
    PerGang<TextComponent> CompareGangs_NameTexts, CompareGangs_MemberTexts, CompareGangs_ReputationTexts;
    PerGang<Object> CompareGangs_MemberInfo;
    Ref<GangRoster> MembersInfo;

    FoundGang Other;
};
REGISTER_COMPONENT(GangStatsUI);

}  // namespace
}  // namespace game
