#pragma once

#include "engine/scene/Component.h"

namespace engine {

// The top of a tree of widgets. It is always the same number of units large, and is shown as large as the screen
// allows, in its middle. Its origin is its lower left corner, and the world positions of all under it are pixels.
class Canvas : public Component {
public:
    static constexpr Vec2 SIZE{1920, 1080};

    // The part of the screen that canvases cover, in pixels.
    static Rect ScreenArea();
    // Between the units of a canvas and pixels.
    static float PixelsPerUnit() { return ScreenArea().Size().x / SIZE.x; }
    static Vec2 ToScreen(Vec2 units) { return ScreenArea().Min + units * PixelsPerUnit(); }
    static Vec2 FromScreen(Vec2 pixels) { return (pixels - ScreenArea().Min) / PixelsPerUnit(); }

    // A canvas of a higher order lies over one of a lower.
    int Order = 0;

    void FitToScreen();

    void Describe(Fields& fields) override;

private:
    void OnEnabled() override;
    void OnDisabled() override;
};

}  // namespace engine
