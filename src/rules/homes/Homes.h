#pragma once

#include "rules/Purse.h"

// What the homes cost, and what the server answers to their purchases.
namespace rules {

inline constexpr int SAFE_FULLY_UPGRADED = 2;
inline constexpr int SAFE_UPGRADED = 3;
inline constexpr int MANSION_ALREADY_BOUGHT = 2;
inline constexpr int MANSION_BOUGHT = 3;

// Indexes the garage and armory limits. The safehouse is level 0.
inline constexpr int MANSION_STORAGE_LEVEL = 1;

// As much money as the safe holds now, or a hundredth of that in coins.
Prices_Json SafeUpgradeCost(const SafeCapacity_Json& safe);
SafeCapacity_Json NextSafe(const SafeCapacity_Json& safe);
// Moves up to the next safe, and fills it from the cash.
void EnlargeSafe(Purse& purse);

}  // namespace rules
