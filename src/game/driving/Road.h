#pragma once

#include <array>
#include <cstdint>

#include "engine/core/Math.h"
#include "game/frame/Game.h"

// The road of a run lies along x, far below the place it started from. The finish is towards -x, called west here.
namespace game::Road {

inline constexpr float CENTER_Y = -100;
inline constexpr float LANE_WIDTH = 1.58f;
inline constexpr std::array LANE_LOCATIONS_Y{-96.055f, -97.635f, -99.215f, -100.795f, -102.375f, -103.955f};
inline constexpr int LANE_COUNT = LANE_LOCATIONS_Y.size();
// The first three lanes run west, and the rest east.
inline constexpr int LANES_EACH_WAY = LANE_COUNT / 2;
// A vehicle's front is its -x, so at rotation 0 it heads west.
inline constexpr float OPPOSITE_LANE_ROTATION = 180;

constexpr float LaneRotation(int lane) {
    return lane < LANES_EACH_WAY ? 0 : OPPOSITE_LANE_ROTATION;
}

// A lane of those that run along `heading` (-1 west, +1 east), counted from the kerb.
constexpr int LaneFromKerb(float heading, int count) {
    return heading < 0 ? count : LANE_COUNT - 1 - count;
}

}  // namespace game::Road

// The physics layers of a run. The templates give the same numbers.
namespace game::DriveLayers {

enum : int { Car = 9, Road = 10, Roadblock = 11, Marker = 12, SpikeStrip = 13, CopCar = 14, Detector = 15, Cone = 16 };

constexpr uint32_t Mask(auto... layers) {
    return ((1u << layers) | ...);
}

inline constexpr uint32_t VEHICLES = Mask(Car, Roadblock, CopCar);
inline constexpr uint32_t OBSTACLES = VEHICLES | Mask(SpikeStrip);

}  // namespace game::DriveLayers
