#pragma once

#include <fmt/ranges.h>

#include <bit>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/frame/Game.h"
#include "strings/Formats.h"

// Constants and small calculations that every feature shares.
namespace game::Utility {

inline constexpr TimeSpan ZeroTime = 0s;
inline constexpr TimeSpan TwoMinutes = 2min;
// The server's day has surely turned this long after midnight.
inline constexpr TimeSpan FifteenMinutes = 15min;
// How long what is known of other players stays fresh, and how often the player's own data is refreshed.
inline constexpr TimeSpan LocalCooldown = 10min;
inline constexpr TimeSpan ErrorDelay = 1min;
inline constexpr TimeSpan TimeOffset = 10s;

inline constexpr float KPHToMPH = 0.621371f;
inline constexpr float VelocityToKPH = 3.6f;
inline constexpr float KPHToVelocity = 0.2778f;
inline constexpr float KGToLbs = 2.20462f;
// Nearer than this, a moving thing has arrived.
inline constexpr float MovementTolerance = 0.01f;

enum class EDirection { Left, Right, Up, Down };

// The value at x of the line through two points; with `bClamp`, kept between y1 and y2.
float LinearGraph(float x1, float y1, float x2, float y2, float x, bool bClamp);
float ExponentialDecreasingGraph(float x);
// Where the value lies from `min` (0) to `max` (1). It is 0 when the two are equal.
float NormalizeNumber(float min, float max, float value);

// Moves toward the target by at most `step`, and lands exactly on it once within the tolerance.
template <class Vector>
Vector Approach(Vector from, Vector target, float step) {
    const Vector moved = MoveToward(from, target, step);
    return (target - moved).Length() < MovementTolerance ? target : moved;
}

// Steps around a cycle that includes both its ends.
int LoopNumber(int current, int increment, int minValue, int maxValue);
float LoopNumber(float current, float increment, float minValue, float maxValue);

// Which of so many equal sectors the number is in, counting from 0; -1 outside the range.
int GetSectorOfNumber(int number, int min, int max, int numofSectors);
int GetSectorOfNumber(float number, float min, float max, int numofSectors);

bool GetRandomBoolean();
bool GetRandomBooleanPercent(float percent);
auto GetRandomAmong(const auto& list) {
    return Random::Play().Pick(list);
}

// True when any of the control bits is set.
constexpr bool CheckBits(int baseBits, int controlBits) {
    return (baseBits & controlBits) != 0;
}
constexpr bool CheckNthBit(int baseBits, int nthBit) {
    return CheckBits(baseBits, 1 << nthBit);
}
constexpr void AddNthBit(int& baseBits, int nthBit) {
    baseBits |= 1 << nthBit;
}
constexpr void ClearNthBit(int& baseBits, int nthBit) {
    baseBits &= ~(1 << nthBit);
}
// True when the lowest so many bits are all set.
constexpr bool CheckAllSet(int baseBits, int numofBits) {
    return std::countr_one(static_cast<uint32_t>(baseBits)) >= numofBits;
}

bool IsEmailAddress(std::string_view text);
// The two numbers of a button's argument such as "2_-1".
std::pair<int, int> SeperateParameter(std::string_view parameter, char seperator = '_');

// "a, b, c".
std::string ConjunctionString(const auto& parts) {
    return fmt::to_string(fmt::join(parts, Formats::Conjunction));
}

// The lowest and the highest amount of a tuned range, each in that format: "$100 - $250".
std::string RangeString(std::string_view format, const std::vector<int64_t>& range);

// What is left until then; zero once it has passed.
TimeSpan TimeUntil(DateTime moment);
// Reads "2026-12-26T10:15:00" as UTC.
std::optional<DateTime> GetDateTimeFromString(std::string_view date);

}  // namespace game::Utility
