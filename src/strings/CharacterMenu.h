/*
 * Supplies the character menu with message keys for its switches, preferences and leaderboards,
 * and with the statistic names behind those leaderboards. Choices are arrays, so the position of
 * an entry is its meaning and reordering one changes what a stored or computed index selects.
 */
#pragma once

#include <array>
#include <string_view>

#include "strings/MessageKey.h"

// The texts of the character menu.
namespace StringLibrary::CharacterMenu {

// Switches.
inline constexpr MessageKey ON = "on";
inline constexpr MessageKey OFF = "off";

// Attack and defence preferences.
inline constexpr auto AttackWeapon = std::to_array<MessageKey>({"primary", "secondary"});
// Index 0 is "no" and 1 is "yes", the order that a bool converts to.
inline constexpr auto AttackMelee = std::to_array<MessageKey>({"no", "yes"});
inline constexpr auto AttackInfo =
    std::to_array<MessageKey>({"attack_weapon_info", "attack_melee_info", "attack_health_info"});
inline constexpr auto DefenseWeapon = std::to_array<MessageKey>({"primary", "secondary"});
inline constexpr auto DefenseMelee = std::to_array<MessageKey>({"no", "yes"});
inline constexpr auto DefenseVehicle = std::to_array<MessageKey>({"no", "yes"});
// Four entries against three for attack: the vehicle line comes last, so the first three positions
// match.
inline constexpr auto DefenseInfo = std::to_array<MessageKey>(
    {"defense_weapon_info", "defense_melee_info", "defense_health_info", "defense_vehicle_info"});

// Leaderboards.
inline constexpr auto RankTime = std::to_array<MessageKey>({"all_time", "monthly", "weekly"});
// The category picks a block of three statistics. Category 2, speed_points, with period 2, weekly,
// gives 2 + 3 * 2 = 8, which is "SpeedPoints_Weekly". A new category needs three more names.
inline constexpr auto RankCategory =
    std::to_array<MessageKey>({"shooting_range", "speed_record", "speed_points", "kd_score"});
// Indexed by period + 3 * category.
inline constexpr auto StatisticNames =
    std::to_array<std::string_view>({"ShootingRange", "ShootingRange_Monthly", "ShootingRange_Weekly", "SpeedRecord",
                                     "SpeedRecord_Monthly", "SpeedRecord_Weekly", "SpeedPoints", "SpeedPoints_Monthly",
                                     "SpeedPoints_Weekly", "KDScore", "KDScore_Monthly", "KDScore_Weekly"});
inline constexpr std::string_view LowRank = "+9,999";

}  // namespace StringLibrary::CharacterMenu

namespace CharacterMenuKeys = StringLibrary::CharacterMenu;
