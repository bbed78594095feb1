/*
 * Exercises the account calls end to end: creating a character, tutorial marks, deletion and
 * recovery, the refresh, and replies that depend on the date. Each test sends requests as the
 * fixture's player, and uses Edit to write state straight into the record. Time passes only where
 * a test calls Skip, so the order of skips and requests decides what a reply contains. Some checks
 * read the reply, others the player or records as stored afterwards.
 */
#include "server/steps/DailyJobs.h"
#include "server/steps/Penalties.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;
using AccountFunctions = FunctionTest;

TEST_F(AccountFunctions, InitializingAgainNeitherResetsNorGrants) {
    // Taking 100 away first leaves a purse that differs from a new player's, so it does not look
    // like one that was just filled.
    Edit([](Call& call) { call.Player.AddMoney(-100); });
    EXPECT_EQ(
        Refused(API::InitializeCharacter, {{"Gender", 1}, {"EyesLips", "MaleEyeslips01"}, {"Hair", "MaleHair01"}}), 2);
}

TEST_F(AccountFunctions, InitializingAgainFillsGapsForTheStoredGender) {
    const Purse before = Me();
    // Only the looks are removed. The repeated call must restore them without paying out again,
    // hence the purse taken beforehand.
    Edit([](Call& call) { call.Player.Customizations.reset(); });
    EXPECT_EQ(Invoke(API::InitializeCharacter, {{"Gender", 1}, {"EyesLips", "MaleEyeslips01"}, {"Hair", "MaleHair01"}}),
              2);
    // The request asks for gender 1 and male hair, yet female hair is stored: the gender on record
    // outranks the one sent.
    EXPECT_EQ(Me().Customizations.value().Hair, "FemaleHair02");
    EXPECT_EQ(Purse{Me()}, before);
}

TEST_F(AccountFunctions, InitializingChecksItsArguments) {
    // Missing arguments answer 0, while arguments that are present but unacceptable answer 1, be
    // it gender 3 or a hair name shaped like a path.
    EXPECT_EQ(Refused(API::InitializeCharacter, {{"Gender", 1}}), 0);
    EXPECT_EQ(
        Refused(API::InitializeCharacter, {{"Gender", 3}, {"EyesLips", "MaleEyeslips01"}, {"Hair", "MaleHair01"}}), 1);
    EXPECT_EQ(Refused(API::InitializeCharacter, {{"Gender", 2}, {"EyesLips", "MaleEyeslips01"}, {"Hair", "../x"}}), 1);
}

TEST_F(AccountFunctions, WhoeverActsHasAName) {
    // Logs in by hand, since AddPlayer takes a name and this player must have none. A character
    // can be created in that state, but the wheel throws until the name is set; the last spin
    // would fail the test by throwing.
    const Json login = BodyOf(Server.Post(
        {std::string{Paths::LOGIN_DEVICE}, {}, TextOf(JsonObject({{"DeviceID", "Mallory"}, {"Create", true}}))}));
    const Session nameless{Require<std::string>(login, "PlayerID"), Require<std::string>(login, "Ticket")};
    InvokeAs(nameless, API::InitializeCharacter,
             {{"Gender", 1}, {"EyesLips", "MaleEyeslips01"}, {"Hair", "MaleHair01"}});
    EXPECT_THROW(InvokeAs(nameless, API::SpinWheel), DataError);
    Server.Post({std::string{Paths::DISPLAY_NAME}, nameless.Ticket, R"({"Name": "Mallory"})"});
    InvokeAs(nameless, API::SpinWheel);
}

TEST_F(AccountFunctions, TutorialBitsSpillIntoTheSecondWord) {
    for (const int type : {0, 30, 31, 47}) Invoke(API::UpdateTutorial, {{"Type", type}});
    // Each word holds 31 marks. Types 0 and 30 are the first and last bit of Tutorial2; 31 starts
    // Tutorial3 at bit 0, and 47 lands on bit 47 - 31 = 16. Type 48 is past the end.
    EXPECT_EQ(Me().Tutorial2, 1 | 1 << 30);
    EXPECT_EQ(Me().Tutorial3, 1 | 1 << 16);
    EXPECT_EQ(Refused(API::UpdateTutorial, {{"Type", 48}}), 1);
}

TEST_F(AccountFunctions, ACompletedTutorialStaysCompleted) {
    Invoke(API::UpdateTutorialStep, {{"Step", 8}, {"IsCompleted", 1}});
    Refused(API::UpdateTutorialStep, {{"Step", 2}, {"IsCompleted", 0}});
    EXPECT_TRUE(Me().Tutorial1.bIsCompleted);
}

