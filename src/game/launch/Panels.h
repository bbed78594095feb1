#pragma once

#include "game/frame/Game.h"

// What the screens before the game share.
namespace game {

class Menu;

// The main menu is one long street, and each screen has its own stretch of it.
inline constexpr Vec3 CHAR_CREATION_CAM_LOCATION{-20, 0, -10};
inline constexpr Vec3 MAIN_MENU_CAM_LOCATION{0, 0, -10};
inline constexpr Vec3 LOGIN_CAM_LOCATION{20, 0, -10};

// Slides one panel out, and then the other in.
void SwitchPanels(Menu& from, Menu& to);
// Whether the scene that is loading behind this one only waits to be let in.
bool IsNextSceneLoaded();

}  // namespace game
