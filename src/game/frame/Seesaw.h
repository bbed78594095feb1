#pragma once

#include "game/frame/Game.h"

namespace game {

// Takes a value back and forth between two ends at a steady speed, for whatever pulses, bobs or glows.
struct Seesaw {
    // Where the value is after this frame.
    float Step(float value, float low, float high, float speed) {
        const float target = bIsRising ? high : low;
        value = MoveToward(value, target, speed * Time::Delta());
        if (value == target) bIsRising = !bIsRising;
        return value;
    }

    bool bIsRising = false;
};

}  // namespace game
