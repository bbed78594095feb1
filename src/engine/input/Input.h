#pragma once

#include <deque>
#include <set>
#include <span>
#include <string>
#include <variant>
#include <vector>

#include "engine/core/Math.h"
#include "engine/core/Service.h"

namespace engine {

enum class ETouchPhase { Began, Moved, Stationary, Ended };

// One finger in this frame. Positions are pixels from the lower left corner of the screen.
struct Touch {
    int Finger = 0;
    ETouchPhase Phase = ETouchPhase::Began;
    Vec2 Position;
    // Since the last frame.
    Vec2 Delta;
};

// A key that went down or repeats, or else some text that was typed or pasted.
struct Keystroke {
    // A letter is named by its place, as on an English keyboard: "A", "Left", "Space", "Return", "Escape", "Backspace",
    // "Tab".
    std::string Key;
    std::string Text;
};

// The fingers, keys and sensors as they stand in this frame. The window, or a script, feeds it at any time; what it is
// fed shows from the next frame on, spread over several frames where need be, so that even the quickest tap is seen to
// begin and to end.
class Input : public Service<Input> {
public:
    static std::span<const Touch> Touches() { return Get().Fingers; }
    // While it is off, a second finger is not seen.
    static void SetMultiTouch(bool bIsOn) { Get().bMultiTouch = bIsOn; }
    // Notches of the mouse wheel in this frame, standing in for a pinch. Positive spreads the fingers.
    static float Pinch() { return Get().FramePinch; }

    static bool IsKeyHeld(std::string_view key) { return Get().HeldKeys.contains(key); }
    static bool WasKeyPressed(std::string_view key) { return Get().PressedKeys.contains(key); }
    static std::span<const Keystroke> Keystrokes() { return Get().Strokes; }

    static bool HasAccelerometer() { return Get().bHasAccelerometer; }
    // In units of gravity.
    static Vec3 Acceleration() { return Get().CurrentAcceleration; }

    void PressFinger(int finger, Vec2 position) { Queue.push_back(Touch{finger, ETouchPhase::Began, position}); }
    void MoveFinger(int finger, Vec2 position) { Queue.push_back(Touch{finger, ETouchPhase::Moved, position}); }
    void ReleaseFinger(int finger, Vec2 position) { Queue.push_back(Touch{finger, ETouchPhase::Ended, position}); }
    void PressKey(std::string key) { Queue.push_back(Keystroke{.Key = std::move(key)}); }
    void ReleaseKey(std::string key) { Queue.push_back(KeyRelease{std::move(key)}); }
    void Type(std::string text) { Queue.push_back(Keystroke{.Text = std::move(text)}); }
    void AddPinch(float notches) { QueuedPinch += notches; }
    void SetAcceleration(Vec3 acceleration) { CurrentAcceleration = acceleration; }
    void SetHasAccelerometer(bool bHasOne) { bHasAccelerometer = bHasOne; }

    void BeginFrame();

private:
    struct KeyRelease {
        std::string Key;
    };

    // Each is false when the event has to wait for the next frame.
    bool Apply(const Touch& event);
    bool Apply(const Keystroke& event);
    bool Apply(const KeyRelease& event);

    std::deque<std::variant<Touch, Keystroke, KeyRelease>> Queue;
    std::vector<Touch> Fingers;
    std::vector<Keystroke> Strokes;
    std::set<std::string, std::less<>> HeldKeys;
    std::set<std::string, std::less<>> PressedKeys;
    Vec3 CurrentAcceleration;
    float QueuedPinch = 0;
    float FramePinch = 0;
    bool bMultiTouch = true;
    bool bHasAccelerometer = false;
};

}  // namespace engine
