#pragma once

#include "engine/render/Sprite.h"
#include "game/frame/Game.h"
#include "rules/items/ItemDefinitions.h"

namespace game {

// An item on its own and large, as a prize is shown.
Sprite PortraitOf(const Vehicle& vehicle);
Sprite PortraitOf(const Weapon& weapon);
Sprite PortraitOf(const Gear& gear);
Sprite PortraitOfContainer(std::string_view itemID);
// The dearest thing that the shops begin to sell at a level.
Sprite PortraitOfNewStock(int level);

}  // namespace game
