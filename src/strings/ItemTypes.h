/*
 * Gives the class names that tell catalog items apart, and finer classes for weapons.
 */
#pragma once

#include <string_view>

// Classes of catalog items.
namespace StringLibrary::ItemTypes {

inline constexpr std::string_view Car = "Car";
inline constexpr std::string_view Motorcycle = "Motorcycle";
inline constexpr std::string_view Weapon = "Weapon";
inline constexpr std::string_view Gear = "Gear";
inline constexpr std::string_view Clothes = "Clothes";
inline constexpr std::string_view LootBox = "LootBox";

// Classes of weapon.
inline constexpr std::string_view Pistol = "pistol";
// Weapon classes are lower case, unlike the item classes above. String views compare by case, so
// "SMG" would not match.
inline constexpr std::string_view SMG = "smg";

}  // namespace StringLibrary::ItemTypes

namespace ItemTypes = StringLibrary::ItemTypes;
