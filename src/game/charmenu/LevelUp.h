#pragma once

#include <optional>
#include <string>

#include "game/frame/ui/Menu.h"

namespace game {

// The screen that celebrates a new level.
class LevelUp : public Menu {
public:
    void Initialize(std::function<void(const std::optional<std::string>& whatsNew)> /*onClickedContinue*/) {}
};

}  // namespace game
