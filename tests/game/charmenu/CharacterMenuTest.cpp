/*
 * Drives the menu and the messages over the game, and checks what they show against the account in
 * the game and the player on the server. Some tests write to the account directly, which stands in
 * for what a login would have loaded. Others edit the server's player, and these need a restart or
 * a fresh request before the game can see the change. Time is moved on with skip, in seconds, so
 * that countdowns and kept pages run out without real waiting.
 */
#include "game/account/AccountManager.h"
#include "game/stage/hud/StatsPanel.h"
#include "game/stage/ui/UIManager.h"
#include "local/LocalServer.h"
#include "server/steps/Inventory.h"
#include "support/game/GameTest.h"

namespace game {
namespace {

using MenuTest = GameTest;

TEST(HudText, ALongOneShrinksButStaysReadable) {
    // In proportion to the 25 characters at size 35, 60 characters would need about 15, so the 28
    // shows that shrinking stops at a lower bound.
    for (const auto& [length, size] : {std::pair(20, 45), {25, 35}, {60, 28}}) {
        EXPECT_EQ(HudFontSize(std::string(length, 'x')), size);
    }
}

TEST_F(MenuTest, MessagesTakeTurnsAndWaitWhileTheyAreOff) {
    Play("start rookie");
    // The hold lasts as long as this object keeps it, and assigning an empty one releases it. The
    // three messages wait meanwhile and then come one by one in their order.
    HudHold hud{EHud::Messages};
    for (const char* message : {"Alpha", "Bravo", "Delta"}) {
        UIManager::ShowNotification(EStatisticType::Progress, message, Color());
    }
    Play("wait 5\n expect no text Alpha");
    hud = {};
    Play("wait 1\n expect text Alpha\n expect no text Bravo\n until text Bravo 3");

    // Delta is still waiting when this hold is taken. Afterwards Echo shows within a second and
    // Delta does not follow it.
    hud = {EHud::Statistics};
    UIManager::ShowNotification(EStatisticType::Progress, "Echo", Color());
    hud = {};
    Play("wait 1\n expect text Echo\n wait 2\n expect no text Delta");
}

TEST_F(MenuTest, ASentenceEndsByItselfEvenWhileItsOverlayIsHidden) {
    Play("start rookie");
    Account().bIsInJail = Account().bHasTriedEscape = true;
    Account().BailMoney = 500;
    Account().NextTimes.Jail = Time::Now() + 1h + 2min + 3s;
    UIManager::CheckHospitalJailTime();
    // From 01:02:03, ten skipped minutes and about one second of waiting leave 00:52:02.
    Play("wait 0.1\n expect text 01:02:03\n skip 600\n wait 1\n expect text 00:52:02");

    UIManager::HideHospitalJailTime();
    // The hour is longer than the 52 minutes left, so the sentence runs out while nothing on the
    // screen counts it down.
    Play("skip 3600\n wait 0.1");
    EXPECT_FALSE(Account().bIsInJail || Account().bHasTriedEscape);
    EXPECT_EQ(Account().BailMoney, 0);
}

TEST_F(MenuTest, WithoutDailyJobsThereIsNoMarkAndNoList) {
    Play("start rookie");
    Account().DailyJobsProperties = {};
    Account().DailyJobProgresses = {};
    // The jobs were changed behind the menu's back, so its hints have to be worked out again by
    // hand.
    UIManager::UpdateCharMenuHints();
    Play("tap MenuButton\n expect no DailyJobsButton/Hints\n tap DailyJobsButton\n expect NoJobs");
}

TEST_F(MenuTest, ASpeedJobInMilesRoundsItsGoalUpAndItsProgressDown) {
    Play("start rookie");
    // The stored speeds are in km/h. The goal of 100 is 62.1 mph and shows as 63, the progress of
    // 80 is 49.7 mph and shows as 49, so a goal never looks reached too early.
    Account().DailyJobsProperties = {{{EDailyJobType::SpeedRecord, 100, 500}}, 1000, 1};
    Account().DailyJobProgresses = {Account().DailyJobsProperties, DailyJobsProgress_Json{0, {80}, 1}};
    Play("tap MenuButton\n tap DailyJobsButton");
    EXPECT_TRUE(IsTextShown("49 mph / 63 mph"));
}

TEST_F(MenuTest, AJobThatOnlyTheServerKnowsIsLeftOut) {
    Play("start rookie");
    // Type 9 has no counterpart in the game. It comes first in the list, so the job after it must
    // still find its own progress.
    Account().DailyJobsProperties = {{{EDailyJobType{9}, 100, 500}, {EDailyJobType::Money, 200, 500}}, 1000, 1};
    Account().DailyJobProgresses = {Account().DailyJobsProperties, {}};
    Play("tap MenuButton\n tap DailyJobsButton\n expect text \"$0 / $200\"");
}

TEST_F(MenuTest, TacticsCountAsSavedOnlyOnceTheServerHasThem) {
    // Typing 75 leaves 50 in the field. The first save fails, and on reopening the weapon is back
    // at Primary. The second change is to the defense and goes through; the menu closes once that
    // is done.
    Play(R"(start rookie
            tap MenuButton
            tap PreferencesButton
            tap Attack_HealthInput
            type 75
            tap Attack/Weapon/Next
            expect text 50
            fail UpdatePreferences
            tap CloseMenu
            tap OK
            tap MenuButton
            tap PreferencesButton
            expect text Primary
            tap Down
            tap Defense/Vehicle/Next
            tap CloseMenu
            until no Menu)");
    const server::Player stored = Session.Server().Read(Session.PlayerID());
    EXPECT_EQ(stored.Defense.Vehicle, 0);
    EXPECT_EQ(ToJson(Account().Preferences.DefensePreference), ToJson(stored.Defense));
    // The failed attack settings must not linger in the account, or they would pass for saved
    // ones.
    EXPECT_EQ(ToJson(Account().Preferences.AttackPreference), ToJson(Attack_Json{}));
}

TEST_F(MenuTest, WhatPlayersWroteIsShownAsTyped) {
    const std::string nickname = "<color=#f00000>{0}</color>";
    // The braces are unbalanced on purpose: text like this would upset a formatter if it were used
    // as a pattern and not as an argument.
    const std::string gang = "<b>{1}, }{";
    Play("start rookie\n player Vera female veteran\n marry Vera");
    Session.Server().Edit(Session.PlayerID(), [&](server::Call& call) {
        server::Player& vera = *call.World.FindPlayerNamed("Vera");
        WeaponInstance pistol = server::AllOwned<WeaponInstance>(vera, call.Items).front();
        pistol.Nickname = nickname;
        // The pistol is a copy, so the new nickname counts only once it is put back.
        Put(vera, pistol);
        // Membership is kept on two sides, in the gang's list and in the player, and both must
        // agree. The rank is written in lower case and shown as "Leader".
        call.World.FoundGang(gang)->Members.Members.push_back({vera.ID, vera.Name, "leader"});
        vera.Gang = gang;
        call.Player.Married->Name = "<i>{0}</i>";
    });
    Play("restart\n tap MenuButton\n tap PartnerButton\n until Married");
    EXPECT_TRUE(IsTextShown("Married to <i>{0}</i>"));
    EXPECT_TRUE(IsTextShown(gang + " - Leader"));
    Play("tap Down");
    EXPECT_TRUE(IsTextShown(nickname));
}

TEST_F(MenuTest, LeaderboardsAndProfilesAreKeptForTenMinutes) {
    // The score changes to 222 after both pages were loaded, yet both still show 111. Searching
    // for "vERA" also gets the kept profile, so the name's case does not matter. After 600 seconds
    // sorting asks the server again.
    Play(R"(start rookie
            player Vera
            score Vera ShootingRange 111
            tap MenuButton
            tap LeaderboardButton
            tap Sort
            until text 111
            tap PlayerSearchButton
            tap CharacterNameInput
            type Vera
            tap Search
            until text 111
            score Vera ShootingRange 222
            tap CharacterNameInput
            type vERA
            tap Search
            expect text 111
            tap LeaderboardButton
            tap Sort
            expect text 111
            skip 600
            tap Sort
            until text 222)");
}

TEST_F(MenuTest, ADivorceThatHappenedMeanwhileIsFoundOut) {
    Play("start rookie\n player Vera\n marry Vera\n restart\n until MenuButton");
    // The marriage ends on the server after the game has loaded it, so the account still names a
    // partner until the page is opened.
    Session.Server().Edit(Session.PlayerID(), [](server::Call& call) { call.Player.Married.reset(); });
    Play("tap MenuButton\n tap PartnerButton\n until Single");
    EXPECT_FALSE(Account().Marriage.PartnerName);
}

}  // namespace
}  // namespace game
