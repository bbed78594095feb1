/*
 * Turns SDL events into calls on `Input`. `Handle` sorts them by type, and both mouse and touch
 * end up as numbered fingers whose positions go through `ToScreen`. A shake is only noted in
 * `bIsShaken` when its key goes down; `SampleSensors` reads and clears that note, so it has to run
 * after the frame's events.
 */
#include "engine/window/desktop/InputFeed.h"

#include <SDL.h>

#include <algorithm>
#include <utility>

#include "engine/input/Input.h"
#include "engine/ui/UserInterface.h"
#include "engine/window/desktop/GlWindow.h"

namespace engine {
namespace {

constexpr int MOUSE_FINGER = 0;
// In points. A hand that clicks is never quite still.
constexpr float MOUSE_JITTER = 6;
constexpr SDL_Scancode SHAKE_KEY = SDL_SCANCODE_S;
// Accelerations are in multiples of standard gravity, with y pointing up, so a device held upright
// and still has -1 there.
constexpr Vec3 AT_REST{0, -1, 0};
constexpr Vec3 SHAKEN{3, -1, 0};

// Returns null when there are no sensors or none is an accelerometer. `SampleSensors` then reports
// AT_REST.
SDL_Sensor* OpenAccelerometer() {
    if (SDL_InitSubSystem(SDL_INIT_SENSOR) != 0) return nullptr;
    for (int i = 0; i < SDL_NumSensors(); ++i) {
        if (SDL_SensorGetDeviceType(i) == SDL_SENSOR_ACCEL) return SDL_SensorOpen(i);
    }
    return nullptr;
}

std::string KeyName(const SDL_Keysym& key) {
    // Letters are named by their place on the keyboard, so a layout that moves them changes
    // nothing: the key right of Tab is "Q" even where it prints A. Other keys go by what the
    // layout gives, with the keypad's Enter and the Back key folded into Return and Escape.
    if (key.scancode >= SDL_SCANCODE_A && key.scancode <= SDL_SCANCODE_Z) return SDL_GetScancodeName(key.scancode);
    return SDL_GetKeyName(key.sym == SDLK_KP_ENTER ? SDLK_RETURN : key.sym == SDLK_AC_BACK ? SDLK_ESCAPE : key.sym);
}

bool IsPaste(const SDL_Keysym& key) {
    return (key.sym == SDLK_v && key.mod & (KMOD_CTRL | KMOD_GUI)) || (key.sym == SDLK_INSERT && key.mod & KMOD_SHIFT);
}

}  // namespace

InputFeed::InputFeed(const GlWindow& window) : Source(window), Accelerometer(OpenAccelerometer(), SDL_SensorClose) {}

void InputFeed::Handle(const SDL_Event& event) {
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
        case SDL_MOUSEMOTION: return HandleMouse(event);
        case SDL_FINGERDOWN:
        case SDL_FINGERUP:
        case SDL_FINGERMOTION: return HandleFinger(event);
        case SDL_MOUSEWHEEL: return Input::Get().AddPinch(event.wheel.preciseY);
        case SDL_KEYDOWN: return HandleKeyDown(event);
        case SDL_KEYUP: return Input::Get().ReleaseKey(KeyName(event.key.keysym));
        case SDL_TEXTINPUT: return Input::Get().Type(event.text.text);
    }
}

void InputFeed::SampleSensors() {
    Vec3 acceleration = AT_REST;
    if (float force[3]; Accelerometer && SDL_SensorGetData(Accelerometer.get(), force, std::size(force)) == 0) {
        // The sensor reports the force that holds the device up, and the game wants the way that gravity pulls.
        acceleration = Vec3(force[0], force[1], force[2]) / -SDL_STANDARD_GRAVITY;
    }
    Input::Get().SetHasAccelerometer(Accelerometer != nullptr);
    // The exchange clears the note, so one key event shakes for a single frame, and it takes
    // precedence over the sensor.
    Input::Get().SetAcceleration(std::exchange(bIsShaken, false) ? SHAKEN : acceleration);
}

