/*
 * Names the four sprites that make up the main menu's picture, reached through the alias
 * MainMenuKeys.
 */
#pragma once

#include <string_view>

// The sprites of the main menu.
namespace StringLibrary::MainMenu {

inline constexpr std::string_view CitySpriteKey = "MainMenu-CitySprite";
inline constexpr std::string_view CarSpriteKey = "MainMenu-CarSprite";
// The value has Lights in the plural, unlike the constant's name.
inline constexpr std::string_view CarLightSpriteKey = "MainMenu-CarLightsSprite";
inline constexpr std::string_view WeaponSpriteKey = "MainMenu-WeaponSprite";

}  // namespace StringLibrary::MainMenu

namespace MainMenuKeys = StringLibrary::MainMenu;
