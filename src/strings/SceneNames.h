#pragma once

#include <string_view>

// The three scenes, in the order they run.
namespace StringLibrary::SceneNames {

inline constexpr std::string_view Intro = "Intro";
inline constexpr std::string_view MainMenu = "MainMenu";
inline constexpr std::string_view Game = "Game";

}  // namespace StringLibrary::SceneNames

namespace SceneNames = StringLibrary::SceneNames;