TEST_F(AccountFunctions, RecoveryStopsTheDeletionAndOtherwiseItHappens) {
    const Session bob = AddPlayer("Bob");
    // Both accounts are due in 24 hours and only the caller recovers. After 25 hours Bob's account
    // and player record are both gone, while the caller can still act and is told 1, there being
    // no deletion left to stop.
    for (const Session& leaving : {Caller, bob}) {
        Server.Edit(leaving.PlayerID, [](Call& call) { call.Account.DeleteAt = call.Now + 24h; });
    }
    EXPECT_EQ(Invoke(API::RecoverAccount), 0);
    Server.Skip(25h);
    EXPECT_EQ(Invoke(API::RecoverAccount), 1);
    EXPECT_FALSE(Server.Stored().Accounts.Find(bob.PlayerID));
    EXPECT_FALSE(Server.Stored().Records.FindPlayer(bob.PlayerID));
}

TEST_F(AccountFunctions, RefreshTellsOfMarriageAndGang) {
    EXPECT_EQ(Invoke(API::GetGang), 0);
    EXPECT_EQ(Invoke(API::RefreshData).at("GangName"), "0");
    EXPECT_EQ(Invoke(API::RefreshData).at("PartnerName"), "0");
    Edit([](Call& call) {
        // Membership is written on both sides, in the gang's member list and in the player's Gang
        // field. Role and share are kept in the gang under the player's ID.
        Gang& gang = *call.World.FoundGang("Ferns");
        gang.Members.Members.push_back({.ID = call.Player.ID, .Role = "leader"});
        gang.Shares.Shares.push_back({call.Player.ID, 70});
        call.Player.Gang = gang.Name;
        call.Player.Married = {"P2", "Bob"};
    });
    const Json news = Invoke(API::RefreshData);
    EXPECT_EQ(news.at("PartnerName"), "Bob");
    EXPECT_EQ(news.at("Role"), "leader");
    EXPECT_EQ(news.at("Share"), 70);
    EXPECT_EQ(Require<GangSafe_Json>(Invoke(API::GetGang), "Safe").Capacity, 50'000);
    EXPECT_FALSE(news.as_object().contains("Penalty"));
    Edit([](Call& call) { SendToHospital(call.Player, call.Now, 1min, EHospitalReason::Player); });
    EXPECT_EQ(Require<EPenalty>(Invoke(API::RefreshData), "Penalty"), EPenalty::Hospital);
}

TEST_F(AccountFunctions, TheDayTurnsAtAQuarterPastMidnightAndPricesKeepTheirHistory) {
    const auto prices = [&] { return Require<SmugglingPrices_Json>(Invoke(API::GetDailyUpdates), "Smuggling"); };
    const auto progress = [&] {
        return Require<DailyJobsProgress_Json>(Invoke(API::GetDailyUpdates), "MyJobs").Progress;
    };
    Edit([](Call& call) { AdvanceDailyJob(call, call.Tuning.DailyJobsProperties.Jobs[0].Type, 1); });
    const SmugglingPrices_Json first = prices();

    // The clock starts at noon on day 11, so this reaches 00:14 and the next minute 00:15. Until
    // then prices and job progress still belong to day 11.
    Server.Skip(12h + 14min);
    EXPECT_EQ(prices().Day, 11);
    EXPECT_EQ(progress().at(0), 1);
    Server.Skip(1min);
    EXPECT_EQ(prices().Day, 12);
    EXPECT_EQ(progress().at(0), 0);

    Server.Skip(48h);
    const std::vector<std::int64_t> later = prices().Heroin;
    // The comparison below takes its length from the first list, so a shorter second one would be
    // read past its end; the assertion stops the test before that.
    ASSERT_EQ(later.size(), 8u);
    // Day 11 has become day 14, so the prices have moved up by three places: the old entry 3 is
    // now entry 0.
    EXPECT_TRUE(std::equal(first.Heroin.begin() + 3, first.Heroin.end(), later.begin()));
    EXPECT_NE(later, first.Heroin);
}

TEST_F(AccountFunctions, TheWheelIsDatedItsMonday) {
    const auto wheel = [&] { return Require<CasinoWheel_Json>(Invoke(API::GetCasinoWheel), "Result"); };
    // Day 11 is a Wednesday, so its wheel is dated Monday the 9th. Five days later it is the 16th,
    // itself a Monday.
    EXPECT_EQ(wheel().Day, 9);
    Server.Skip(24h * 5);
    EXPECT_EQ(wheel().Day, 16);
}

}  // namespace
}  // namespace server
