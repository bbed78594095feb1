#pragma once

#include <array>
#include <optional>

namespace game {

// The picture under each cover of a scratchcard, as a row of the prize table.
using CardPictures = std::array<int, 6>;

// A winning row shows three times, and no other more than twice.
CardPictures DealPictures(std::optional<int> winningRow);

}  // namespace game
