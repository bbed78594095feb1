/*
 * Opens an SDL window with an OpenGL ES context and reports its size in pixels and in points.
 * Construction follows the order of the members: `Video` sets hints and starts SDL, `Open` sets
 * the context's attributes and creates the window, and the context is made last. Destruction runs
 * backwards, so SDL quits only after the context and the window are gone. If one of these three
 * cannot be had, `Fail` throws with SDL's own error text.
 */
#include "engine/window/desktop/GlWindow.h"

#include <SDL.h>

#include <stdexcept>

#include "engine/core/Parse.h"
#include "engine/render/Bitmap.h"

namespace engine {
namespace {

constexpr int MIN_WIDTH = 480;
constexpr int MIN_HEIGHT = 270;
constexpr int MAX_SIDE = 8192;
// Waits for the screen's refresh, unless the frame is late already.
constexpr int ADAPTIVE_SYNC = -1;

[[noreturn]] void Fail(const std::string& what) {
    throw std::runtime_error(what + ": " + SDL_GetError());
}

void SetIcon(SDL_Window* window, const std::filesystem::path& file) {
    // The surface borrows these pixels without copying them, so `picture` is declared first and
    // outlives `icon`.
    Bitmap picture = Bitmap::Load(file);
    const std::unique_ptr<SDL_Surface, void (*)(SDL_Surface*)> icon(
        SDL_CreateRGBSurfaceWithFormatFrom(picture.Pixels.data(), picture.Width, picture.Height, 32,
                                           picture.Width * static_cast<int>(sizeof(Pixel)), SDL_PIXELFORMAT_RGBA32),
        SDL_FreeSurface);
    if (icon) SDL_SetWindowIcon(window, icon.get());
}

SDL_Window* Open(const WindowOptions& options) {
    // SDL reads these attributes when it creates the window and its context, so they must be set
    // before SDL_CreateWindow.
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
    for (const auto channel : {SDL_GL_RED_SIZE, SDL_GL_GREEN_SIZE, SDL_GL_BLUE_SIZE, SDL_GL_STENCIL_SIZE}) {
        SDL_GL_SetAttribute(channel, 8);
    }
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);

    const Uint32 flags = SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI |
                         (options.bIsFullscreen ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
    SDL_Window* window = SDL_CreateWindow(options.Title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                          options.Size.x, options.Size.y, flags);
    if (!window) Fail("cannot open a window");
    SDL_SetWindowMinimumSize(window, MIN_WIDTH, MIN_HEIGHT);
    if (!options.Icon.empty()) SetIcon(window, options.Icon);
    return window;
}

}  // namespace

std::optional<Vec2> ParseWindowSize(std::string_view text) {
    const auto sides = Split(text, "x");
    if (sides.size() != 2) return std::nullopt;
    // A side that does not parse becomes 0, which the range check below refuses along with real
    // zeros and negative numbers. "1280x720" passes, and "9000x720" does not, as 9000 is above
    // MAX_SIDE.
    const int width = TryParse<int>(sides[0]).value_or(0);
    const int height = TryParse<int>(sides[1]).value_or(0);
    if (std::min(width, height) <= 0 || std::max(width, height) > MAX_SIDE) return std::nullopt;
    return Vec2(width, height);
}

GlWindow::Video::Video(bool bIsHeadless) {
    // The mouse and real fingers each speak for themselves.
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_TOUCH_EVENTS, "0");
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");
    if (bIsHeadless) {
        // A plain hint would lose to an SDL_VIDEODRIVER variable in the environment; the override
        // priority wins over it.
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
    } else {
        // Left to itself, SDL would fall back on a driver that shows nothing.
        SDL_SetHint(SDL_HINT_VIDEODRIVER, SDL_getenv("WAYLAND_DISPLAY") ? "x11,wayland" : "x11");
    }
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) Fail("there is no display to open a window on");
}

GlWindow::Video::~Video() {
    SDL_Quit();
}

GlWindow::GlWindow(const WindowOptions& options)
    : System(options.bIsHeadless),
      Handle(Open(options), SDL_DestroyWindow),
      Context(SDL_GL_CreateContext(Handle.get()), SDL_GL_DeleteContext) {
    if (!Context) Fail("the graphics driver does not offer OpenGL ES 3");
    // Not every driver has adaptive sync. Where it is refused, the ordinary wait for the refresh
    // is asked for instead.
    if (SDL_GL_SetSwapInterval(ADAPTIVE_SYNC) != 0) SDL_GL_SetSwapInterval(1);
}

Vec2 GlWindow::SizeInPixels() const {
    int width = 0, height = 0;
    SDL_GL_GetDrawableSize(Handle.get(), &width, &height);
    return Vec2(std::max(width, 1), std::max(height, 1));
}

Vec2 GlWindow::SizeInPoints() const {
    int width = 0, height = 0;
    // Both sides are at least 1, because `InputFeed` divides by this size.
    SDL_GetWindowSize(Handle.get(), &width, &height);
    return Vec2(std::max(width, 1), std::max(height, 1));
}

void GlWindow::ToggleFullscreen() {
    // SDL_WINDOW_FULLSCREEN_DESKTOP includes the bit of SDL_WINDOW_FULLSCREEN, so this test
    // recognises the desktop mode too.
    const bool bIsFullscreen = SDL_GetWindowFlags(Handle.get()) & SDL_WINDOW_FULLSCREEN;
    SDL_SetWindowFullscreen(Handle.get(), bIsFullscreen ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
}

void GlWindow::Present() {
    SDL_GL_SwapWindow(Handle.get());
}

}  // namespace engine
