#include "game/driving/run/DriveCamera.h"

#include "engine/core/Time.h"
#include "engine/templates/Fields.h"
#include "game/driving/Road.h"
#include "game/driving/physics/VehiclePhysics.h"
#include "game/frame/GameManager.h"
#include "game/frame/world/CameraController.h"

namespace game {

REGISTER_COMPONENT(DriveCamera);

void DriveCamera::Describe(Fields& fields) {
    FIELDS(MinCamSize, MaxCamSize, MaxCamShiftAmount, SpeedForMaxCamEffects, Responsiveness);
}

// By now the vehicle stands where it will be drawn, between two physics steps, so it holds still in the picture.
void DriveCamera::OnLateFrame() {
    if (!Target || !Target->IsRunning()) return;
    const float wanted = std::min(Target->GetCurrentSpeedKPH() / SpeedForMaxCamEffects, 1.f);
    Effect = Lerp(wanted, Effect, std::exp(-Responsiveness * Time::Delta()));

    CameraController& camera = *GameManager::Instance->CamController;
    const float x = Target->Position().x + Target->Forward().x * MaxCamShiftAmount * Effect;
    camera.MoveCamera({x, Road::CENTER_Y, camera.GetCameraLocation().z});
    camera.ChangeSize(Lerp(MinCamSize, MaxCamSize, Effect));
}

}  // namespace game
