/*
 * Maps between the world and the pixels of a camera's target, which is the screen or a picture of
 * its own. The target's size gives the viewport, the viewport gives the affine map, and the lean
 * is applied last, on pixels. Going from screen to world undoes these in reverse order.
 */
#include "engine/render/Camera.h"

#include "engine/core/Display.h"
#include "engine/render/Texture.h"
#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"

namespace engine {
namespace {

constexpr float REFERENCE_HEIGHT = 1080;

Vec2 Rounded(Vec2 point) {
    return {std::round(point.x), std::round(point.y)};
}

}  // namespace

Rect Letterbox(Vec2 screen, float aspect) {
    // The tighter side decides: 1920 by 1200 at 16:9 gives 1920 by 1080, with its corner at (0,
    // 60).
    const Vec2 size = Rounded({std::min(screen.x, screen.y * aspect), std::min(screen.y, screen.x / aspect)});
    const Vec2 corner = Rounded((screen - size) / 2);
    return {corner, corner + size};
}

Camera* Camera::Main() {
    Camera* first = nullptr;
    for (Camera* camera : Roster<Camera>::All()) {
        // The lowest depth wins, and of equals the first in the roster.
        if (camera->DrawsToScreen() && (!first || camera->Depth < first->Depth)) first = camera;
    }
    return first;
}

const Sprite& Camera::Picture() {
    if (!Output && !DrawsToScreen()) {
        // The device gives it as many pixels as `TargetSize` asks for, whatever it is said to have.
        Output = Sprite::Of(std::make_shared<Texture>(PictureSize.x, PictureSize.y));
    }
    return Output;
}

Vec2 Camera::TargetSize() const {
    const Vec2 screen = Display::Get().Size;
    if (DrawsToScreen()) return screen;
    // `PictureSize` is meant for a view 1080 high. If the letterbox is 720 high, a picture 300
    // high gets 200 pixels. At least one pixel remains each way.
    const Vec2 size = Rounded(PictureSize * (Letterbox(screen, WIDESCREEN).Size().y / REFERENCE_HEIGHT));
    return {std::max(size.x, 1.f), std::max(size.y, 1.f)};
}

Rect Camera::Viewport() const {
    return DrawsToScreen() && Aspect > 0 ? Letterbox(TargetSize(), Aspect) : Rect{{}, TargetSize()};
}

Affine Camera::WorldToPixels() const {
    const Rect viewport = Viewport();
    // `Size` is half the height in view: 5 in a viewport of 1080 pixels gives 108 pixels a unit.
    // The product below first shifts by the camera's position, then turns and scales.
    const float zoom = viewport.Size().y / (2 * Size);
    return Affine::From(viewport.Center(), {0, 0, -Owner().Rotation().z}, {zoom, zoom, 1}) *
           Affine{.Origin = -Owner().Position()};
}

// Moves a pixel as the vertex shader does. The opposite lean, with the zoom to match, undoes it.
Vec2 Camera::Leant(Vec2 pixel, float lean, float zoom) const {
    const Rect viewport = Viewport();
    const Vec2 half = viewport.Size() / 2;
    const Vec2 point = (pixel - viewport.Center()) / half;
    // The left and right edges stay where they are: at lean 0.2, x = 1 gives 1.2 / 1.2 and x = -1
    // gives -0.8 / 0.8, while the centre moves to 0.2. The lean must stay between -1 and 1, or the
    // divisor can reach zero.
    return viewport.Center() + half * Vec2{point.x + lean, point.y * zoom} / (1 + lean * point.x);
}

Vec2 Camera::WorldToScreen(Vec3 point) const {
    return Leant(WorldToPixels().Point(point).XY(), Lean, 1 + std::abs(Lean));
}

Vec2 Camera::ScreenToWorld(Vec2 point) const {
    // The two zooms multiply to 1 - Lean², which is just the factor that leaning there and back
    // leaves over.
    const Vec2 pixel = Leant(point, -Lean, 1 - std::abs(Lean));
    return WorldToPixels().Unproject(pixel).value_or(Owner().Position().XY());
}

Rect Camera::WorldBounds() const {
    // The lean can be left out, since its zoom keeps whatever is on screen within the upright
    // view.
    return WorldToPixels().Inverse().value_or(Affine{}).Bounds(Viewport());
}

bool Camera::Sees(const Object& object) const {
    // Only depth and layer are tested here, not whether the object lies within the picture's
    // edges.
    const float distance = object.Position().z - Owner().Position().z;
    return object.IsInLayers(CullingMask) && distance >= Near && distance <= Far;
}

void Camera::OnEnabled() {
    Roster<Camera>::Join(*this);
}

void Camera::OnDisabled() {
    Roster<Camera>::Leave(*this);
}

void Camera::Describe(Fields& fields) {
    FIELDS(Size, Aspect, CullingMask, Near, Far, Depth, Background, PictureSize);
}
REGISTER_COMPONENT(Camera);

}  // namespace engine
