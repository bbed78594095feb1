#pragma once

#include <optional>

#include "engine/render/gl/GraphicsDevice.h"

namespace engine {

class Engine;

// The page's canvas and its main loop.
class Window {
public:
    // Throws with a one-line reason when the browser cannot draw.
    Window();

    Vec2 Size() const;
    // Returns at once: from then on the browser asks for each frame. So the window and the engine must live on.
    void Run(Engine& engine);

    // A step of the game without a picture: a browser grants some wishes only while it handles a touch.
    void Step();
    // A browser may take the graphics card away, as from a page that was out of sight, and give it back empty.
    void LoseGraphics() { Device.reset(); }
    void RestoreGraphics() { Device.emplace(); }

private:
    // Makes the canvas what is drawn on.
    struct Canvas {
        Canvas();
    };

    void StepFrame();

    Canvas Surface;
    std::optional<GraphicsDevice> Device;
    Engine* Game = nullptr;
    bool bIsShown = false;
    // By the browser's clock.
    double LastFrame = 0;
    double NextFrame = 0;
};

}  // namespace engine
