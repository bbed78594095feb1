#include "game/driving/ai/AIK9Controller.h"

#include "game/avatar/IngameVehicle.h"
#include "game/driving/Road.h"
#include "game/driving/run/DriveGameplay.h"

namespace game {
namespace {

constexpr float INITIAL_SPEED = 40;
constexpr float MAX_SPEED = 80;
constexpr float PASSED_BEARING = 90;

}  // namespace

void AIK9Controller::Begin(float x, int lane) {
    Deploy({x, Road::LANE_LOCATIONS_Y[lane]}, Road::LaneRotation(lane), INITIAL_SPEED, DriveLayers::CopCar);
    bStop = false;
}

void AIK9Controller::OnFrame() {
    AIPoliceController::OnFrame();
    if (!Controller->IsBeyond(Owner(), SPAWN_DISTANCES[0])) return;
    if (Level != Controller->Chase.CurrentConditionLevel) {
        Vehicle->Owner().Destroy();
    } else if (bStop) {
        End();
    }
}

void AIK9Controller::OnFixedStep() {
    const float bearing = BearingOf(Player().CarFront());
    // Also a wreck's go is over once it has been passed, or the pair could never be sent again.
    bStop |= std::abs(bearing) > PASSED_BEARING;
    if (bStop || Car->IsWrecked()) return Park();

    SteerBy(bearing);
    if (!StuckCheck()) Car->SetPedals(Speed() < MAX_SPEED, false);
}

}  // namespace game
