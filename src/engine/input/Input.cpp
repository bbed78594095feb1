/*
 * Turns queued input events into the state of one frame. BeginFrame first ages what the last frame
 * showed, then applies events in order until an Apply overload returns false. That event and all
 * behind it stay queued, so their order is kept.
 */
#include "engine/input/Input.h"

#include <algorithm>
#include <utility>

namespace engine {

void Input::BeginFrame() {
    std::erase_if(Fingers, [](const Touch& touch) { return touch.Phase == ETouchPhase::Ended; });
    // Fingers that stay down lose last frame's movement, since the omitted Delta becomes zero.
    for (Touch& touch : Fingers) touch = {touch.Finger, ETouchPhase::Stationary, touch.Position};
    Strokes.clear();
    PressedKeys.clear();
    FramePinch = std::exchange(QueuedPinch, 0);

    const auto apply = [this](const auto& event) { return Apply(event); };
    while (!Queue.empty() && std::visit(apply, Queue.front())) Queue.pop_front();
}

bool Input::Apply(const Touch& event) {
    const auto touch = std::ranges::find(Fingers, event.Finger, &Touch::Finger);
    if (touch == Fingers.end()) {
        if (event.Phase != ETouchPhase::Began) return true;
        // With multi-touch off, a second finger is dropped while the first is down, but waits if
        // the first ended in this frame, as it is gone in the next.
        if (!bMultiTouch && !Fingers.empty()) return Fingers.front().Phase != ETouchPhase::Ended;
        Fingers.push_back(event);
        return true;
    }

    // A beginning or an end must stay visible for a whole frame. Otherwise moves merge and their
    // deltas add up: from 10 to 13 and then to 18 gives 3, then 8.
    if (touch->Phase == ETouchPhase::Began || touch->Phase == ETouchPhase::Ended) return false;
    if (event.Phase == ETouchPhase::Began) return true;
    *touch = {event.Finger, event.Phase, event.Position, touch->Delta + event.Position - touch->Position};
    return true;
}

bool Input::Apply(const Keystroke& event) {
    // A repeat of a held key is not a new press, yet it still counts as a stroke.
    if (!event.Key.empty() && HeldKeys.insert(event.Key).second) PressedKeys.insert(event.Key);
    Strokes.push_back(event);
    return true;
}

bool Input::Apply(const KeyRelease& event) {
    // Waiting keeps the key held throughout the frame in which it was pressed.
    if (PressedKeys.contains(event.Key)) return false;
    HeldKeys.erase(event.Key);
    return true;
}

}  // namespace engine
