/*
 * Names the fields of an item's custom data, in two groups: what belongs to one owned item and
 * what its catalog entry describes. An owned item's current values can be read beside the
 * catalog's figures, as with CurrentAmmo and MaxAmmo. Field names are matched exactly, so the
 * texts must stay as the stored data spells them.
 */
#pragma once

#include <string_view>

// Keys in the custom data of items.
namespace StringLibrary::ItemKeys {

// Of an owned item.
inline constexpr std::string_view Nickname = "Nickname";
inline constexpr std::string_view CurrentAmmo = "CurrentAmmo";
// The owned item's own figure, kept apart from the catalog's Armor below.
inline constexpr std::string_view CurrentArmor = "CurrentArmor";
inline constexpr std::string_view Impound = "Impound";
inline constexpr std::string_view UnimpoundFee = "UnimpoundFee";
inline constexpr std::string_view Condition = "Condition";
inline constexpr std::string_view SpeedPoints = "SpeedPoints";
inline constexpr std::string_view Color = "Color";

// Of a catalog item.
inline constexpr std::string_view Price = "Price";
inline constexpr std::string_view ColorChangeable = "ColorChangeable";
// JsonKeys has a constant with the same text for server replies. The two are independent, so
// changing one leaves the other as it was.
inline constexpr std::string_view Type = "Type";
inline constexpr std::string_view Placement = "Placement";
inline constexpr std::string_view Armor = "Armor";
inline constexpr std::string_view Unlock = "Unlock";
inline constexpr std::string_view AmmoPrice = "AmmoPrice";
inline constexpr std::string_view Damage = "Damage";
inline constexpr std::string_view RateofFire = "RateofFire";
inline constexpr std::string_view Magazine = "Magazine";
inline constexpr std::string_view MaxAmmo = "MaxAmmo";
inline constexpr std::string_view Upgrades = "Upgrades";
inline constexpr std::string_view Slot = "Slot";
inline constexpr std::string_view DualWield = "DualWield";
inline constexpr std::string_view Performance = "Performance";
inline constexpr std::string_view Seats = "Seats";
inline constexpr std::string_view Buyable = "Buyable";
inline constexpr std::string_view Feature = "Feature";
inline constexpr std::string_view RaceTier = "RaceTier";
inline constexpr std::string_view NumofGears = "NumofGears";
inline constexpr std::string_view Weight = "Weight";
inline constexpr std::string_view MoneyReward = "MoneyReward";
// Money and coins rewards are separate fields. CoinsOnly below shares the first word but is not a
// reward.
inline constexpr std::string_view CoinsReward = "CoinsReward";
inline constexpr std::string_view CoinsOnly = "CoinsOnly";
inline constexpr std::string_view PerfCustomization = "PerfCustomization";
inline constexpr std::string_view Level = "Level";

}  // namespace StringLibrary::ItemKeys

namespace ItemKeys = StringLibrary::ItemKeys;
