/*
 * Gives the names under which icons and sets of icons are looked up, as views of string literals
 * that stay valid for the whole run. Two spellings live side by side: some values repeat the
 * constant's name, the others are lower case with hyphens. The value is what counts in a lookup,
 * so one can't be derived from the other by a single rule.
 */
#pragma once

#include <string_view>

// Icons and sets of icons.
namespace StringLibrary::Icons {

inline constexpr std::string_view ClothesIcons = "ClothesIcons";
inline constexpr std::string_view GearIcons = "GearIcons";
inline constexpr std::string_view WeaponIcons = "WeaponIcons";
inline constexpr std::string_view CarIcons = "CarIcons";
inline constexpr std::string_view MotorcycleIcons = "MotorcycleIcons";
// From here on the values are hyphenated, as in "card-selection-crime", and no longer match the
// constants' names.
inline constexpr std::string_view CrimeCardIcon = "card-selection-crime";
inline constexpr std::string_view VehicleCardIcon = "card-selection-vehicle";
inline constexpr std::string_view CashRewardCardIcon = "card-cash-reward";
inline constexpr std::string_view GoldRewardCardIcon = "card-gold-reward";
inline constexpr std::string_view XPRewardCardIcon = "card-xp-reward";
inline constexpr std::string_view ConditionIcons = "condition-icons";
inline constexpr std::string_view TransportIcons = "transport-icons";
inline constexpr std::string_view GangManageIcons = "gang-manage-icons";
inline constexpr std::string_view BusinessIcons = "business-icons";
inline constexpr std::string_view ContainerIcons = "container-icons";
inline constexpr std::string_view ContolsIcon = "controls-icon";
inline constexpr std::string_view TouchIcon = "touch-icon";
inline constexpr std::string_view HitmanJobSniperIcons = "hitman-job-sniper-icons";
inline constexpr std::string_view HitmanJobRaidIcons = "hitman-job-raid-icons";
inline constexpr std::string_view ScratchcardsPrizeIcons = "scratchcards-prize-icons";

}  // namespace StringLibrary::Icons

namespace Icons = StringLibrary::Icons;
