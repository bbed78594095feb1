#pragma once

#include <optional>

#include "engine/input/Input.h"
#include "game/frame/world/Interactable.h"

namespace game {

// Turns a finished tap into a click on the world, and on the open map lets one finger pan and two zoom.
class InputHandler : public Component {
public:
    // For a mini-game's frame step: clicks what a finger has just landed on, unless that is the UI.
    static void ClickOnTouchBegan();
    static std::optional<TapHit> HitAt(Vec2 screenPosition);

    // Brings the camera inside the map's bounds for its size.
    void CheckMapCamLimits();

    // Features switch it off around their own input.
    bool bIsActive = true;
    bool bIsMapOpened = false;

    void Describe(Fields& fields) override;

private:
    void OnFrame() override;
    void Tap(Vec2 screenPosition);
    void Pan(const Touch& touch);
    void Zoom(float sizeChange);

    // Camera size for each pixel of a pinch and each notch of the wheel.
    float ZoomSpeed = 0.01f;
    float WheelZoomSpeed = 0.5f;
    // At 1 the map stays under the finger.
    float MovementSpeed = 1;
    // The smallest and the largest size, and how far the camera may go at each.
    float MinZoomOutLimit = 2;
    float MaxZoomOutLimit = 5;
    float MinZoomOutCameraLimitX = 1;
    float MaxZoomOutCameraLimitX = 1;
    float MinZoomOutCameraLimitUpY = 1;
    float MaxZoomOutCameraLimitUpY = 1;
    float MinZoomOutCameraLimitDownY = 1;
    float MaxZoomOutCameraLimitDownY = 1;

    // A gesture that began on the UI, or while it blocked input, is not the world's.
    bool bOwnsGesture = false;
    Vec2 GestureStart;
    bool bIsMoving = false;
    bool bIsZooming = false;
};

}  // namespace game
