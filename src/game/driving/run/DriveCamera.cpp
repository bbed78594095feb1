#include "game/driving/run/DriveCamera.h"

#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "engine/templates/Fields.h"
#include "game/driving/Road.h"
#include "game/driving/physics/VehiclePhysics.h"
#include "game/frame/Utility.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"

namespace game {
namespace {

// Changes of velocity within one step: more than brakes or tyres can do, and the most that the shaking tells apart.
constexpr float LIGHTEST_BLOW = 1;
constexpr float HARDEST_BLOW = 16;
constexpr float JOLT_SECONDS = 0.7f;
// As a share of the view's size.
constexpr float WIDEST_SHAKE = 0.045f;

}  // namespace

REGISTER_COMPONENT(DriveCamera);

void DriveCamera::Describe(Fields& fields) {
    FIELDS(MinCamSize, MaxCamSize, MaxCamShiftAmount, SpeedForMaxCamEffects, Responsiveness, Frame);
}

float DriveCamera::SightAhead() const {
    return Size() * Camera::WIDESCREEN + MaxCamShiftAmount * Effect;
}

void DriveCamera::OnFixedStep() {
    if (!Target) return;
    const Vec2 velocity = Target->CarBody->Velocity();
    const float blow = (velocity - std::exchange(LastVelocity, velocity)).Length();
    Jolt = std::max(Jolt, std::sqrt(Utility::LinearGraph(LIGHTEST_BLOW, 0, HARDEST_BLOW, 1, blow, true)));
}

// By now the vehicle stands where it will be drawn, between two physics steps, so it holds still in the picture.
void DriveCamera::OnLateFrame() {
    if (!Target || !Target->IsRunning()) return;
    const float wanted = std::min(Target->GetCurrentSpeedKPH() / SpeedForMaxCamEffects, 1.f);
    Effect = Lerp(wanted, Effect, std::exp(-Responsiveness * Time::Delta()));
    Jolt = MoveToward(Jolt, 0.f, Time::UnscaledDelta() / JOLT_SECONDS);

    Vec2 middle{Target->Position().x + Target->Forward().x * MaxCamShiftAmount * Effect, Road::CENTER_Y};
    if (Jolt > 0) middle += Vec2::FromAngle(Random::Looks().Range(0.f, 360.f)) * (Jolt * Jolt * WIDEST_SHAKE * Size());

    CameraController& camera = *GameManager::Instance->CamController;
    camera.MoveCamera({middle, camera.GetCameraLocation().z});
    camera.ChangeSize(Size());
    camera.GetCamera().Lean = Target->Forward().x * (Size() - MinCamSize) / (Size() + MinCamSize);
    Frame->SetPosition(middle);
    Frame->SetLocalScale(Size());
}

void DriveCamera::OnDisabled() {
    if (Camera* camera = Camera::Main()) camera->Lean = 0;
}

}  // namespace game
