#pragma once

#include <functional>
#include <optional>

#include "server/runner/Call.h"

namespace server {

// One of the rows, each with its own chance in percent; or, with what those leave of 100, none. It is one roll
// for all of them, so that each comes up exactly as often as its percentage says.
template <class Rows, class Chance = std::identity>
std::optional<int> DrawRow(Random& luck, const Rows& rows, Chance chanceOf = {}) {
    double roll = luck.Between(0.0, 100.0);
    for (int row = 0; row < std::ssize(rows); ++row) {
        roll -= std::invoke(chanceOf, rows[row]);
        if (roll < 0) return row;
    }
    return std::nullopt;
}

}  // namespace server
