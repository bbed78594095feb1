/*
 * Turns zoom levels and finger movements into the size and place of the game's camera. No aim is
 * stored here: it is read back from the camera, moved, and clamped to limits that depend on the
 * size, so zooming and dragging end in the same step.
 */
#include "game/combat/sniper/SniperView.h"

#include "engine/templates/Fields.h"
#include "engine/ui/Canvas.h"
#include "game/frame/Utility.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"

namespace game {
namespace {

constexpr Vec3 START_CAM_LOCATION{0, -100, -10};
constexpr float START_CAM_SIZE = 5;
constexpr float SCOPE_WIDTH = 0.53f;

CameraController& Lens() {
    return *GameManager::Instance->CamController;
}

}  // namespace

void SniperView::Reset() {
    Lens().CutTo(START_CAM_LOCATION, START_CAM_SIZE);
}

void SniperView::Zoom(float level) {
    Lens().ChangeSize(START_CAM_SIZE / level);
    // The limits change with the size, so a move by nothing brings the aim back inside them. Level
    // 4 gives a size of 5 / 4 = 1.25.
    UpdateCameraLocation({});
}

void SniperView::Narrow(bool bIsNarrow) {
    // This also runs when the component is destroyed, so a missing camera has to be tolerated.
    if (Camera* camera = Camera::Main()) camera->DrawnWidth = bIsNarrow ? SCOPE_WIDTH : 1;
}

// The city stays under the finger, whatever the zoom, the screen and the frame rate.
void SniperView::UpdateCameraLocation(Vec2 delta) {
    const float size = Lens().GetCameraSize();
    // With the limits at 1 and 2, a size of 1.5 gives 0.5, halfway between the two rectangles.
    const float width = Utility::LinearGraph(MinZoomOutLimit, 0, MaxZoomOutLimit, 1, size, true);
    const Vec2 min = Owner().Position().XY() + Lerp(MinZoomOutCameraLimits.Min, MaxZoomOutCameraLimits.Min, width);
    const Vec2 max = Owner().Position().XY() + Lerp(MinZoomOutCameraLimits.Max, MaxZoomOutCameraLimits.Max, width);
    // The view is twice its size in height, so at size 5 a drag over the whole canvas height moves
    // the aim by 10. It is subtracted because the camera goes against the finger.
    const Vec2 aim = Aim() - delta * (2 * size / Canvas::SIZE.y);
    Lens().MoveCamera({std::clamp(aim.x, min.x, max.x), std::clamp(aim.y, min.y, max.y), START_CAM_LOCATION.z});
}

Vec2 SniperView::Aim() const {
    return Lens().GetCameraLocation().XY();
}

void SniperView::Describe(Fields& fields) {
    FIELDS(MinZoomOutLimit, MaxZoomOutLimit, MinZoomOutCameraLimits, MaxZoomOutCameraLimits);
}
REGISTER_COMPONENT(SniperView);

}  // namespace game
