#include <algorithm>
#include <span>

#include "rules/Driving.h"
#include "server/steps/Inventory.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

// A client that never plays. It begins everything as soon as it may, leaves it open for as long as the cooldown runs,
// and claims the most that is believed. It finds that out by trying, as if its marks and failures cost it nothing.
class GreedyClient : public FunctionTest {
protected:
    GreedyClient() {
        Invoke(API::UpdateTutorialStep, {{"Step", 8}, {"IsCompleted", true}});
        // Every robbery succeeds, and every card is one of experience.
        Server.LoadDice(EDice::Low);
    }

    // Lowers the amount until a claim of it earns no mark.
    void ClaimMost(double amount, const std::function<Json(double)>& claim) {
        const Player before = Me();
        for (claim(amount); Me().BanMeter.Meter > 0; claim(amount)) {
            ASSERT_GT(amount *= 0.9, 1);
            Edit([&](Call& call) { call.Player = before; });
        }
    }

    void FinishRun(std::string_view function, int type, std::chrono::seconds open) {
        ClaimMost(1e8, [&](double points) {
            return Invoke(function, {{"Type", type},
                                     {"Result", EDriveOutcome::Success},
                                     {"Damage", 0},
                                     {"PursuitTime", open.count()},
                                     {"SP", static_cast<int>(points)},
                                     {"AvgSpeed", 100}});
        });
    }

    void BeginTheft(int type) {
        Server.LoadDice(EDice::Fair);
        Invoke(API::VehicleTheft, {{"Type", type}});
        Server.LoadDice(EDice::Low);
    }

    // With the best car so far. The other vehicles are sold, so that there is room for a better one.
    void BeginRace() {
        auto garage = AllOwned<VehicleInstance>(Me(), Items());
        std::ranges::sort(garage, std::greater{}, [](const VehicleInstance& owned) {
            return std::pair{owned.Definition->CanRace(), owned.Definition->Unlock};
        });
        if (garage.empty()) return;
        Edit([&](Call& call) {
            call.Player.CurrentVehicle = garage.front().InstanceID;
            for (const VehicleInstance& spare : std::span{garage}.subspan(1)) {
                call.Player.AddMoney(spare.GetSalePrice(call.Tuning));
                Discard(call.Player, spare.InstanceID);
            }
        });
        const Vehicle& best = *garage.front().Definition;
        Invoke(API::StreetRace, {{"Rival", best.ID}, {"Bet", Title().StreetRaceBets.Bets.at(best.RaceTier).MaxBet}});
    }

    void RobEverything() {
        for (int store = 0; store < 3; ++store) {
            const auto take = Member<int>(Invoke(API::Steal, {{"Type", store}}), "PotentialTake");
            Server.Skip(5s);
            if (take) Invoke(API::StealResult, {{"Type", store}, {"TotalTake", *take}, {"Chance", 20}});
        }
        for (int valuable = 0; valuable < 3; ++valuable) Invoke(API::AutoSteal, {{"Type", 0}, {"Index", valuable}});
    }

    int Level() { return Title().GetLevel(Me().Experience); }
};

TEST_F(GreedyClient, DoesNotPassLevelSevenInItsFirstHour) {
    const auto isAt = [](int minute, int every) { return minute % every == 0; };
    for (int minute = 0; minute < 60; ++minute) {
        // The two dealerships take turns, since only one theft can be open.
        const int type = minute / 5 % 2;
        if (isAt(minute, 5)) {
            BeginTheft(type);
            BeginRace();
        }
        RobEverything();
        Server.Skip(LocalServer::START + std::chrono::minutes{minute + 1} - Server.Now());
        if (isAt(minute + 1, 5)) {
            FinishRun(API::VehicleTheftResult, type, 5min);
            FinishRun(API::StreetRaceResult, 0, 5min);
        }
    }
    RecordProperty("Experience", Me().Experience);
    RecordProperty("Money", Me().GetTotalMoney());
    EXPECT_EQ(Me().BanMeter.Meter, 0);
    EXPECT_GE(Level(), 6) << "it must at least have been paid";
    EXPECT_LE(Level(), 7);
}

TEST_F(GreedyClient, GainsNothingByLeavingATheftOpen) {
    const Player fresh = Me();
    const auto gainsAfter = [&](std::chrono::seconds open) {
        Edit([&](Call& call) { call.Player = fresh; });
        Invoke(API::VehicleTheft, {{"Type", 0}});
        Server.Skip(open);
        FinishRun(API::VehicleTheftResult, 0, open);
        const auto stolen = AllOwned<VehicleInstance>(Me(), Items()).at(0);
        return std::tuple{Me().Experience, Me().DrivingSkill, stolen.SpeedPoints};
    };
    EXPECT_EQ(gainsAfter(10min), gainsAfter(1h));
    EXPECT_EQ(Level(), 1);
}

}  // namespace
}  // namespace server
