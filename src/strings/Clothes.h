#pragma once

#include <string_view>

// Where clothes are worn: their second tag in the catalog.
namespace StringLibrary::Clothes {

inline constexpr std::string_view Eyewear = "eyewear";
inline constexpr std::string_view Top = "top";
inline constexpr std::string_view Bottom = "bottom";
inline constexpr std::string_view Dress = "dress";
inline constexpr std::string_view Special = "special";

}  // namespace StringLibrary::Clothes

namespace ClothesKeys = StringLibrary::Clothes;
