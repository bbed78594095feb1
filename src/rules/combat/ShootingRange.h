#pragma once

#include <algorithm>
#include <cmath>
#include <cstdint>

// A practice at the shooting range.
namespace rules {

inline constexpr int PRACTICE_STARTED = 0;

// The refusals of a practice's result.
namespace PracticeCodes {
inline constexpr int CHEATED_SCORE = 2;
inline constexpr int MISSING_KEY = 3;
inline constexpr int CORRUPTED_DATA = 4;
inline constexpr int NOT_STARTED = 5;
}  // namespace PracticeCodes

// An accuracy travels with four decimals, so both sides reckon in these steps.
inline constexpr int ACCURACY_STEPS = 10'000;

inline std::int64_t AccuracyInSteps(double accuracy) {
    return std::lround(std::clamp(accuracy, 0.0, 1.0) * ACCURACY_STEPS);
}

inline double ReportedAccuracy(double accuracy) {
    return static_cast<double>(AccuracyInSteps(accuracy)) / ACCURACY_STEPS;
}

// Never missing doubles the score.
inline int FinalScore(int score, double accuracy) {
    return static_cast<int>(score * (ACCURACY_STEPS + AccuracyInSteps(accuracy)) / ACCURACY_STEPS);
}

}  // namespace rules
