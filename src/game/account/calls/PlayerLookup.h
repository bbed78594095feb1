#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "game/frame/Game.h"

namespace game {

// Turns a name that the player typed into the id that server functions take. A feature declares one with its popups.
struct PlayerLookup {
    // Shows the loading indicator, and leaves it up for the call that `onFound` makes.
    void Find(std::string_view name, std::function<void(const std::string& playerID)> onFound,
              Action afterNotFound = {}) const;

    std::string_view NotFound;
    std::string_view Failure;
};

}  // namespace game
