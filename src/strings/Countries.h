#pragma once

#include <array>
#include <string_view>

// The city map and its sprites.
namespace StringLibrary::Countries {

inline constexpr std::string_view USA = "USA";
inline constexpr auto USASprites = std::to_array<std::string_view>({"USAMap1", "USAMap2"});

}  // namespace StringLibrary::Countries

namespace Countries = StringLibrary::Countries;
