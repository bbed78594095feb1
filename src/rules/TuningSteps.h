#pragma once

#include <array>

#include "rules/Tuning.h"

namespace rules {

// `Tuning::Parse` piece by piece, each into what the one before has read. A phone has no time for more in a frame.
using TuningStep = void (*)(const TextMap& titleData, Tuning& tuning);
extern const std::array<TuningStep, 3> TUNING_STEPS;

}  // namespace rules
