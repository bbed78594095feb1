#pragma once

#include <array>
#include <cstdint>

// The house's roulette: a wheel with two zeros, and a layout of fifty spots.
namespace rules::Roulette {

// The numbers on the wheel run from "00" to 36.
inline constexpr int DOUBLE_ZERO_NUMBER = -1;
inline constexpr int HIGHEST_NUMBER = 36;

// The spots of the layout. Those up to HIGHEST_NUMBER are the numbers themselves.
enum ESpot : int {
    FIRST_SPOT = DOUBLE_ZERO_NUMBER,
    FIRST_DOZEN = HIGHEST_NUMBER + 1,
    FIRST_COLUMN = FIRST_DOZEN + 3,
    LOW = FIRST_COLUMN + 3,
    EVEN,
    RED,
    BLACK,
    ODD,
    HIGH,
    LAST_SPOT = HIGH
};

// What each chip is worth.
inline constexpr auto BETS =
    std::to_array<std::int64_t>({100, 500, 1000, 2000, 5000, 10000, 15000, 20000, 25000, 50000});
inline constexpr int MAX_NUM_OF_BETS = 5;

// One chip on one spot.
struct RouletteBet {
    int Index = 0;
    std::int64_t Bet = 0;
};

bool IsRed(int number);

// What the bet gains when that number comes up, or less than nothing when it is lost.
std::int64_t NetWin(const RouletteBet& bet, int number);

}  // namespace rules::Roulette
