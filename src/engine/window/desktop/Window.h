#pragma once

#include "engine/render/gl/GraphicsDevice.h"
#include "engine/window/desktop/GlWindow.h"
#include "engine/window/desktop/InputFeed.h"

namespace engine {

class Engine;

// The game's window and its main loop. F11 and Alt+Enter switch to fullscreen and back.
class Window {
public:
    // Throws with a one-line reason when it cannot open.
    explicit Window(const WindowOptions& options);

    Vec2 Size() const { return Surface.SizeInPixels(); }
    // Steps and draws the engine until the window is closed or the game wants to quit.
    void Run(Engine& engine);

private:
    void HandleEvents();
    void SetPaused(bool bPaused);

    GlWindow Surface;
    GraphicsDevice Device;
    InputFeed Feed;
    // Out of sight the game is told so and not drawn, but it runs on, or its notifications would never come due.
    bool bIsPaused = false;
};

}  // namespace engine
