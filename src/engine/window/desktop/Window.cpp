/*
 * Drives the game frame by frame: wait, take events, step the engine, draw and present. Events
 * about quitting, visibility and fullscreen are dealt with here, and the rest go to `Feed`. While
 * paused the loop runs at a lower rate and skips the drawing.
 */
#include "engine/window/desktop/Window.h"

#include <SDL.h>

#include <utility>

#include "engine/Engine.h"
#include "engine/core/Display.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scene.h"
#include "engine/window/desktop/FramePacer.h"

namespace engine {
namespace {

constexpr int PAUSED_FRAME_CAP = 10;

bool TogglesFullscreen(const SDL_Event& event) {
    // Without the check for repeats, holding the key down would flip the mode back and forth.
    if (event.type != SDL_KEYDOWN || event.key.repeat) return false;
    const SDL_Keysym& key = event.key.keysym;
    return key.sym == SDLK_F11 || (key.sym == SDLK_RETURN && key.mod & KMOD_ALT);
}

}  // namespace

// `Surface` is the first member, so its context is already current when `Device` is built, and
// `Feed` can refer to it.
Window::Window(const WindowOptions& options) : Surface(options), Feed(Surface) {
    Texture::DecodeOnLoad();
}

void Window::Run(Engine& engine) {
    Display& display = Display::Get();
    FramePacer pacer;
    while (!display.bWantsToQuit) {
        const float seconds = pacer.Wait(bIsPaused ? PAUSED_FRAME_CAP : display.FrameCap);
        HandleEvents();
        // The size is taken after the events, which may have resized the window, and before the
        // step, so that the engine works with the size it is about to be drawn at.
        display.Size = Size();
        engine.Step(seconds);

        display.bMaySleep ? SDL_EnableScreenSaver() : SDL_DisableScreenSaver();
        if (bIsPaused) continue;
        Device.Draw(Renderer::Get().Compose());
        Surface.Present();
    }
    Scene::Get().Announce(Scene::EApplicationEvent::Quit);
}

void Window::HandleEvents() {
    for (SDL_Event event; SDL_PollEvent(&event);) {
        const int change = event.type == SDL_WINDOWEVENT ? event.window.event : int{SDL_WINDOWEVENT_NONE};
        if (event.type == SDL_QUIT) {
            Display::Get().bWantsToQuit = true;
        } else if (event.type == SDL_APP_WILLENTERBACKGROUND || change == SDL_WINDOWEVENT_MINIMIZED) {
            SetPaused(true);
        } else if (event.type == SDL_APP_DIDENTERFOREGROUND || change == SDL_WINDOWEVENT_RESTORED ||
                   change == SDL_WINDOWEVENT_MAXIMIZED || change == SDL_WINDOWEVENT_FOCUS_GAINED) {
            SetPaused(false);
        } else if (TogglesFullscreen(event)) {
            Surface.ToggleFullscreen();
        } else {
            Feed.Handle(event);
        }
    }
    Feed.SampleSensors();
}

void Window::SetPaused(bool bPaused) {
    // Several events can report the same change, such as a restore followed by a focus gain. Only
    // a real switch is announced.
    if (std::exchange(bIsPaused, bPaused) == bPaused) return;
    Scene::Get().Announce(bPaused ? Scene::EApplicationEvent::Pause : Scene::EApplicationEvent::Resume);
}

}  // namespace engine
