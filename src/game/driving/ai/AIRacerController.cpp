#include "game/driving/ai/AIRacerController.h"

#include "game/driving/Road.h"
#include "game/driving/run/DriveFinishLine.h"
#include "game/driving/run/DriveGameplay.h"

namespace game {
namespace {

constexpr float WEST = -1;
constexpr float LOSING_DISTANCE = 200;
constexpr float FRONT_SPEED_DIFFERENTIAL = 40;
constexpr uint32_t IN_THE_WAY = DriveLayers::Mask(DriveLayers::Car, DriveLayers::SpikeStrip);

}  // namespace

void AIRacerController::Begin(int lane) {
    CurrentLane = lane;
    PutOnRoad({0, Road::LANE_LOCATIONS_Y[lane]}, 0, 0);
}

void AIRacerController::OnFixedStep() {
    if (!Controller->HasStarted()) return;
    if (Car->IsWrecked() || Controller->FinishLine->bIsOpponentFinished) return Car->BrakeToStop();
    if (!StuckCheck()) Race();
    KeepLane(WEST);
}

void AIRacerController::Race() {
    const auto hit = LookAhead(IN_THE_WAY);
    if (hit && IsTooCloseToMiss(*hit)) {
        Car->SetPedals(false, true);
    } else {
        Car->SetPedals(RubberBandThrottle(), false);
    }
    if (hit) CheckLanes(WEST, IN_THE_WAY);
}

bool AIRacerController::RubberBandThrottle() {
    const bool bThrottle = !bIsAhead || Speed() < Player().GetCurrentSpeedKPH() - FRONT_SPEED_DIFFERENTIAL;
    if (DistanceToPlayer() > LOSING_DISTANCE) bIsAhead = Car->Position().x < Player().Position().x;
    return bThrottle;
}

}  // namespace game
