#include "rules/homes/Homes.h"

#include <algorithm>
#include <utility>

#include "rules/Limits.h"

namespace rules {
namespace {

constexpr std::int64_t MONEY_PER_COIN = 100;
constexpr std::int64_t MAX_UPGRADE_COINS_PRICE = 2'000'000'000;

}  // namespace

Prices_Json SafeUpgradeCost(const SafeCapacity_Json& safe) {
    return {safe.Capacity, static_cast<int>(std::min(safe.Capacity / MONEY_PER_COIN, MAX_UPGRADE_COINS_PRICE))};
}

SafeCapacity_Json NextSafe(const SafeCapacity_Json& safe) {
    return {safe.Level + 1, SaturatingAdd(safe.Capacity, safe.Capacity)};
}

void EnlargeSafe(Purse& purse) {
    purse.SafeCapacity = NextSafe(purse.SafeCapacity);
    const Money_Json atHome = std::exchange(purse.Money, {});
    purse.AddMoney(atHome.Cash + atHome.Safe);
}

}  // namespace rules
