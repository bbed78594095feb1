/*
 * Draws composed frames into a texture instead of a window. Capture draws a fresh frame before it
 * reads the texture back as a bitmap.
 */
#include "engine/window/Offscreen.h"

#include "engine/core/Display.h"
#include "engine/render/Texture.h"

namespace engine {

Offscreen::Offscreen() : Context({.Size = {1, 1}, .bIsHeadless = true}), Screen(std::make_shared<Texture>(1, 1)) {}

FrameStats Offscreen::Draw() {
    const FrameStats stats = Device.Draw(Renderer::Get().Compose(), Screen);
    Device.Finish();
    return stats;
}

Bitmap Offscreen::Capture() {
    Draw();
    return Device.Read(Screen, Display::Get().Size);
}

}  // namespace engine
