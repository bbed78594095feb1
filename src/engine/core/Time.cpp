/*
 * Advances the game's clocks once a frame, then pays out the game time in fixed steps.
 */
#include "engine/core/Time.h"

#include <algorithm>

namespace engine {
namespace {

// After a stall the game slows down instead of leaping ahead.
constexpr float LONGEST_FRAME = 0.25f;

DateTime SystemTime() {
    return std::chrono::floor<TimeSpan>(std::chrono::system_clock::now());
}

}  // namespace

Time::Time(WallClock clock) : Clock(clock ? std::move(clock) : SystemTime) {}

void Time::BeginFrame(float seconds) {
    ++FrameNumber;
    // The cap comes before the scale: a stall of 1 second at scale 2 gives 0.25 real and 0.5 game
    // seconds.
    RealDelta = std::min(seconds, LONGEST_FRAME);
    GameDelta = RealDelta * TimeScale;
    RealSeconds += RealDelta;
    GameSeconds += GameDelta;
    Unstepped += GameDelta;
}

void Time::RunFixedSteps(const std::function<void()>& step) {
    bInFixedStep = true;
    // What is left carries over: 0.05 seconds with a step of 0.02 runs two steps and keeps about
    // 0.01.
    while (Unstepped >= Step) {
        Unstepped -= Step;
        step();
    }
    bInFixedStep = false;
}

}  // namespace engine
