#pragma once

#include <string>

namespace engine {

// What the player's keyboard shows on a key that `Input` names.
std::string PrintedKey(const std::string& name);

}  // namespace engine
