/*
 * Turns touches into clicks on the world and, on the open map, into camera moves. OnFrame follows
 * a gesture from the frame in which all its touches begin, and fields carry over whether the world
 * owns it and whether it has become a pan or a zoom. A finger that lifts without either is a tap.
 * ClickOnTouchBegan is a separate route that clicks on landing and doesn't ask the tutorial.
 */
#include "game/stage/world/InputHandler.h"

#include <algorithm>

#include "engine/physics/TapShape.h"
#include "engine/templates/Fields.h"
#include "engine/ui/UserInterface.h"
#include "game/frame/Utility.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {
namespace {

void Click(const TapHit& hit) {
    if (auto* interactable = hit.Target.FindInParents<IInteractable>()) interactable->OnClick(hit);
}

// The distance now less the distance before this frame's moves, so spreading is positive. Fingers
// at x 0 and 100 that each moved outwards by 5 were 90 apart, which gives 10.
float PinchChange(const Touch& first, const Touch& second) {
    const Vec2 apart = first.Position - second.Position;
    return apart.Length() - (apart - first.Delta + second.Delta).Length();
}

}  // namespace

void InputHandler::ClickOnTouchBegan() {
    for (const Touch& touch : Input::Touches()) {
        if (touch.Phase != ETouchPhase::Began || UserInterface::Get().IsOverUI(touch.Position)) continue;
        if (const auto hit = HitAt(touch.Position)) Click(*hit);
    }
}

std::optional<TapHit> InputHandler::HitAt(Vec2 screenPosition) {
    const Vec2 point = SceneCamera().GetCamera().ScreenToWorld(screenPosition);
    TapShape* shape = TapShape::At(point, ELayers::IngameButton);
    return shape ? std::optional(TapHit{shape->Owner(), point}) : std::nullopt;
}

void InputHandler::OnFrame() {
    if (!bIsActive || UIManager::IsBlockingInput() || GameManager::Instance->CurrentGameplay) {
        // A finger that is still down when the block ends stays ignored, since only a fresh touch
        // can claim the gesture again.
        bOwnsGesture = false;
        return;
    }
    if (bIsMapOpened && Input::Pinch() != 0) Zoom(Input::Pinch() * WheelZoomSpeed);

    const auto touches = Input::Touches();
    if (touches.empty()) return;
    // Both fingers of a pinch may land in the same frame.
    if (std::ranges::all_of(touches, [](const Touch& touch) { return touch.Phase == ETouchPhase::Began; })) {
        // The first touch decides for the whole gesture. A second finger that lands later doesn't
        // come here, as the first is no longer in its Began phase.
        bOwnsGesture = !UserInterface::Get().IsOverUI(touches[0].Position);
        GestureStart = touches[0].Position;
        bIsMoving = bIsZooming = false;
    }
    if (!bOwnsGesture) return;

    // Tested before the map check, because taps count with the map closed too. Pan doesn't run
    // there, so a finger that slid still clicks where it lifts.
    if (touches[0].Phase == ETouchPhase::Ended && !bIsMoving && !bIsZooming) return Tap(touches[0].Position);
    if (!bIsMapOpened) return;
    if (touches.size() == 2) {
        const float change = PinchChange(touches[0], touches[1]) * ZoomSpeed;
        bIsZooming |= change != 0;
        Zoom(change);
    } else if (touches.size() == 1 && !bIsZooming) {
        Pan(touches[0]);
    }
}

void InputHandler::Tap(Vec2 screenPosition) {
    const auto hit = HitAt(screenPosition);
    if (hit && TutorialManager::Instance->CanInteractWith(hit->Target)) Click(*hit);
}

void InputHandler::Pan(const Touch& touch) {
    if (touch.Phase != ETouchPhase::Moved) return;
    SceneCamera().ShiftCamera(SceneCamera().ShiftFor(touch) * MovementSpeed);
    CheckMapCamLimits();
    // The camera follows at once, but only a finger that has strayed from its start loses its tap.
    bIsMoving |= UserInterface::HasStrayed(GestureStart, touch.Position);
}

void InputHandler::Zoom(float sizeChange) {
    // A positive change shrinks the size and so zooms in. With the default limits, 2.2 less 0.5 is
    // 1.7, which is held at 2.
    SceneCamera().ChangeSize(std::clamp(SceneCamera().GetCameraSize() - sizeChange, MinZoomOutLimit, MaxZoomOutLimit));
    CheckMapCamLimits();
}

void InputHandler::CheckMapCamLimits() {
    const auto bound = [this](float atMinSize, float atMaxSize) {
        return Utility::LinearGraph(MinZoomOutLimit, atMinSize, MaxZoomOutLimit, atMaxSize,
                                    SceneCamera().GetCameraSize(), true);
    };
    const float side = bound(MinZoomOutCameraLimitX, MaxZoomOutCameraLimitX);
    const float top = bound(MinZoomOutCameraLimitUpY, MaxZoomOutCameraLimitUpY);
    const float bottom = bound(MinZoomOutCameraLimitDownY, MaxZoomOutCameraLimitDownY);

    const Vec3 at = SceneCamera().GetCameraLocation();
    // The sides mirror each other, but top and bottom are separate fields. Unlike std::clamp, this
    // form stays defined even if bottom exceeds top.
    SceneCamera().MoveCamera({std::clamp(at.x, -side, side), at.y > top ? top : std::max(at.y, bottom), at.z});
}

void InputHandler::Describe(Fields& fields) {
    FIELDS(ZoomSpeed, WheelZoomSpeed, MovementSpeed, MinZoomOutLimit, MaxZoomOutLimit);
    FIELDS(MinZoomOutCameraLimitX, MinZoomOutCameraLimitUpY, MinZoomOutCameraLimitDownY);
    FIELDS(MaxZoomOutCameraLimitX, MaxZoomOutCameraLimitUpY, MaxZoomOutCameraLimitDownY);
}
REGISTER_COMPONENT(InputHandler);

}  // namespace game