void InputFeed::HandleMouse(const SDL_Event& event) {
    const bool bIsMotion = event.type == SDL_MOUSEMOTION;
    // Motion counts only while the left button is held, since a finger that is not down cannot
    // move.
    if (bIsMotion ? !(event.motion.state & SDL_BUTTON_LMASK) : event.button.button != SDL_BUTTON_LEFT) return;

    const Vec2 point = bIsMotion ? Vec2(event.motion.x, event.motion.y) : Vec2(event.button.x, event.button.y);
    if (event.type == SDL_MOUSEBUTTONDOWN) MouseAnchor = point;
    // Until the mouse has strayed far enough, the finger stays where it was pressed. After a press
    // at (100, 100), a move to (104, 103) is 5 points away and is held back; (106, 103) is 6.7
    // away, so the anchor is dropped and true positions follow until the next press.
    if (MouseAnchor && (point - *MouseAnchor).Length() > MOUSE_JITTER) MouseAnchor.reset();

    const Vec2 position = ToScreen(MouseAnchor.value_or(point) / Source.SizeInPoints());
    if (event.type == SDL_MOUSEBUTTONDOWN) Input::Get().PressFinger(MOUSE_FINGER, position);
    if (event.type == SDL_MOUSEBUTTONUP) Input::Get().ReleaseFinger(MOUSE_FINGER, position);
    if (bIsMotion && !MouseAnchor) Input::Get().MoveFinger(MOUSE_FINGER, position);
}

void InputFeed::HandleFinger(const SDL_Event& event) {
    // A laptop's touchpad has fingers too, but they are not on the screen.
    if (SDL_GetTouchDeviceType(event.tfinger.touchId) != SDL_TOUCH_DEVICE_DIRECT) return;

    auto slot = std::ranges::find(Fingers, std::optional(event.tfinger.fingerId));
    if (slot == Fingers.end()) {
        if (event.type != SDL_FINGERDOWN) return;
        // The first free slot is used again before the list grows, which keeps the numbers small.
        // The mouse is 0 and touches start at 1: if fingers 1 and 2 are down and 1 lifts, the next
        // to land is 1 again.
        slot = std::ranges::find(Fingers, std::optional<int64_t>());
        if (slot == Fingers.end()) slot = Fingers.emplace(slot);
        *slot = event.tfinger.fingerId;
    }
    const int finger = MOUSE_FINGER + 1 + static_cast<int>(slot - Fingers.begin());
    const Vec2 position = ToScreen({event.tfinger.x, event.tfinger.y});
    if (event.type == SDL_FINGERDOWN) return Input::Get().PressFinger(finger, position);
    if (event.type == SDL_FINGERMOTION) return Input::Get().MoveFinger(finger, position);
    Input::Get().ReleaseFinger(finger, position);
    // The slot is freed only after the release has gone out under its number.
    slot->reset();
}

void InputFeed::HandleKeyDown(const SDL_Event& event) {
    const SDL_Keysym& key = event.key.keysym;
    if (IsPaste(key)) {
        // SDL hands over ownership of the clipboard's text, so it must be freed with SDL_free.
        const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), SDL_free);
        if (text && *text) Input::Get().Type(text.get());
        return;
    }
    // An S that is being typed into a text field does not shake. The `|=` keeps a shake from an
    // earlier event of the same frame.
    bIsShaken |= key.scancode == SHAKE_KEY && !UserInterface::Get().IsTyping();
    Input::Get().PressKey(KeyName(key));
}

Vec2 InputFeed::ToScreen(Vec2 fractionFromTop) const {
    // SDL counts y from the top and the game from the bottom. In a window of 1280x720 pixels, the
    // fraction (0.25, 0.25) becomes (320, 540).
    return Vec2{fractionFromTop.x, 1 - fractionFromTop.y} * Source.SizeInPixels();
}

}  // namespace engine
