/*
 * Shows a leaderboard chosen by period and category, along with the player's own rank. Changing a
 * choice only changes the labels; OnClick_Sort does the loading. From there FetchTop leads to
 * FetchMyRank and that to Fill, and steps whose result is already stored are skipped. The results
 * are kept in Leaderboards until the cooldown in Account() has run out.
 */
#include "game/charmenu/tabs/CharacterMenuLeaderboard.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/calls/ServerLink.h"
#include "game/charmenu/SpeedText.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/CharacterMenu.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using Entries = std::vector<LeaderboardEntry>;

constexpr std::string_view INFO = "leaderboard_info";
constexpr std::string_view NO_RESULT = "leaderboard_no_result";
constexpr int NUM_OF_RANKS = 100;

// The order matters: these values are the category part of a board's index, and CurrentCategory
// picks its label by the same number.
enum ECategory { SHOOTING_RANGE, SPEED_RECORD, SPEED_POINTS, KD_SCORE };

std::string ScoreText(int category, int value) {
    if (category == SPEED_RECORD) return GetSpeedRecordText(value);
    return Format(category == SPEED_POINTS ? Formats::SpeedPoints : Formats::Number, value);
}

// The player, the spouse and the gang stand out.
Color ColorOf(const LeaderboardEntry& entry) {
    // The first match wins, so the player stays blue even as a member of the gang. The spouse is
    // recognised by name, the others by ID.
    const AccountManager& account = Account();
    if (entry.PlayerID == account.ID) return ColorLibrary::BlueTextColor;
    if (entry.DisplayName == account.Marriage.PartnerName) return ColorLibrary::YellowTextColor;
    if (account.MyGang && account.MyGang->IsMember(entry.PlayerID)) return ColorLibrary::GreenTextColor;
    return Color();
}

}  // namespace

void LeaderboardRow::Show(const LeaderboardEntry& entry, std::string score, Color color) {
    // Positions count from 0: position 0 is shown as rank 1 and lights up the first medal. A
    // position beyond the last medal lights none.
    RankText->UpdateParameters({Format(Formats::Number, entry.Position + 1)});
    CharacterNameText->SetLiteral(entry.DisplayName);
    ScoreText->SetText(std::move(score));
    for (TextComponent* text : {&RankText->Display(), CharacterNameText.Get(), ScoreText.Get()}) text->SetColor(color);
    for (int place = 0; place < std::ssize(Medals); ++place) Medals[place]->SetActive(place == entry.Position);
}

void LeaderboardRow::Describe(Fields& fields) {
    FIELDS(RankText, CharacterNameText, ScoreText, Medals);
}
REGISTER_COMPONENT(LeaderboardRow);

void CharacterMenuLeaderboard::Show() {
    // Each visit starts with the first period and category and with the notice in place of a
    // table, while boards that were fetched earlier are kept.
    CurrentTime = CurrentCategory = 0;
    ShowChoices();
    ShowNotice(INFO);
}

void CharacterMenuLeaderboard::Step(int& choice, int increment, int count) {
    // The bounds include both ends, so the last choice is count - 1. A table already on screen
    // stays as it is until the player sorts again.
    choice = Utility::LoopNumber(choice, increment, 0, count - 1);
    ShowChoices();
    SoundManager::PlayBrowseSFX(increment);
}

void CharacterMenuLeaderboard::ShowChoices() {
    RankTimeText->Show(CharacterMenuKeys::RankTime[CurrentTime]);
    RankCategoryText->Show(CharacterMenuKeys::RankCategory[CurrentCategory]);
}

void CharacterMenuLeaderboard::OnClick_Sort() {
    SoundManager::PlaySFX(Sounds::CharacterMenuButton);
    // One cooldown serves all the boards, so all go stale together.
    if (Account().LeaderboardCooldown <= Time::Now()) Leaderboards = {};

    // Period 2 of category 1 gives 2 + 1 * 3 = 5, and Fill gets the category back with 5 / 3 = 1.
    const int index = CurrentTime + CurrentCategory * NUM_OF_RANK_TIME;
    Leaderboards[index].Top ? FetchMyRank(index) : FetchTop(index);
}

void CharacterMenuLeaderboard::FetchTop(int index) {
    const auto onFetched = [this, index](const Entries& top) {
        Account().LeaderboardCooldown = Time::Now() + Utility::LocalCooldown;
        // Must be stored before FetchMyRank is called, which looks into Top without checking that
        // it is there. If the rank then fails to load, the next click needs to ask only for the
        // rank.
        Leaderboards[index].Top = top;
        FetchMyRank(index);
    };
    UIManager::ShowLoading();
    Backend().GetLeaderboard(CharacterMenuKeys::StatisticNames[index], 0, NUM_OF_RANKS, Bound(this, onFetched),
                             [](const backend::Error&) { ShowOutcome(BadNews(PopupKeys::CharMenuLeaderboardError)); });
}

// Goes straight on when the rank is known, or when nobody has one.
void CharacterMenuLeaderboard::FetchMyRank(int index) {
    if (Leaderboards[index].MyRank || Leaderboards[index].Top->empty()) return Fill(index);
    const auto onFetched = [this, index](const Entries& mine) {
        Leaderboards[index].MyRank = mine;
        Fill(index);
    };
    UIManager::ShowLoading();
    Backend().GetLeaderboardAroundPlayer(
        CharacterMenuKeys::StatisticNames[index], 1, Bound(this, onFetched),
        [](const backend::Error&) { ShowOutcome(BadNews(PopupKeys::CharMenuMyRankError)); });
}

void CharacterMenuLeaderboard::Fill(int index) {
    UIManager::HideLoading();
    const auto& [top, mine] = Leaderboards[index];
    // This has to come before any use of mine: for an empty board FetchMyRank never asks for a
    // rank, so mine may hold nothing.
    if (top->empty()) return ShowNotice(NO_RESULT);
    Notice->SetActive(false);
    Table->SetActive(true);

    const int category = index / NUM_OF_RANK_TIME;
    // The rows and entries are copied into the callback, so it doesn't depend on Leaderboards,
    // which OnClick_Sort may clear.
    Browser->Show(static_cast<int>(top->size()), [rows = RankRows, entries = *top, category](int row, int item) {
        rows[row]->Show(entries[item], ScoreText(category, entries[item].Value), ColorOf(entries[item]));
    });
    MyRow->Owner().SetActive(!mine->empty());
    // Just one entry was asked for, so the front one is the player's. It keeps the default color,
    // as it needs no marking in a row of its own.
    if (!mine->empty()) MyRow->Show(mine->front(), ScoreText(category, mine->front().Value), Color());
}

void CharacterMenuLeaderboard::ShowNotice(std::string_view key) {
    Table->SetActive(false);
    Notice->SetActive(true);
    NoResultText->Show(key);
    // Only the introductory text is in italics. The style is set each time, since both notices
    // share one text.
    NoResultText->Display().SetItalic(key == INFO);
}

void CharacterMenuLeaderboard::Describe(Fields& fields) {
    CharacterMenuTab::Describe(fields);
    FIELDS(RankTimeText, RankCategoryText, NoResultText, Notice, Table, RankRows, MyRow);
    HANDLERS(OnClick_ChangeRankTime, OnClick_ChangeRankCategory, OnClick_Sort);
}
REGISTER_COMPONENT(CharacterMenuLeaderboard);

}  // namespace game
