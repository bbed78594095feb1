#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <vector>

#include "engine/core/Math.h"

union SDL_Event;
struct _SDL_Sensor;

namespace engine {

class GlWindow;

// Passes the system's events on to `Input`. On a desktop the mouse is a finger, the wheel is a pinch, and the S key
// shakes the device.
class InputFeed {
public:
    explicit InputFeed(const GlWindow& window);

    void Handle(const SDL_Event& event);
    // Once a frame, after its events.
    void SampleSensors();

private:
    void HandleMouse(const SDL_Event& event);
    void HandleFinger(const SDL_Event& event);
    void HandleKeyDown(const SDL_Event& event);
    Vec2 ToScreen(Vec2 fractionFromTop) const;

    const GlWindow& Source;
    std::unique_ptr<_SDL_Sensor, void (*)(_SDL_Sensor*)> Accelerometer;
    // Where the button went down, until the mouse has gone far enough from there to be dragging.
    std::optional<Vec2> MouseAnchor;
    // The system's names for the fingers that are down, by our numbers for them.
    std::vector<std::optional<int64_t>> Fingers;
    bool bIsShaken = false;
};

}  // namespace engine
