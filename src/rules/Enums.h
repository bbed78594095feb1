/*
 * Defines enumerations whose values follow from their position, counted from 0 and held in one
 * byte. Inserting, removing or reordering an entry shifts those after it and changes what stored
 * numbers mean, so a new entry belongs at the end.
 */
#pragma once

#include <cstdint>

// The numbers of these enumerations are stored and sent.
namespace rules {

enum class EGender : std::uint8_t { NonDefined, Male, Female };
enum class ESkillType : std::uint8_t { ShootingSkill, DrivingSkill, JailbreakSkill };
enum class EDifficulty : std::uint8_t { Easy, Medium, Hard, Insane };
enum class EMessageType : std::uint8_t { NoMessage, HitmanJob, PlayerLocation };
enum class EVIVUVState : std::uint8_t { None, Deal };
enum class EShareInfoType : std::uint8_t { Private, Partner, Gang };
enum class ERewardType : std::uint8_t { XP, Cash, Coins };

// Motorcycle is 2 here but 1 in EVehicleType, so a number must not be carried from one to the
// other.
enum class EDailyJobType : std::uint8_t {
    Money,
    Car,
    Motorcycle,
    ShootingRange,
    SpeedRecord,
    HitmanJob,
    StreetRace,
    SpeedPoints
};

enum class EVehicleType : std::uint8_t { Car, Motorcycle };
enum class EGearPlacement : std::uint8_t { Head, Body, Arm, Forearm, Thigh, Leg };
enum class EClothesType : std::uint8_t { None, Male, Female };
enum class EClothesPlacement : std::uint8_t { None, Eyewear, Top, Bottom, Dress, Special };

}  // namespace rules
