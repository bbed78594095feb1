/*
 * Covers vehicle thefts and street races, which share one form of report: how the drive ended, the
 * damage, the pursuit, the points and the average speed. A test starts a drive, and Report lets
 * the claimed time pass before sending the result. The server checks the claim against that time
 * and settles the drive once. Races also need a fit vehicle and a bet paid in advance, which Use
 * prepares.
 */
#include "rules/Driving.h"
#include "server/steps/Inventory.h"
#include "server/steps/Penalties.h"
#include "strings/API.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;
using enum EDriveOutcome;

// The defaults describe a clean, believable drive of 120 seconds, so a test names just the fields
// it wants to differ.
struct Claim {
    EDriveOutcome Outcome = Success;
    int Damage = 0;
    float PursuitTime = 0;
    int SP = 0;
    float Speed = 140;
    TimeSpan After = 120s;
};

class DrivingTest : public FunctionTest {
protected:
    DrivingTest() {
        Server.LoadDice(EDice::High);
        Edit([](Call& call) { call.Player.Tutorial1.bIsCompleted = true; });
    }

    Json Report(std::string_view function, const Claim& claim, int type = 0) {
        // The time passes before the call, because the server measures the drive by its own clock.
        Server.Skip(claim.After);
        return Invoke(function, {{"Type", type},
                                 {"Result", claim.Outcome},
                                 {"Damage", claim.Damage},
                                 {"PursuitTime", std::to_string(claim.PursuitTime)},
                                 {"SP", claim.SP},
                                 {"AvgSpeed", std::to_string(claim.Speed)}});
    }

    Json Steal(const Claim& claim) {
        // Outlasts the pause after an earlier theft, so Steal can be called in a row.
        Server.Skip(1h);
        EXPECT_TRUE(Invoke(API::VehicleTheft, {{"Type", 0}}).as_object().contains("ItemID"));
        return Report(API::VehicleTheftResult, claim);
    }

    void Use(std::string_view itemID, int damage = 0) {
        Edit([&](Call& call) {
            VehicleInstance vehicle = Grant(call, call.Items.AllVehicles.At(itemID));
            // Done on the local instance before Put, so the vehicle is stored with its damage.
            vehicle.ReduceArmor(damage);
            Put(call.Player, vehicle);
            call.Player.CurrentVehicle = vehicle.InstanceID;
            // Sets the purse anew on each call: 300 + 100 + 5000 = 5400, the sum the checks below
            // start from.
            call.Player.Money = {.Cash = 300, .Safe = 100};
            call.Player.Bank = 5000;
        });
    }

    Json StartRace() { return Invoke(API::StreetRace, {{"Rival", "00_002"}, {"Bet", 1000}}); }
    VehicleInstance Newest() { return AllOwned<VehicleInstance>(Me(), Items()).back(); }
};

TEST_F(DrivingTest, StolenVehicleComesWithItsDamageAndHeatAndOnlyOnce) {
    const Json result = Steal({.Damage = 30, .PursuitTime = 31.25f, .SP = 150});
    EXPECT_EQ(result.at("Result"), 0);
    EXPECT_EQ(Newest().Definition->Unlock, 1);
    EXPECT_EQ(Newest().CurrentArmor, Newest().GetMaxArmor() - 30);
    // The pursuit time becomes the vehicle's condition. 31.25 has an exact binary form, so it
    // survives the trip through text and can be compared exactly.
    EXPECT_EQ(Newest().Condition, 31.25f);
    EXPECT_EQ(result.at("VehicleSP"), 150);

    EXPECT_EQ(Report(API::VehicleTheftResult, {}), 4);
    EXPECT_TRUE(Refused(API::VehicleTheft, {{"Type", 0}}).as_object().contains("Time"));
    // The pause belongs to a type of theft: type 0 has to wait while type 1 is open.
    EXPECT_TRUE(Invoke(API::VehicleTheft, {{"Type", 1}}).as_object().contains("ItemID"));
}

TEST_F(DrivingTest, APatrolCarThatCrashedUnnoticedIsBelievedButNotPaidFor) {
    // Points without any damage or pursuit don't count as a cheat, but they are paid as 0.
    const Json result = Steal({.SP = 100});
    EXPECT_EQ(result.at("Result"), 0);
    EXPECT_EQ(result.at("VehicleSP"), 0);
}

