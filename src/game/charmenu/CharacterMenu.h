#pragma once

#include "game/frame/Game.h"

namespace game {

// The player's own menu and its tabs.
class CharacterMenu : public Component {
public:
    void ChangeVisibility(bool /*bIsVisible*/) {}
    void CheckHints() {}

    bool bIsOpen = false;
};

}  // namespace game
