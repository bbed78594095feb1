#pragma once

#include <array>
#include <cstdint>

// What the slot machine takes and pays. How often it pays is the server's secret.
namespace rules::Slots {

inline constexpr auto BETS = std::to_array<std::int64_t>({100, 500, 2500});

// The result of a spin that is none of the rows of the pay table.
inline constexpr int NO_WIN = -1;

// What each row pays, in bets. A winner also keeps the bet.
inline constexpr std::array PAYOUTS{200, 100, 20, 18, 14, 12, 10, 8, 6, 5, 3, 1};

}  // namespace rules::Slots