TEST_F(DrivingTest, TheTutorialsTheftCanBeRestartedUntilItHasBeenSettled) {
    Edit([](Call& call) { call.Player.Tutorial1 = {.Step = 2}; });
    Invoke(API::VehicleTheft, {{"Type", 0}});
    // No time passes between the two starts, which an ordinary theft wouldn't allow.
    EXPECT_TRUE(Invoke(API::VehicleTheft, {{"Type", 0}}).as_object().contains("ItemID"));
    Report(API::VehicleTheftResult, {});
    EXPECT_EQ(Me().Tutorial1.Step, 3);

    // Once settled, the theft keeps its pause even if the step is set back to 2.
    Invoke(API::UpdateTutorialStep, {{"Step", 2}, {"IsCompleted", false}});
    EXPECT_TRUE(Refused(API::VehicleTheft, {{"Type", 0}}).as_object().contains("Time"));
}

TEST_F(DrivingTest, TheTutorialsTheftNamesABeginnersVehicleAtAnyLevel) {
    MakeVeteran();
    Edit([](Call& call) { call.Player.Tutorial1 = {.Step = 2}; });
    // Fair dice let the 20 draws differ, where the fixture's loaded dice would not give a varied
    // sample.
    Server.LoadDice(EDice::Fair);
    for (int i = 0; i < 20; ++i) {
        const auto drawn = Require<std::string>(Invoke(API::VehicleTheft, {{"Type", i % 2}}), "ItemID");
        EXPECT_LE(Items().AllVehicles.At(drawn).Unlock, 1) << drawn;
    }
}

TEST_F(DrivingTest, ACheatMarkLeavesAnEvent) {
    Steal({.Damage = 500});
    const TelemetryEvent event = Server.Stored().Events.List().at(0);
    EXPECT_EQ(event.Namespace, "cheat");
    EXPECT_EQ(event.Name, API::VehicleTheftResult);
    EXPECT_EQ(event.Payload, R"({"Answer":8,"BanMeter":{"Meter":20,"Total":0}})");
}

TEST_F(DrivingTest, EachEndOfATheftHasItsResult) {
    EXPECT_EQ(Steal({.Outcome = GaveUp, .After = 1s}).at("Result"), 6);
    // Damage of 9000 is accepted for a wreck, while 500 on a success is treated as false.
    EXPECT_EQ(Steal({.Outcome = Wrecked, .Damage = 9000, .After = 5s}).at("Result"), 7);
    EXPECT_EQ(GarageCount(Me()), 0);

    // Fills the garage to its limit, so the next stolen vehicle is sold at once instead of stored.
    for (int i = 0; i < Title().InventoryLimits.GarageLimits[0]; ++i) Use("00_001");
    const Json sold = Steal({});
    EXPECT_EQ(sold.at("Result"), 2);
    // The last Use left 5400, and the price comes on top of it.
    EXPECT_GE(Me().GetTotalMoney(), 5400 + Require<std::int64_t>(sold, "Price"));

    EXPECT_EQ(Steal({.Outcome = Busted, .PursuitTime = 20}).at("Result"), 4);
    EXPECT_TRUE(IsInJail(Me(), Server.Now()));
    EXPECT_TRUE(Refused(API::VehicleTheft, {{"Type", 1}}).as_object().contains("Penalty"));
}

TEST_F(DrivingTest, ImpossibleGetawaysAreMarkedAndEarnNothing) {
    // In turn: too little time, too high a speed, a pursuit of 200 in a drive of 120 seconds, too
    // many points for the pursuit, and more damage than a successful getaway allows.
    const std::pair<Claim, int> cases[] = {{{.After = 20s}, 2},
                                           {{.Speed = 400}, 2},
                                           {{.PursuitTime = 200}, 2},
                                           {{.PursuitTime = 30, .SP = 100000}, 2},
                                           {{.Damage = 500}, 8}};
    for (const auto& [claim, code] : cases) {
        // Cleared each time, so the mark checked below comes from this case.
        Edit([](Call& call) { call.Player.BanMeter = {}; });
        EXPECT_EQ(Steal(claim), code);
        EXPECT_NE(ToJson(Me().BanMeter), ToJson(BanMeter_Json{}));
        EXPECT_EQ(Me().Experience, 0);
        EXPECT_EQ(Report(API::VehicleTheftResult, {}), 4) << "a second try";
    }
}

