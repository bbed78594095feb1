#pragma once

#include <array>
#include <optional>

// Where the slot machine's reels stop. A reel's position is how far its strip has moved: the first of its seven symbols
// is on the pay line at 0, and again at the strip's end.
namespace game::Reels {

inline constexpr int COUNT = 3;
inline constexpr int SYMBOLS = 7;
inline constexpr float SYMBOL_PITCH = 2.9f;
inline constexpr float SLOT_MACHINE_REEL_UP_LIMIT = 0;
inline constexpr float SLOT_MACHINE_REEL_DOWN_LIMIT = SYMBOLS * SYMBOL_PITCH;

// A position for each reel from the left. One that has none plays no part in the result.
using ReelLocation = std::array<std::optional<float>, COUNT>;

// The picture of a row of the pay table, or for a lost spin some picture that is none of them.
ReelLocation LocationFor(int result);

// Where a reel is after one more step.
float Advance(float position, float step);

// Where a reel that is told to stop comes to rest, if it does within this step.
std::optional<float> RestWithin(float position, float step, std::optional<float> target);

}  // namespace game::Reels
