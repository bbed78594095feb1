#pragma once

#include <cstdint>

#include "engine/render/Sprite.h"
#include "engine/scene/Component.h"

namespace engine {

// An orthographic view of the world, looking along +z from its object. It draws to the screen, or into a picture that
// an image can show.
class Camera : public Component {
public:
    static constexpr float WIDESCREEN = 16.f / 9;

    // The first running camera that draws to the screen, if there is one.
    static Camera* Main();

    // Half the height of the view, in world units.
    float Size = 5;
    // Looks at the world aslant, from -1 to 1: the side that it leans to is as far away as ever, and the other comes
    // (1 + lean) / (1 - lean) times as near.
    float Lean = 0;
    // The view keeps this shape on any screen, between black bars. At 0 it fills the screen.
    float Aspect = WIDESCREEN;
    // It sees the objects in these layers that are between these distances in front of it.
    uint32_t CullingMask = ~0u;
    float Near = 0.3f;
    float Far = 1000;
    // Cameras draw in this order.
    int Depth = 0;
    Color Background{0, 0, 0, 1};
    // Unless it is zero the camera draws into `Picture`, which has this size on a screen 1080 high.
    Vec2 PictureSize;
    // The share of the view's width that is drawn, in its middle: for when a screen covers the rest.
    float DrawnWidth = 1;

    bool DrawsToScreen() const { return PictureSize == Vec2{}; }
    // Empty for a camera that draws to the screen.
    const Sprite& Picture();

    // These count in pixels of the screen or of the picture, from its lower left corner.
    Vec2 TargetSize() const;
    Rect Viewport() const;
    // Before the camera leans.
    Affine WorldToPixels() const;
    Vec2 WorldToScreen(Vec3 point) const;
    Vec2 ScreenToWorld(Vec2 point) const;

    // A leaning camera sees less than that of its near side.
    Rect WorldBounds() const;
    bool Sees(const Object& object) const;

    void Describe(Fields& fields) override;

private:
    void OnEnabled() override;
    void OnDisabled() override;
    Vec2 Leant(Vec2 pixel, float lean, float zoom) const;

    Sprite Output;
};

// The largest rectangle of that shape in the middle of the screen, on whole pixels.
Rect Letterbox(Vec2 screen, float aspect);

}  // namespace engine
