#pragma once

#include <algorithm>

#include "rules/Prices.h"
#include "rules/Tuning.h"

// What the game and the server must agree on about the hospital.
namespace rules {

inline constexpr int BLOOD_BOUGHT = 2;
inline constexpr int DISCHARGED = 2;

// What one health point costs today. A discount can make it free in money, but never in coins.
inline Prices_Json BloodUnitPrices(const Tuning& tuning) {
    const int discount = tuning.Discounts.DiscountBlood;
    if (discount <= 0) return tuning.BloodPrice;
    const Prices_Json reduced = LessPercent(tuning.BloodPrice, discount);
    return {std::max<std::int64_t>(reduced.Money, 0), std::max(reduced.Coins, 1)};
}

}  // namespace rules
