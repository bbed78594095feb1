#include "game/frame/world/CameraController.h"

#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"

namespace game {

void CameraController::OnCreated() {
    OwnCamera = Owner().Find<Camera>();
}

void CameraController::MoveCamera(Vec3 newLocation, bool bIsInstant, float movementSpeed) {
    TargetLocation = newLocation;
    MovementSpeed = movementSpeed;
    bIsLerp = false;
    bIsCameraMoving = !bIsInstant;
    if (bIsInstant) Owner().SetPosition(newLocation);
}

void CameraController::MoveCameraLerp(Vec3 newLocation, float movementSpeed) {
    MoveCamera(newLocation, false, movementSpeed);
    MovementTime = 0;
    bIsLerp = true;
}

Vec2 CameraController::ShiftFor(const Touch& touch) const {
    return OwnCamera->ScreenToWorld(touch.Position - touch.Delta) - OwnCamera->ScreenToWorld(touch.Position);
}

float CameraController::GetCameraSize() const {
    return OwnCamera->Size;
}

void CameraController::ChangeSize(float size, bool bIsInstant, float changeSpeed) {
    if (size == GetCameraSize()) return;
    TargetSize = size;
    SizeChangeSpeed = changeSpeed;
    CurrentSizeChangeTime = 0;
    bIsSizeChanging = !bIsInstant;
    if (bIsInstant) OwnCamera->Size = size;
}

void CameraController::CutTo(Vec3 location, float size) {
    MoveCamera(location);
    ChangeSize(size);
    Owner().SetLocalAngle(0);
}

void CameraController::OnFrame() {
    if (bIsCameraMoving) StepLocation();
    if (bIsSizeChanging) StepSize();
}

void CameraController::StepLocation() {
    float step = MovementSpeed * Time::Delta();
    if (bIsLerp) {
        MovementTime += step;
        step = (TargetLocation - GetCameraLocation()).Length() * MovementTime;
    }
    const Vec3 location = Utility::Approach(GetCameraLocation(), TargetLocation, step);
    Owner().SetPosition(location);
    bIsCameraMoving = location != TargetLocation;
}

void CameraController::StepSize() {
    CurrentSizeChangeTime += SizeChangeSpeed * Time::Delta();
    const float size = Lerp(GetCameraSize(), TargetSize, std::min(CurrentSizeChangeTime, 1.f));
    bIsSizeChanging = std::abs(size - TargetSize) >= Utility::MovementTolerance;
    OwnCamera->Size = bIsSizeChanging ? size : TargetSize;
}

REGISTER_COMPONENT(CameraController, .Needs = "Camera AudioListener");

}  // namespace game
