#pragma once

#include <chrono>
#include <cstdint>
#include <functional>

#include "engine/core/Service.h"

namespace engine {

using TimeSpan = std::chrono::milliseconds;
using DateTime = std::chrono::sys_time<TimeSpan>;
using WallClock = std::function<DateTime()>;

// The game's clocks: the length of the frame in seconds, and the date. Nothing else reads the system's time.
class Time : public Service<Time> {
public:
    static constexpr float DEFAULT_FIXED_STEP = 0.02f;

    // With no clock given, the date is the system's.
    explicit Time(WallClock clock);

    // Seconds of game time in this frame; inside a fixed step, that step's length.
    static float Delta() { return Get().bInFixedStep ? Get().Step : Get().GameDelta; }
    static double Elapsed() { return Get().GameSeconds; }
    // The same two, whatever the time scale.
    static float UnscaledDelta() { return Get().RealDelta; }
    static double UnscaledElapsed() { return Get().RealSeconds; }
    static uint64_t Frame() { return Get().FrameNumber; }
    static DateTime Now() { return Get().Clock(); }

    static float Scale() { return Get().TimeScale; }
    static void SetScale(float scale) { Get().TimeScale = scale; }
    static float FixedStep() { return Get().Step; }
    static void SetFixedStep(float seconds) { Get().Step = seconds; }
    // How far the frame is past the last fixed step, as a fraction of a step.
    static float StepFraction() { return Get().Unstepped / Get().Step; }

    void BeginFrame(float seconds);
    // Runs `step` as often as the fixed step fits into the game time that has passed.
    void RunFixedSteps(const std::function<void()>& step);

private:
    WallClock Clock;
    uint64_t FrameNumber = 0;
    double GameSeconds = 0;
    double RealSeconds = 0;
    float GameDelta = 0;
    float RealDelta = 0;
    float TimeScale = 1;
    float Step = DEFAULT_FIXED_STEP;
    float Unstepped = 0;
    bool bInFixedStep = false;
};

}  // namespace engine
