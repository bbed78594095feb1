#pragma once

#include <algorithm>
#include <cmath>
#include <concepts>
#include <cstdint>
#include <limits>

namespace rules {

// The largest whole number that every JSON reader keeps exact.
inline constexpr std::int64_t MAX_MONEY = (std::int64_t{1} << 53) - 1;
inline constexpr int MAX_COINS = std::numeric_limits<int>::max();
inline constexpr int MAX_ARMOR_POINTS = std::numeric_limits<int>::max();
inline constexpr int MIN_HEALTH_POINTS = 1;
inline constexpr float MAX_SKILL = 100;
inline constexpr int MAX_SAFE_LEVEL = 38;
inline constexpr int MAX_CONDITION_LEVEL = 7;
inline constexpr int MAX_NUMBER_OF_GANG_APPLICATIONS = 5;
inline constexpr int MAX_CONTAINERS = 200;
inline constexpr int MAX_LAST_KILLS = 5;
// The most health at which a player may choose to break off a fight.
inline constexpr int MAX_RETREAT_HEALTH = 50;

template <std::signed_integral T>
constexpr T SaturatingAdd(T a, T b) {
    T sum;
    if (!__builtin_add_overflow(a, b, &sum)) return sum;
    return b > 0 ? std::numeric_limits<T>::max() : std::numeric_limits<T>::min();
}

template <std::signed_integral T>
constexpr T SaturatingMultiply(T a, T b) {
    T product;
    if (!__builtin_mul_overflow(a, b, &product)) return product;
    return (a > 0) == (b > 0) ? std::numeric_limits<T>::max() : std::numeric_limits<T>::min();
}

// Cuts the fraction off. Unlike a cast, it is defined for numbers that do not fit.
template <std::signed_integral T>
T Truncate(float number) {
    using Range = std::numeric_limits<T>;
    if (std::isnan(number)) return 0;
    if (number >= static_cast<float>(Range::max())) return Range::max();
    if (number <= static_cast<float>(Range::min())) return Range::min();
    return static_cast<T>(number);
}

// Moves `value` by `change`, keeping it within [min, max], and returns how far it really moved.
template <class T>
constexpr T AddClamped(T& value, std::type_identity_t<T> change, std::type_identity_t<T> min,
                       std::type_identity_t<T> max) {
    const T before = value;
    if constexpr (std::floating_point<T>) {
        value = std::clamp(before + change, min, max);
    } else {
        value = std::clamp(SaturatingAdd(before, change), min, max);
    }
    return value - before;
}

}  // namespace rules
