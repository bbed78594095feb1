#pragma once

#include <array>

#include "strings/MessageKey.h"

// What an empty slot says. Lists go by clothes placement, gear slot, weapon slot or vehicle type.
namespace StringLibrary::Inventory {

inline constexpr auto NoClothes =
    std::to_array<MessageKey>({"no_eyewear", "no_top", "no_bottom", "no_dress", "no_special"});
inline constexpr auto NoGear = std::to_array<MessageKey>(
    {"no_face_armor", "no_vest", "no_arm_protector", "no_forearm_protector", "no_thigh_protector", "no_leg_protector"});
inline constexpr auto NoWeapon = std::to_array<MessageKey>({"no_primary", "no_secondary", "no_melee"});
inline constexpr auto NoVehicle = std::to_array<MessageKey>({"no_car", "no_motorcycle"});
inline constexpr MessageKey NoResult = "no_result";
inline constexpr auto NoClothesBuy =
    std::to_array<MessageKey>({"no_eyewear_buy", "no_top_buy", "no_bottom_buy", "no_dress_buy", "no_special_buy"});

}  // namespace StringLibrary::Inventory

namespace InventoryKeys = StringLibrary::Inventory;
