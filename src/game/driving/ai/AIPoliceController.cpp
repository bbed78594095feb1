#include "game/driving/ai/AIPoliceController.h"

#include "game/avatar/IngameVehicle.h"
#include "game/driving/Road.h"
#include "game/driving/police/PoliceLights.h"
#include "game/driving/run/DriveGameplay.h"

namespace game {

void AIPoliceController::Deploy(Vec2 location, float rotation, float speedKPH, int layer) {
    Lights = Owner().FindInChildren<PoliceLights>();
    Owner().SetLayer(layer);
    PutOnRoad(location, rotation, speedKPH);
    bIsTagged = bIsDestroyed = false;
}

void AIPoliceController::OnFrame() {
    Lights->SetEnabled(Controller->Chase.IsOn() && !Car->IsWrecked());
    if (Car->IsWrecked() && !std::exchange(bIsDestroyed, true)) Controller->CountTakedown(*Vehicle->Item, SpeedPoints);
}

void AIPoliceController::OnCollisionEnter(const Collision& collision) {
    if (&collision.Other.Owner() != &Player().Owner()) return;
    if (!std::exchange(bIsTagged, true)) ++Controller->Chase.TaggedCopCars;
    OnTouchedPlayer();
}

void AIRoadblockController::Begin(Vec2 location, float rotation) {
    Deploy(location, rotation, 0, DriveLayers::Roadblock);
}

}  // namespace game
