#include "game/driving/ai/AITrafficCarController.h"

#include "game/driving/Road.h"
#include "game/driving/physics/VehicleLooks.h"

namespace game {
namespace {

// How much slower than a fast player each lane drives.
constexpr std::array LANE_MARGINS{20.f, 15.f, 10.f, 10.f, 15.f, 20.f};
constexpr float SPEEDING_MARGIN = 20;
constexpr float SWERVE = 0.5f;

}  // namespace

void AITrafficCarController::Begin(float x, int lane) {
    CurrentLane = lane;
    bIsCrashed = false;
    CruisingSpeed = LANE_SPEEDS[lane];
    PutOnRoad({x, Road::LANE_LOCATIONS_Y[lane]}, Road::LaneRotation(lane), 0);
    Owner().Find<VehicleLooks>()->RepaintAsTraffic();
    ChooseSpeed();
    Car->InstantSpeed(CruisingSpeed);
}

void AITrafficCarController::OnFixedStep() {
    if (bIsCrashed) return Park();
    if (LookAhead(DriveLayers::OBSTACLES)) {
        Car->BrakeToStop();
    } else {
        Car->SetPedals(Speed() < CruisingSpeed, Speed() > CruisingSpeed + SPEEDING_MARGIN);
    }
    ChooseSpeed();
}

// Traffic that goes the player's way keeps pace, so that it comes up slowly enough to be read.
void AITrafficCarController::ChooseSpeed() {
    const float playerSpeed = Player().GetCurrentSpeedKPH();
    const float excess = playerSpeed - LANE_SPEEDS[CurrentLane];
    if (Car->Heading() != Player().Heading() || excess <= 0) {
        CruisingSpeed = LANE_SPEEDS[CurrentLane];
    } else if (excess > LANE_MARGINS[CurrentLane]) {
        CruisingSpeed = playerSpeed - LANE_MARGINS[CurrentLane];
    }
}

void AITrafficCarController::OnCollisionEnter(const Collision& collision) {
    if (bIsCrashed || collision.Other.Owner().Layer() == DriveLayers::Cone) return;
    bIsCrashed = true;
    Car->SetSteering(Car->Side().Dot(collision.Other.Position() - Car->Position()) > 0 ? SWERVE : -SWERVE);
}

}  // namespace game
