#pragma once

#include "game/frame/ui/Menu.h"

namespace game {

// The panel that says what the map's icons mean.
class LegendController : public Menu {};

}  // namespace game
