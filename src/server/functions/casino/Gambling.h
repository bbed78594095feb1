#pragma once

#include <functional>
#include <optional>

#include "server/runner/Call.h"
#include "server/runner/Reply.h"
#include "server/steps/Payment.h"

// The steps that the casino's games share.
namespace server {

// A stake may come out of cash, safe and bank together. The refusal tells the game what the player really has.
inline void CoverOrRefuse(const Player& player, std::int64_t stake) {
    if (player.GetTotalMoney() < stake) Refuse(Shortfall(player, EPaymentMethod::Money));
}

// One of the rows, each with its own chance in percent; or, with what those leave of 100, none.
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
