#pragma once

// What nearly every header of the game needs.

#include "engine/core/Format.h"
#include "engine/core/Random.h"
#include "engine/core/Time.h"
#include "engine/scene/Component.h"

namespace rules {}

namespace game {

using namespace engine;
using namespace rules;
using namespace std::chrono_literals;

}  // namespace game
