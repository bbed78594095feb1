#pragma once

#include "engine/render/gl/GraphicsDevice.h"
#include "engine/window/desktop/GlWindow.h"

namespace engine {

// Draws the running engine's scene with no display, at the size that `Display` has. It is slow to make, so keep it.
class Offscreen {
public:
    Offscreen();

    // Returns once the frame is wholly drawn.
    FrameStats Draw();
    Bitmap Capture();

private:
    const GlWindow& Context;
    GraphicsDevice Device;
    std::shared_ptr<Texture> Screen;
};

}  // namespace engine
