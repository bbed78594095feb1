/*
 * Measures loudness from the mean of squared samples, over the whole stretch and over each tenth
 * of a second.
 */
#include "engine/audio/Levels.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <vector>

#include "engine/audio/AudioDevice.h"

namespace engine {

namespace {

// Two channels of 4410 frames make 8820 samples.
constexpr size_t MOMENT_SAMPLES = 2 * AudioDevice::LOOPBACK_RATE / 10;

float Decibels(double power) {
    // Digital silence has a logarithm of minus infinity, which is raised to the floor here.
    return std::max(static_cast<float>(10 * std::log10(power)), Levels::SILENCE);
}

float MeanOf(std::span<const float> samples) {
    return Decibels(std::inner_product(samples.begin(), samples.end(), samples.begin(), 0.0) / samples.size());
}

}  // namespace

Levels Levels::Of(std::span<const float> samples) {
    if (samples.size() < MOMENT_SAMPLES) return {};
    std::vector<float> moments;
    // An incomplete last moment is left out here, but still counts in the mean of the whole.
    for (size_t start = 0; start + MOMENT_SAMPLES <= samples.size(); start += MOMENT_SAMPLES) {
        moments.push_back(MeanOf(samples.subspan(start, MOMENT_SAMPLES)));
    }
    std::ranges::sort(moments);
    const auto [lowest, highest] = std::ranges::minmax(samples);
    const float peak = std::max(-lowest, highest);
    // The peak is squared because decibels are taken of power: 0.5 gives 0.25, about -6.
    return {Decibels(peak * peak), MeanOf(samples), moments[moments.size() / 2], moments.back()};
}

}  // namespace engine
