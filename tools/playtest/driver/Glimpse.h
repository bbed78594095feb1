#pragma once

#include <array>
#include <optional>
#include <vector>

#include "engine/core/Math.h"
#include "game/driving/Road.h"

namespace game {
class DriveGameplay;
}

namespace playtest {

// What a driver who heads west takes in of the road at one moment, and what they expect to come of it.
struct Glimpse {
    // In seconds: how far ahead anyone plans.
    static constexpr float HORIZON = 3;

    // The player's own vehicle. Its angle is counter-clockwise from due west, which takes it down the screen.
    struct Car {
        engine::Vec2 Position, Velocity, Size;
        float Angle = 0;
        float Spin = 0;
        float Handling = 0;
        float SpeedKPH = 0;
        bool bIsReversing = false;

        // `wheel` is 1 for left, -1 for right, and 0 for hands off.
        void Roll(int wheel, float seconds);
        // The y at which it would come straight if the wheel were let go now.
        float SettlesAt() const;
    };
    struct Obstacle {
        engine::Rect Box;
        engine::Vec2 Velocity;
    };
    using LaneTimes = std::array<float, game::Road::LANE_COUNT>;

    // With a view, only what is inside it or has an arrow to announce it.
    Glimpse(const game::DriveGameplay& run, std::optional<engine::Rect> view);

    // Lets everything carry on as it is going.
    void Roll(int wheel, float seconds);
    // For each lane, the seconds until the car would hit something in it.
    LaneTimes ClearTimes() const;

    Car Mine;
    std::vector<Obstacle> Obstacles;
    // How far ahead the view ends.
    std::optional<float> Sight;
};

}  // namespace playtest
