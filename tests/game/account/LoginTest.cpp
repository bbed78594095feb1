/*
 * Checks the login and the later refreshes of the account. The login tests change the server's
 * record with Edit, script a failing call or tamper with the received data, then run LogIn and
 * look at the account. A login can end without an initialized account, so both flags are checked.
 * The refresh tests start from the fixture's logged-in player and let time pass, either played
 * through with wait or skipped on the clock.
 */
#include <gmock/gmock.h>

#include "AccountTest.h"
#include "engine/os/Preferences.h"
#include "game/account/items/Items.h"
#include "server/steps/Inventory.h"
#include "strings/InternalData.h"
#include "strings/Popup.h"
#include "strings/UserData.h"

namespace game {
namespace {

using namespace testing;
using LoginTest = AccountTest;

auto WithVersions(std::string min, std::string versions) {
    // Captures by value, because the returned function runs during the login, when the arguments
    // are gone.
    return [=](PlayerInfo& info) {
        info.TitleData[std::string(InternalData::VersionCheck)] = ToText(VersionCheck_Json{min, "0.9.0", versions});
    };
}

TEST_F(LoginTest, FillsTheAccountFromTheServersRecord) {
    // Taken before the login, so whatever ends at this time is already over when the login reads
    // it.
    const DateTime now = Session.Now();
    Edit([&](server::Call& call) {
        server::Player& player = call.Player;
        player.CurrentGear.Vest = Grant(call, call.Items.AllGear.At("05_002")).InstanceID;
        player.GasStation.Time = now + 1h;
        // The jail term ended a second ago, so neither jail nor the escape attempt may survive the
        // login, while the hospital stay does.
        player.Penalties = {.HospitalChecked = 0, .JailEnd = now - 1s, .bEscape = true};
        player.Inbox.Messages = {{.ID = "over", .bIsAccepted = true, .EndTime = now}, {.ID = "open"}};
        player.VIVUV = {.State = EVIVUVState::Deal, .EndTime = now};
        player.Scratchcards = {now, true};
        player.Married = {"7", "Vera"};
        player.WarehouseGarage.Vehicles = {{"van", "02_001", true, now}};
    });
    LogIn();

    const AccountManager& account = Account();
    ASSERT_TRUE(bHasLoginEnded && account.bIsInitialized && account.bIsRealtimeInitialized);
    EXPECT_EQ(account.CharacterName, "Marlowe");
    EXPECT_EQ(account.Gender, EGender::Male);
    // The level is the last index of the limits, the highest one there is.
    EXPECT_EQ(account.Level, std::ssize(account.ExperienceLimits) - 1);
    EXPECT_EQ(account.MaxArmorPoints, AllItems().AllGear.At("05_002").Armor);
    EXPECT_EQ(account.SafehouseInventory.Garage, 1);
    EXPECT_EQ(account.NextTimes.GasStation, now + 1h);
    EXPECT_TRUE(account.bIsInHospital);
    EXPECT_FALSE(account.bIsInJail || account.bHasTriedEscape);
    // The accepted message has run out and is dropped, leaving the open one.
    EXPECT_THAT(account.ComputerInbox.Messages, ElementsAre(Field(&Message_Json::ID, "open")));
    // An expired deal falls back to None, and the expired scratchcard below loses both its time
    // and its ad mark.
    EXPECT_EQ(account.ComputerVIVUV.State, EVIVUVState::None);
    EXPECT_FALSE(account.MyStratchcards.Time || account.MyStratchcards.bWathcedAd);
    EXPECT_EQ(account.Marriage.PartnerName, "Vera");
    EXPECT_TRUE(account.MyWarehouse.Garage.at("van").bIsImpounded);
    EXPECT_FALSE(account.NewsTitle.empty());
}

TEST_F(LoginTest, SlotsThatNameUnownedItemsAreEmpty) {
    Edit([](server::Call& call) {
        // These IDs belong to nothing the player owns. The login must leave such slots empty and
        // still succeed.
        call.Player.CurrentVehicle = call.Player.CurrentWeapons.Melee = "gone";
        call.Player.CurrentGear.Vest = call.Player.CurrentClothes.Dress = "gone";
    });
    LogIn();
    EXPECT_TRUE(Account().bIsInitialized);
    EXPECT_FALSE(Account().CurrentVehicle || Account().CurrentWeapons.Melee || Account().CurrentGear.Vest ||
                 Account().CurrentClothes.Dress);
}

TEST_F(LoginTest, ChoosesTheRevisionByVersion) {
    const struct {
        std::string Min, Versions;
        // An entry for 0.7.5 beats Others even when it comes later, and the first of two such
        // entries counts, hence 14. Without one the last Others counts, hence 9 and not 8. With
        // neither the revision is -1.
        int Revision;
    } cases[] = {{"0.8.0", "Others-9,0.7.5-14,0.7.5-15", 14},
                 {"0.6.99", "Others-8,0.7.4-13,Others-9", 9},
                 {"0.7.5", "0.7.4-13", -1}};
    for (const auto& [min, versions, revision] : cases) {
        // The server has none of these revisions, so the login is cut short after the check.
        Play("fail tags");
        LogIn(WithVersions(min, versions));
        EXPECT_EQ(Configurations::Revision, revision) << versions;
        Dismiss(PopupKeys::GenderError);
    }
    // As text, 0.10.0 sorts below 0.7.5 and 0.9.0, so the demand for an update depends on
    // comparing the parts as numbers.
    LogIn(WithVersions("0.10.0", "Others-9"));
    Dismiss(PopupKeys::UpdateGameInfo, {"0.10.0", "0.9.0"});
    EXPECT_TRUE(bHasLoginEnded && !Account().bIsInitialized);
}

TEST_F(LoginTest, EachFailureEndsItWithItsPopup) {
    // Builds a tamper function that removes one key from the chosen map of the player's data.
    const auto without = [](TextMap PlayerInfo::*part, std::string_view key) {
        return [=](PlayerInfo& info) { (info.*part).erase(std::string(key)); };
    };
    const struct {
        std::string_view Step;
        std::function<void(PlayerInfo&)> Tamper;
        std::string_view Popup;
    } cases[] = {
        {"reply GetAccountInfo null", {}, PopupKeys::GetAccountInfoExeError},
        {"reply GetBanMeter 3", {}, PopupKeys::BanMeterExeErrorReturn},
        {"fail GetGang 2007", {}, PopupKeys::GetGangError},
        {"reply GetGang 3", {}, PopupKeys::GetGangExeErrorReturnInt},
        {"reply GetGang {}", {}, PopupKeys::GetGangExeErrorReturnJson},
        {"", without(&PlayerInfo::TitleData, InternalData::VersionCheck), PopupKeys::NoVersionFound},
        {"", without(&PlayerInfo::TitleData, InternalData::TaxRate), PopupKeys::GetAccountInfoExeErrorReturn},
        {"", without(&PlayerInfo::ReadOnlyData, UserData::Bank), PopupKeys::GetAccountInfoExeErrorReturn},
    };
    for (const auto& [step, tamper, popup] : cases) {
        // A case without a script step fails through its tampered data, so its report has to be
        // excused separately.
        step.empty() ? Session.Calls().ExcuseReport() : Play(step);
        LogIn(tamper);
        // The login counts as ended only once the popup's OK is tapped.
        EXPECT_FALSE(bHasLoginEnded) << popup;
        Dismiss(popup);
        EXPECT_TRUE(bHasLoginEnded && !Account().bIsInitialized) << popup;
        // The space after the key keeps a longer key with the same beginning from matching.
        EXPECT_THAT(NewReports(), ElementsAre(HasSubstr(std::string(popup) + " ")));
    }
}

TEST_F(LoginTest, AnIncompleteCharacterGoesBackToCreationWithoutEndingIt) {
    LogIn([](PlayerInfo& info) { info.Data.clear(); });
    Dismiss(PopupKeys::ReinitializeDescription);
    // The callback has not run: the player is sent on to creation, and the login stays open.
    EXPECT_FALSE(bHasLoginEnded || Account().bIsInitialized);
}

TEST_F(LoginTest, GoesOnWithoutNewsOrARealtimeToken) {
    Play("fail news\n fail realtime-token 2000");
    LogIn();
    EXPECT_TRUE(Account().bIsInitialized);
    EXPECT_FALSE(Account().bIsRealtimeInitialized);
    // Missing news leaves "0" as the title and sends no report. The missing realtime token sends
    // one, but the account is initialized all the same.
    EXPECT_EQ(Account().NewsTitle, "0");
    EXPECT_THAT(NewReports(), ElementsAre(StartsWith("Realtime NotAuthenticated")));
}

TEST_F(LoginTest, AnAccountMarkedForDeletionIsOfferedBack) {
    Edit([](server::Call& call) { call.Account.DeleteAt = call.Now + 24h; });
    LogIn();
    // Declining ends the login and leaves the deletion mark in place, so the next login asks
    // again.
    Play("tap No\n wait 1");
    EXPECT_TRUE(bHasLoginEnded && !Account().bIsInitialized);

    LogIn();
    Play("tap Yes");
    Dismiss(PopupKeys::RecoverAccountSuccess);
    EXPECT_TRUE(Account().bIsInitialized);
}

TEST_F(LoginTest, TheDeviceIDIsRandomAndKept) {
    // Clears both the ID in memory and the stored one, then seeds the generators alike. Two calls
    // that still differ show that the ID does not come from the seeded numbers.
    const auto fresh = [] {
        Configurations::DeviceID.clear();
        Preferences::Get().SetString(PlayerPreferences::DeviceID, "");
        Random::SeedAll(1);
        Configurations::SetDeviceID();
        return Configurations::DeviceID;
    };
    const std::string first = fresh(), second = fresh();
    EXPECT_NE(first, second);
    EXPECT_THAT(second, MatchesRegex("[0-9A-Z]{32,39}"));

    // Only the copy in memory is cleared, so the same ID has to come back from the preferences.
    Configurations::DeviceID.clear();
    Configurations::SetDeviceID();
    EXPECT_EQ(Configurations::DeviceID, second);
}

using RefreshTest = AccountTest;

TEST_F(RefreshTest, ThePlayersDataComesEveryTenMinutesOfPlay) {
    Edit([](server::Call& call) {
        call.Player.HealthPoints = 7;
        call.Player.Bank = 1234;
        call.Player.Proposals = Proposals_Json{{Identifier_Json{"7", "Vera"}}};
    });
    // This gang exists only on the game's side, so the refresh has to remove it as well as bring
    // new values.
    Account().MyGang.emplace("Gone", Identifier_Json{});
    // The refresh is due after 600 seconds: nothing may have changed at 590, and everything is in
    // place at 601.
    Play("wait 590");
    EXPECT_NE(Account().HealthPoints, 7);
    Play("wait 11");
    EXPECT_EQ(Account().HealthPoints, 7);
    EXPECT_EQ(Account().Bank, 1234);
    EXPECT_THAT(Account().Marriage.Proposals, SizeIs(1));
    EXPECT_FALSE(Account().MyGang);
}

TEST_F(RefreshTest, TheDailyDataComesAfterMidnightAndIsRetriedQuietly) {
    // The update is due a quarter of an hour after the next midnight.
    const DateTime due = std::chrono::ceil<std::chrono::days>(Session.Now()) + 15min;
    const int yesterdaysJobs = Account().DailyJobsProperties.Code;
    ASSERT_EQ(Account().DailyUpdateTime, due);

    Session.Skip(std::chrono::duration<double>(due - Session.Now()).count());
    // The first attempt fails without a popup and changes nothing. The next one succeeds within 55
    // + 10 = 65 seconds.
    Play("fail GetDailyUpdates\n wait 55\n expect no OK");
    EXPECT_EQ(Account().DailyJobsProperties.Code, yesterdaysJobs);
    Play("wait 10");
    EXPECT_NE(Account().DailyJobsProperties.Code, yesterdaysJobs);
    // The next date is counted from the planned time, so the late success does not shift it.
    EXPECT_EQ(Account().DailyUpdateTime, due + 24h);
}

TEST_F(RefreshTest, TheWheelTurnsOverEveryWeek) {
    const DateTime due = Account().CasinoVehicleUpdateTime;
    Session.Skip(std::chrono::duration<double>(due - Session.Now()).count());
    // The change comes a little after the due time, between 25 and 35 seconds later, and moves the
    // date by exactly one week.
    Play("wait 25");
    EXPECT_EQ(Account().CasinoVehicleUpdateTime, due);
    Play("wait 10");
    EXPECT_EQ(Account().CasinoVehicleUpdateTime, due + std::chrono::weeks(1));
}

TEST_F(RefreshTest, DataOfTheOldYearIsDueInTheNewOne) {
    using namespace std::chrono;
    const DateTime newYear = sys_days(January / 1 / 2026);
    Session.Skip(duration<double>(newYear + 5min - Session.Now()).count());
    // The prices carry a month and a day but no year. On 1 January, 12/31 must be taken as
    // yesterday and not as a date still ahead, or the update due at 00:15 would be put off.
    Account().ArmsTraffickingPrices.Month = 12;
    Account().ArmsTraffickingPrices.Day = 31;
    // Start works out the due time again from the changed date and the skipped clock.
    Account().Refresh.Start();
    EXPECT_EQ(Account().DailyUpdateTime, newYear + 15min);
}

}  // namespace
}  // namespace game
