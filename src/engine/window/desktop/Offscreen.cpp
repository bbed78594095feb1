#include "engine/window/desktop/Offscreen.h"

#include "engine/core/Display.h"
#include "engine/render/Texture.h"

namespace engine {
namespace {

// It lasts as long as the process. Mesa frees too little when it is unloaded, which would fail every leak check.
const GlWindow& HeadlessContext() {
    static const GlWindow* const context = new GlWindow({.Size = {1, 1}, .bIsHeadless = true});
    return *context;
}

}  // namespace

Offscreen::Offscreen() : Context(HeadlessContext()), Screen(std::make_shared<Texture>(1, 1)) {}

FrameStats Offscreen::Draw() {
    const FrameStats stats = Device.Draw(Renderer::Get().Compose(), Screen);
    Device.Finish();
    return stats;
}

Bitmap Offscreen::Capture() {
    Device.DrawWhole(Renderer::Get().Compose(), Screen);
    return Device.Read(Screen, Display::Get().Size);
}

}  // namespace engine
