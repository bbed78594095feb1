#include "rules/casino/Roulette.h"

#include <algorithm>

namespace rules::Roulette {
namespace {

constexpr std::array RED_NUMBERS{1, 3, 5, 7, 9, 12, 14, 16, 18, 19, 21, 23, 25, 27, 30, 32, 34, 36};
constexpr int DOZEN = 12;
constexpr int COLUMNS = 3;

bool Covers(int spot, int number) {
    if (spot <= HIGHEST_NUMBER) return spot == number;
    // The zeros belong to no group, which is all the edge that the house has.
    if (number <= 0) return false;
    if (spot < FIRST_COLUMN) return (number - 1) / DOZEN == spot - FIRST_DOZEN;
    if (spot < LOW) return (number - 1) % COLUMNS == spot - FIRST_COLUMN;
    if (spot == LOW || spot == HIGH) return (number <= HIGHEST_NUMBER / 2) == (spot == LOW);
    if (spot == EVEN || spot == ODD) return (number % 2 == 0) == (spot == EVEN);
    return IsRed(number) == (spot == RED);
}

// So many to one.
int Odds(int spot) {
    if (spot <= HIGHEST_NUMBER) return HIGHEST_NUMBER - 1;
    return spot < LOW ? 2 : 1;
}

}  // namespace

bool IsRed(int number) {
    return std::ranges::binary_search(RED_NUMBERS, number);
}

std::int64_t NetWin(const RouletteBet& bet, int number) {
    return Covers(bet.Index, number) ? bet.Bet * Odds(bet.Index) : -bet.Bet;
}

}  // namespace rules::Roulette
