#pragma once

#include <algorithm>
#include <chrono>
#include <thread>
#include <utility>

namespace engine {

// Holds frames to a rate. It aims at fixed moments, so that one frame's oversleeping is made up in the next.
class FramePacer {
public:
    // Returns the seconds since it last returned.
    float Wait(int framesPerSecond) {
        const auto period = Clock::duration(std::chrono::seconds(1)) / std::max(framesPerSecond, 1);
        Deadline = std::max(Deadline + period, Clock::now() - period / 2);
        std::this_thread::sleep_until(Deadline);
        const auto now = Clock::now();
        return std::chrono::duration<float>(now - std::exchange(LastFrame, now)).count();
    }

private:
    using Clock = std::chrono::steady_clock;

    Clock::time_point LastFrame = Clock::now();
    Clock::time_point Deadline = LastFrame;
};

}  // namespace engine
