/*
 * Does the sums of both trades on plain lists. MarketOf and CargoOf turn the named fields of
 * either trade into lists of one fixed order, the arithmetic goes by index, and SetCargo writes a
 * list back into its record. A cargo and a market must therefore come from the same trade.
 */
#include "rules/trading/Trade.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <numeric>

#include "rules/Limits.h"

namespace rules {

Market MarketOf(const ArmsTraffickingPrices_Json& prices) {
    return {prices.Weapon, prices.Ammo, prices.Explosive};
}

Market MarketOf(const SmugglingPrices_Json& prices) {
    return {prices.Heroin, prices.Coke, prices.Marijuana, prices.Meth};
}

std::int64_t TodaysPrice(const PriceHistory& history) {
    return history.empty() ? 0 : history.back();
}

Cargo CargoOf(const GangInventory_Json& stock) {
    return {stock.Weapon, stock.Ammo, stock.Explosive};
}

Cargo CargoOf(const WarehouseInventory_Json& stock) {
    return {stock.Heroin, stock.Coke, stock.Marijuana, stock.Meth};
}

void SetCargo(GangInventory_Json& stock, const Cargo& cargo) {
    stock = {cargo.at(0), cargo.at(1), cargo.at(2)};
}

void SetCargo(WarehouseInventory_Json& stock, const Cargo& cargo) {
    stock = {cargo.at(0), cargo.at(1), cargo.at(2), cargo.at(3)};
}

Cargo Joined(Cargo cargo, const Cargo& more) {
    std::ranges::transform(cargo, more, cargo.begin(), SaturatingAdd<int>);
    return cargo;
}

Cargo Without(Cargo cargo, const Cargo& part) {
    // Nothing stops at 0 here: 2 without 5 leaves -3. Covers tells beforehand whether there is
    // enough.
    std::ranges::transform(cargo, part, cargo.begin(), [](int all, int some) { return SaturatingAdd(all, -some); });
    return cargo;
}

std::int64_t CountOf(const Cargo& cargo) {
    return std::accumulate(cargo.begin(), cargo.end(), std::int64_t{0});
}

std::int64_t WorthOf(const Cargo& cargo, const Market& market) {
    std::int64_t worth = 0;
    for (std::size_t good = 0; good < cargo.size(); ++good) {
        worth = SaturatingAdd(worth, SaturatingMultiply<std::int64_t>(cargo[good], TodaysPrice(market.at(good))));
    }
    return worth;
}

bool Covers(const Cargo& stock, const Cargo& cargo) {
    // Compares good by good, so a surplus of one does not make up for a lack of another. Lists of
    // different lengths never cover each other.
    return std::ranges::equal(stock, cargo, std::greater_equal());
}

float ArmsChance(const Tuning& tuning, int experience) {
    const auto& [minChance, maxChance, topXP] = tuning.ArmsTraffickingExperience;
    // This also keeps a `topXP` of 0 from becoming a divisor below, as long as experience is not
    // negative.
    if (experience >= topXP) return maxChance;
    // With chances from 50 to 90 and a top of 200, an experience of 50 gives 60.
    return std::lerp(minChance, maxChance, static_cast<float>(experience) / static_cast<float>(topXP));
}

}  // namespace rules
