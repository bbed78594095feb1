#pragma once

#include "game/account/AccountManager.h"
#include "game/driving/police/PoliceDispatch.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/stage/ui/UIManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/Autopilot.h"
#include "support/game/GameTest.h"

namespace game {

// The steps that lead a veteran onto the road. The physics steps as ever, but with a quarter of the frames.
class DriveTest : public GameTest {
protected:
    explicit DriveTest(playtest::SessionOptions options = {}) : GameTest(std::move(options)) { Session.SetStride(4); }

    void OpenRaceScreen(std::string_view vehicle, int level = 1) {
        Play("start veteran");
        int heat = 0;
        for (int below = 0; below + 1 < level; ++below) heat += Account().ConditionLevels[below].PursuitTime;
        Play(fmt::format("vehicle {} heat {}\n goto StreetRace\n tap Race\n until RaceUI/Start\n wait 1", vehicle,
                         heat));
    }

    void StartRace(std::string_view cops, std::string_view vehicle, int level = 1) {
        OpenRaceScreen(vehicle, level);
        Play(fmt::format("cops {}\n tap RaceUI/Start\n tap Buttons\n drive 0", cops));
    }

    void StartTheft(std::string_view cops) {
        Play(fmt::format("cops {}\n goto CarDealership\n tap Theft\n tap Continue\n tap Buttons\n drive 0", cops));
    }

    // Spares the wait for it.
    static void SendFirstCop() { Run().Police->Update(60); }

    // Puts the player there, heading west at that speed.
    static void MovePlayer(Vec2 place, float speedKPH) {
        Run().Player().CarBody->Place(place, 0);
        Run().Player().InstantSpeed(speedKPH);
    }

    // Until the reward card is up, wherever the run has led.
    void AwaitCards() { Play("until Card0"); }

    static DriveGameplay& Run() { return *Ref(playtest::Autopilot::CurrentRun()); }
    server::Player OnServer() { return Session.Server().Read(Session.PlayerID()); }
    // The vehicle that the player got last.
    static VehicleInstance& Newest() { return Account().MyVehicles.at(Account().MyVehicles_SortedByDate.back()); }
};

}  // namespace game
