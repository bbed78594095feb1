#pragma once

#include <algorithm>
#include <concepts>
#include <cstdint>
#include <functional>
#include <iterator>
#include <ranges>
#include <stdexcept>

namespace server {

// A source of luck. Every draw grows with the bits behind it, so a test can load the dice.
class Random {
public:
    virtual ~Random() = default;

    virtual std::uint64_t Bits() = 0;

    // Both ends are possible.
    template <std::signed_integral T>
    T Between(T low, T high) {
        return static_cast<T>(Integer(low, high));
    }
    template <std::floating_point T>
    T Between(T low, T high) {
        return static_cast<T>(low + (high - low) * Fraction());
    }

    bool Chance(double percent);

    template <std::ranges::sized_range List>
    const auto& Pick(const List& list) {
        return *std::ranges::next(std::ranges::begin(list), Integer(0, std::ranges::ssize(list) - 1));
    }

    // An index, each as likely as its element's share of the weights.
    template <std::ranges::forward_range List, class Weight = std::identity>
    int WeightedIndex(const List& list, Weight weightOf = {}) {
        double total = 0;
        for (const auto& element : list) total += std::invoke(weightOf, element);
        const double point = Fraction() * total;
        double sum = 0;
        for (int index = 0; const auto& element : list) {
            sum += std::invoke(weightOf, element);
            if (point < sum) return index;
            ++index;
        }
        throw std::invalid_argument{"there is nothing to draw from"};
    }

    template <std::ranges::random_access_range List>
    void Shuffle(List& list) {
        for (auto last = std::ranges::ssize(list) - 1; last > 0; --last) {
            std::ranges::swap(list[last], list[Integer(0, last)]);
        }
    }

private:
    std::int64_t Integer(std::int64_t low, std::int64_t high);
    // From 0 up to, and without, 1.
    double Fraction();
};

// Luck that no player can predict.
class SecureRandom final : public Random {
public:
    std::uint64_t Bits() override;
};

// The same sequence for the same seed, on every machine.
class SeededRandom : public Random {
public:
    explicit SeededRandom(std::uint64_t seed) : State(seed) {}

    std::uint64_t Bits() override;

private:
    std::uint64_t State;
};

}  // namespace server
