#include "engine/render/Camera.h"
#include "game/account/items/Items.h"
#include "game/driving/DriveTest.h"
#include "game/driving/Road.h"
#include "game/driving/run/DriveFinishLine.h"
#include "game/driving/run/DriveRoad.h"
#include "game/driving/run/DriveTraffic.h"
#include "game/frame/Utility.h"

namespace game {
namespace {

// In this order the camera has little to catch up with.
std::vector<Vehicle> DrivableSlowestFirst() {
    std::vector<Vehicle> vehicles;
    std::ranges::copy_if(AllItems().AllVehicles, std::back_inserter(vehicles),
                         [](const Vehicle& vehicle) { return vehicle.bIsBuyable || vehicle.CanRace(); });
    std::ranges::sort(vehicles, {}, &Vehicle::TopSpeed);
    return vehicles;
}

// The stretch of road that the tiles cover.
Rect LaidRoad(const DriveGameplay& run) {
    const auto tiles = run.Owner().FindAllInChildren<DriveRoadPart>();
    Rect laid = Rect::Around(tiles.front()->Owner().Position().XY(), {});
    for (const DriveRoadPart* tile : tiles) laid = laid.Including(tile->Owner().Position().XY());
    return Rect::Around(laid.Center(), laid.Size() + Vec2{DriveRoadPart::LENGTH, 0});
}

// What makes a vehicle fit for a person to drive lies in the catalog and the camera together.
TEST_F(DriveTest, AtTopSpeedEveryVehicleSeesFarEnoughAndATapMovesItAboutOneLane) {
    Session.SetStride(6);
    Play("start veteran");
    StartTheft("off");
    VehiclePhysics& player = Run().Player();
    Run().FinishLine->Owner().SetActive(false);
    Run().Traffic->Owner().SetActive(false);
    // With both pedals down nothing speeds a vehicle up or slows it.
    Play("press finger 1 Throttle\n press finger 2 Brake");

    // The player's body goes on pointing at the last of them.
    const std::vector<Vehicle> vehicles = DrivableSlowestFirst();
    for (const Vehicle& vehicle : vehicles) {
        SCOPED_TRACE(vehicle.ID);
        player.Initialize(vehicle, vehicle.Armor, true);
        MovePlayer({player.Position().x, Road::LANE_LOCATIONS_Y[1]}, vehicle.TopSpeed);
        // The key is held for a frame more, which makes 0.2 s.
        Play("key Left 0.1\n wait 1.5");
        const float lanes = (Road::LANE_LOCATIONS_Y[1] - player.Position().y) / Road::LANE_WIDTH;
        EXPECT_GT(lanes, 0.6f);
        EXPECT_LT(lanes, 1.3f);

        const Rect view = Camera::Main()->WorldBounds();
        EXPECT_GE(player.CarFront().x - view.Min.x, 0.8f * vehicle.TopSpeed * Utility::KPHToVelocity);
        EXPECT_LE(LaidRoad(Run()).Min.x, view.Min.x);
    }

    // Nor does the road end in the picture of whoever has turned round.
    Session.SetStride(1);
    player.CarBody->Place({player.Position().x, Road::LANE_LOCATIONS_Y[4]}, Road::OPPOSITE_LANE_ROTATION);
    player.InstantSpeed(vehicles.back().TopSpeed);
    Session.RunUntil(1.5, [] {
        EXPECT_GE(LaidRoad(Run()).Max.x, Camera::Main()->WorldBounds().Max.x);
        return HasFailure();
    });

    player.InstantSpeed(0);
    Play("release finger 1\n release finger 2\n wait 0.5\n tap WayOut\n tap Quit");
    AwaitCards();
}

}  // namespace
}  // namespace game
