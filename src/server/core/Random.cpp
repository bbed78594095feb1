/*
 * Turns the raw 64 bits of Bits into chances, whole numbers and fractions, and supplies two
 * sources of such bits. Integer and Fraction take one call of Bits each, so a seeded source gives
 * the same results only for the same order of draws.
 */
#include "server/core/Random.h"

#include <cmath>
#include <limits>

#include "server/core/Secrets.h"

namespace server {

bool Random::Chance(double percent) {
    return Fraction() * 100 < percent;
}

std::int64_t Random::Integer(std::int64_t low, std::int64_t high) {
    if (high < low) throw std::invalid_argument{"there is nothing to draw from"};
    using Wide = __uint128_t;
    // The full 64-bit range has 2^64 values, one more than 64 bits can count. With a count of 6,
    // Bits of 2^63 gives offset 3.
    const Wide count = Wide{static_cast<std::uint64_t>(high) - static_cast<std::uint64_t>(low)} + 1;
    const auto offset = static_cast<std::uint64_t>(count * Bits() >> std::numeric_limits<std::uint64_t>::digits);
    return static_cast<std::int64_t>(static_cast<std::uint64_t>(low) + offset);
}

double Random::Fraction() {
    constexpr int PRECISION = std::numeric_limits<double>::digits;
    // A double holds 53 bits exactly. Converting all 64 could round up to 1.
    const std::uint64_t bits = Bits() >> (std::numeric_limits<std::uint64_t>::digits - PRECISION);
    return std::ldexp(static_cast<double>(bits), -PRECISION);
}

std::uint64_t SecureRandom::Bits() {
    std::uint64_t bits = 0;
    FillUnpredictably(std::as_writable_bytes(std::span{&bits, 1}));
    return bits;
}

// SplitMix64, whose output is well mixed even for neighbouring seeds such as two dates.
std::uint64_t SeededRandom::Bits() {
    std::uint64_t bits = State += 0x9E3779B97F4A7C15;
    bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
    bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
    return bits ^ (bits >> 31);
}

}  // namespace server
