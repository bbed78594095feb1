#include "rules/Prices.h"

#include <algorithm>

#include "rules/Limits.h"

namespace rules {
namespace {

Prices_Json RaisedToOne(const Prices_Json& prices) {
    return {std::max<std::int64_t>(prices.Money, 1), std::max(prices.Coins, 1)};
}

}  // namespace

int WorthInCoins(std::int64_t money) {
    const std::int64_t rounded = money / COIN_WORTH + (money % COIN_WORTH >= COIN_WORTH / 2);
    return static_cast<int>(std::clamp<std::int64_t>(rounded, 1, MAX_COINS));
}

Prices_Json operator*(const Prices_Json& prices, int count) {
    return {SaturatingMultiply<std::int64_t>(prices.Money, count), SaturatingMultiply(prices.Coins, count)};
}

Prices_Json InBulk(const Prices_Json& each, int count) {
    const Prices_Json sum = each * count;
    return {sum.Money, std::min(sum.Coins, WorthInCoins(sum.Money))};
}

Prices_Json LessPercent(const Prices_Json& prices, int percent) {
    if (percent <= 0) return prices;
    const auto reduce = [share = static_cast<float>(percent) / 100](float price) { return price - share * price; };
    return {Truncate<std::int64_t>(reduce(static_cast<float>(prices.Money))),
            Truncate<int>(reduce(static_cast<float>(prices.Coins)))};
}

Prices_Json Discounted(const Prices_Json& prices, int percent) {
    return percent > 0 ? RaisedToOne(LessPercent(prices, percent)) : prices;
}

std::int64_t PercentOf(float percent, std::int64_t amount) {
    return Truncate<std::int64_t>(percent / 100 * static_cast<float>(amount));
}

std::int64_t WithBonus(float percent, std::int64_t amount) {
    return amount + PercentOf(std::max(percent, 0.f), amount);
}

Prices_Json AtLeastOne(float money, float coins) {
    return RaisedToOne({Truncate<std::int64_t>(money), Truncate<int>(coins)});
}

}  // namespace rules
