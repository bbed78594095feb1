#pragma once

#include <cstdint>
#include <iterator>
#include <utility>

namespace engine {

// A quick, repeatable stream of random numbers. Not for secrets.
class Random {
public:
    // What decides play and what only decides looks draw from separate streams, so that neither disturbs the other.
    static Random& Play();
    static Random& Looks();
    static void SeedAll(uint64_t seed);

    explicit Random(uint64_t seed = 0) : State(seed) {}

    uint32_t Next();
    // From 0 up to 1.
    float Value();
    // From `min` up to, but not including, `max`; `min` when the two are equal.
    int Range(int min, int max);
    float Range(float min, float max) { return min + (max - min) * Value(); }
    bool Chance(float percent) { return Value() < percent / 100; }

    // A position in a list, or the element there. The list must not be empty.
    int Index(const auto& list) { return Range(0, static_cast<int>(std::size(list))); }
    auto& Pick(auto& list) { return list[Index(list)]; }

    void Shuffle(auto& list) {
        for (int i = static_cast<int>(std::size(list)) - 1; i > 0; --i) std::swap(list[i], list[Range(0, i + 1)]);
    }

private:
    uint64_t State;
};

}  // namespace engine
