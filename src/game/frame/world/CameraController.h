#pragma once

#include "engine/input/Input.h"
#include "engine/render/Camera.h"
#include "game/frame/Game.h"

namespace game {

// Moves and resizes a scene's camera, at once, steadily or with easing.
class CameraController : public Component {
public:
    void MoveCamera(Vec3 newLocation, bool bIsInstant = true, float movementSpeed = 1);
    void MoveCameraLerp(Vec3 newLocation, float movementSpeed);
    void ChangeSize(float size, bool bIsInstant = true, float changeSpeed = 1);
    // The whole view, at once and level.
    void CutTo(Vec3 location, float size);
    void ShiftCamera(Vec3 delta) { MoveCamera(GetCameraLocation() + delta); }
    // By how much to shift it for the world to stay under a finger.
    Vec2 ShiftFor(const Touch& touch) const;

    Vec3 GetCameraLocation() const { return Owner().Position(); }
    float GetCameraSize() const;
    Camera& GetCamera() const { return *OwnCamera; }

private:
    void OnCreated() override;
    void OnFrame() override;
    void StepLocation();
    void StepSize();

    Ref<Camera> OwnCamera;

    Vec3 TargetLocation;
    float MovementSpeed = 1;
    float MovementTime = 0;
    bool bIsCameraMoving = false;
    bool bIsLerp = false;

    float TargetSize = 5;
    float SizeChangeSpeed = 1;
    float CurrentSizeChangeTime = 0;
    bool bIsSizeChanging = false;
};

}  // namespace game
