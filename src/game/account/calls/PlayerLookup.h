#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/ui/controls/InputField.h"
#include "game/frame/Game.h"

namespace game {

// The name in an input, in the plain letters that names have: a Turkish keyboard puts İ and ı where others have I and
// i.
std::string TypedName(const InputField& input);

// Turns a name that the player typed into the id that server functions take. A feature declares one with its popups.
struct PlayerLookup {
    // Shows the loading indicator, and leaves it up for the call that `onFound` makes.
    void Find(std::string_view name, std::function<void(const std::string& playerID)> onFound,
              Action afterNotFound = {}) const;

    std::string_view NotFound;
    std::string_view Failure;
};

}  // namespace game
