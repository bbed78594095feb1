/*
 * Keeps two repeatable random streams and turns their 32-bit draws into fractions and whole
 * numbers.
 */
#include "engine/core/Random.h"

namespace engine {

Random& Random::Play() {
    static Random stream;
    return stream;
}

Random& Random::Looks() {
    static Random stream;
    return stream;
}

void Random::SeedAll(uint64_t seed) {
    Play() = Random(seed);
    // The inverted seed keeps the two streams from running alike.
    Looks() = Random(~seed);
}

// SplitMix64: any seed is a good one, also a small one.
uint32_t Random::Next() {
    uint64_t mixed = State += 0x9e3779b97f4a7c15;
    mixed = (mixed ^ mixed >> 30) * 0xbf58476d1ce4e5b9;
    mixed = (mixed ^ mixed >> 27) * 0x94d049bb133111eb;
    return (mixed ^ mixed >> 31) >> 32;
}

float Random::Value() {
    // 24 bits fit a float exactly, so the result never rounds up to 1.
    return (Next() >> 8) * 0x1p-24f;
}

int Random::Range(int min, int max) {
    if (max <= min) return min;
    const uint64_t span = int64_t{max} - min;
    // Scales the draw to the span: a draw of half of 2^32 with a span of 10 gives min + 5.
    return static_cast<int>(min + static_cast<int64_t>(Next() * span >> 32));
}

}  // namespace engine
