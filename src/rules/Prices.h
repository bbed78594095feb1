#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>

// Price arithmetic is single precision by rule: the game books prices itself, and must arrive at the server's figure.
namespace rules {

enum class EPaymentMethod : std::uint8_t { Money, Coins };

// What something costs in money and, instead, in coins.
struct Prices_Json {
    std::int64_t Money = 0;
    int Coins = 0;

    bool operator==(const Prices_Json&) const = default;
};
BOOST_DESCRIBE_STRUCT(Prices_Json, (), (Money, Coins))

// What a coin is worth. The prices in the catalog and the tuning files keep to it.
inline constexpr std::int64_t COIN_WORTH = 250;

// A sum of money in whole coins, and at least 1.
int WorthInCoins(std::int64_t money);

// The price of `count` of them. It stops at the largest number instead of wrapping round.
Prices_Json operator*(const Prices_Json& prices, int count);

// The same for small things, of which one coin pays for as many as it is worth.
Prices_Json InBulk(const Prices_Json& each, int count);

// The prices with `percent` taken off and the fractions cut off. At 0 or less they are returned as they are.
Prices_Json LessPercent(const Prices_Json& prices, int percent);

// The same, but any discount leaves at least 1 to pay.
Prices_Json Discounted(const Prices_Json& prices, int percent);

// `percent` of `amount`, the fraction cut off: sale prices, taxes and bonuses.
std::int64_t PercentOf(float percent, std::int64_t amount);

// The amount and `percent` of it. A negative bonus counts as none.
std::int64_t WithBonus(float percent, std::int64_t amount);

// Computed costs, with their fractions cut off and raised to 1 when nothing would be left.
Prices_Json AtLeastOne(float money, float coins);

}  // namespace rules
