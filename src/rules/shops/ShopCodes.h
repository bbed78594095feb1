#pragma once

// What the functions of the shops, the armory and the garage answer when they have done what was asked.
namespace rules {

inline constexpr int AMMO_BOUGHT = 6;

inline constexpr int LOOKS_SAVED = 4;
inline constexpr int CLOTHES_SAVED = 10;
inline constexpr int GEAR_SAVED = 11;
inline constexpr int GEAR_SOLD = 8;
inline constexpr int GEAR_REPAIRED = 0;
inline constexpr int WEAPONS_SAVED = 7;
inline constexpr int WEAPON_SOLD = 5;

inline constexpr int VEHICLE_SAVED = 5;
inline constexpr int VEHICLE_SOLD = 5;
inline constexpr int VEHICLE_REPAIRED = 6;
inline constexpr int VEHICLE_RELEASED = 5;
inline constexpr int VEHICLE_ABANDONED = 5;
inline constexpr int CONDITION_LOWERED = 5;

}  // namespace rules
