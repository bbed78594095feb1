#pragma once

#include <string>

namespace game {

// What the police send at a wanted level, counted from 0, and what a pursuit there earns: all from today's tuning.
std::string GetConditionDescription(int index);

}  // namespace game
