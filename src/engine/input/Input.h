#pragma once

#include <deque>
#include <optional>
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

// What a field holds while it is typed into. The caret is after that many characters.
struct EditedText {
    std::string Text;
    size_t Caret = 0;
    bool bIsAllSelected = false;

    bool operator==(const EditedText&) const = default;
};

// A key that went down or repeats, or else some text that was typed or pasted.
struct Keystroke {
    // A letter is named by its place, as on an English keyboard: "A", "Left", "Space", "Return", "Escape", "Backspace",
    // "Tab".
    std::string Key;
    std::string Text;
    // From a phone's keyboard, which edits by itself: all that the field is to hold.
    std::optional<EditedText> Whole;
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

    // A phone has no keys until one presses some.
    static bool HasKeyboard() { return Get().bHasKeyboard; }

    static bool HasAccelerometer() { return Get().bHasAccelerometer; }
    // Some devices first ask the player whether the game may use it. They do so at the touch that is being handled, or
    // else at the next. Until it is answered, the accelerometer is locked.
    static void AskForAccelerometer() { Get().bWantsAccelerometer = true; }
    static bool IsAccelerometerLocked() { return Get().bIsAccelerometerLocked; }
    // In units of gravity.
    static Vec3 Acceleration() { return Get().CurrentAcceleration; }

    void PressFinger(int finger, Vec2 position) { Queue.push_back(Touch{finger, ETouchPhase::Began, position}); }
    void MoveFinger(int finger, Vec2 position) { Queue.push_back(Touch{finger, ETouchPhase::Moved, position}); }
    void ReleaseFinger(int finger, Vec2 position) { Queue.push_back(Touch{finger, ETouchPhase::Ended, position}); }
    void PressKey(std::string key) { Queue.push_back(Keystroke{.Key = std::move(key)}); }
    void ReleaseKey(std::string key) { Queue.push_back(KeyRelease{std::move(key)}); }
    void Type(std::string text) { Queue.push_back(Keystroke{.Text = std::move(text)}); }
    void Edit(EditedText whole) { Queue.push_back(Keystroke{.Whole = std::move(whole)}); }
    void AddPinch(float notches) { QueuedPinch += notches; }
    void SetAcceleration(Vec3 acceleration) { CurrentAcceleration = acceleration; }
    void SetHasAccelerometer(bool bHasOne) { bHasAccelerometer = bHasOne; }
    void SetAccelerometerLocked(bool bIsLocked) { bIsAccelerometerLocked = bIsLocked; }
    bool WantsAccelerometer() const { return bWantsAccelerometer; }
    void SetHasKeyboard(bool bHasOne) { bHasKeyboard = bHasOne; }

    void BeginFrame();
    // Whether some of what it was fed is still to show.
    bool IsBehind() const { return !Queue.empty(); }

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
    bool bHasKeyboard = true;
    bool bHasAccelerometer = false;
    bool bIsAccelerometerLocked = false;
    bool bWantsAccelerometer = false;
};

}  // namespace engine
