#pragma once

#include <filesystem>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "engine/core/Math.h"

struct SDL_Window;

namespace engine {

// How a window opens.
struct WindowOptions {
    std::string Title;
    std::filesystem::path Icon;
    Vec2 Size{1280, 720};
    bool bIsFullscreen = false;
    // It is never seen, and needs no display.
    bool bIsHeadless = false;
};

// "1280x720". Empty unless both sides are usable.
std::optional<Vec2> ParseWindowSize(std::string_view text);

// A window of the system with a current OpenGL ES 3 context. Only one exists at once.
class GlWindow {
public:
    // Throws with a one-line reason when there is no display or no such context.
    explicit GlWindow(const WindowOptions& options);

    // On a high-DPI screen there are more pixels than the points that the mouse counts in.
    Vec2 SizeInPixels() const;
    Vec2 SizeInPoints() const;
    void ToggleFullscreen();
    void Present();

private:
    // Keeps SDL's video running.
    struct Video {
        explicit Video(bool bIsHeadless);
        ~Video();
    } System;

    std::unique_ptr<SDL_Window, void (*)(SDL_Window*)> Handle;
    std::unique_ptr<void, void (*)(void*)> Context;
};

}  // namespace engine