TEST_F(DrivingTest, MalformedTheftCallsAreRefused) {
    EXPECT_EQ(Refused(API::VehicleTheft), 0);
    EXPECT_EQ(Refused(API::VehicleTheft, {{"Type", "car"}}), 1);
    EXPECT_EQ(Refused(API::VehicleTheft, {{"Type", 2}}), 2);
    // The theft stays open through the four bad reports below; a settled one would be answered
    // with 4.
    Invoke(API::VehicleTheft, {{"Type", 0}});
    EXPECT_EQ(Report(API::VehicleTheftResult, {.Damage = -1}), 1);
    // Type 2 doesn't exist, while type 1 does but isn't the theft in progress, hence the different
    // codes.
    EXPECT_EQ(Report(API::VehicleTheftResult, {}, 2), 3);
    EXPECT_EQ(Report(API::VehicleTheftResult, {}, 1), 5);
    EXPECT_EQ(Report(API::VehicleTheftResult, {.Outcome = EDriveOutcome{4}}), 6);
}

TEST_F(DrivingTest, RaceNeedsAFitCarAFairRivalAndABetInRange) {
    const auto refusal = [&](std::string_view rival, int bet) {
        return Refused(API::StreetRace, {{"Rival", rival}, {"Bet", bet}});
    };
    EXPECT_EQ(refusal("00_002", 500), 2);
    Use("00_001", 9000);
    EXPECT_EQ(refusal("00_002", 500), 4);
    Use("01_001");
    EXPECT_EQ(refusal("00_002", 500), 7);
    Use("00_001");
    EXPECT_EQ(refusal("99_999", 500), 5);
    EXPECT_EQ(refusal("00_052", 500), 6);
    EXPECT_EQ(refusal("00_003", 500), 8);
    // Bets of 500 and 1000 are the ends of the range, and each is missed here by 1.
    EXPECT_EQ(refusal("00_002", 499), 9);
    EXPECT_EQ(refusal("00_002", 1001), 9);
    // All the money together is 300 + 100 + 599 = 999, one short of the bet.
    Edit([](Call& call) { call.Player.Bank = 599; });
    EXPECT_EQ(refusal("00_002", 1000).at("Bank"), 599);
}

TEST_F(DrivingTest, BetIsGoneUntilTheRaceIsWon) {
    Use("00_001");
    // Copied before the bet is paid. A win must leave cash and bank as if the bet had never been
    // taken and 2000 had been added.
    Purse expected = Me();
    EXPECT_EQ(StartRace(), RACE_ACCEPTED);
    EXPECT_EQ(Me().GetTotalMoney(), 4400);

    const Json result = Report(API::StreetRaceResult, {.Damage = 20});
    EXPECT_EQ(result.at("Result"), 0);
    expected.AddMoney(2000);
    EXPECT_EQ(Me().Bank, expected.Bank);
    EXPECT_EQ(Me().Money.Cash, expected.Money.Cash);
    EXPECT_EQ(Newest().CurrentArmor, 200);
    // The race was settled by the first report, so a second win pays nothing.
    EXPECT_EQ(Report(API::StreetRaceResult, {}), 3);
}

TEST_F(DrivingTest, EachLostRaceHasItsResult) {
    // Giving up after 120 seconds and after 10 seconds have different results, and the early one
    // shares its code with a wreck.
    const std::pair<Claim, int> cases[] = {{{.Outcome = GaveUp}, 4},
                                           {{.Outcome = GaveUp, .After = 10s}, 5},
                                           {{.Outcome = Wrecked, .Damage = 900}, 5},
                                           {{.Outcome = Busted, .PursuitTime = 9}, 1}};
    for (const auto& [claim, result] : cases) {
        // A new undamaged vehicle and a full purse for each case. After the bet 4400 remain, so
        // staying below 4500 means that the bet was not returned.
        Use("00_001");
        Server.Skip(1h);
        StartRace();
        EXPECT_EQ(Report(API::StreetRaceResult, claim).at("Result"), result);
        EXPECT_LT(Me().GetTotalMoney(), 4500);
    }
    // Refers to the last case, the bust: the vehicle is impounded and no longer in use.
    EXPECT_TRUE(Newest().bIsImpounded);
    EXPECT_FALSE(Me().CurrentVehicle);
}

}  // namespace
}  // namespace server
