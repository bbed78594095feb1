/*
 * Holds two views of a player, both built on a shared record of looks. The partner's view adds
 * money, skills and weapons; the profile view adds name, ban, gender and level instead. Optional
 * fields tell "nothing there" apart from an empty text.
 */
#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>
#include <optional>
#include <string>

#include "rules/Enums.h"

// What one player may see of another.
namespace rules {

// How a player looks. Clothes are catalog item ids, colours 0xRRGGBB.
struct Appearance_Json {
    // The face and hair are the same three fields as in `Customizations_Json`, and are not
    // optional as the clothes are.
    std::string EyesLips;
    std::string Hair;
    int HairColor = 0;
    // Empty when nothing is worn, so test this before using the colour beside it. That colour
    // defaults to 0, which is black, whereas an owned `ClothesInstance` starts out white.
    std::optional<std::string> Eyewear;
    int EyewearColor = 0;
    std::optional<std::string> TopClothes;
    int TopClothesColor = 0;
    std::optional<std::string> BottomClothes;
    int BottomClothesColor = 0;
    std::optional<std::string> Dress;
    int DressColor = 0;
    // `CurrentClothes_Json::TakeOffCovered` decides which clothes exclude each other; this record
    // does not repeat that rule.
    std::optional<std::string> SpecialClothes;
    int SpecialClothesColor = 0;
};
BOOST_DESCRIBE_STRUCT(Appearance_Json, (),
                      (EyesLips, Hair, HairColor, Eyewear, EyewearColor, TopClothes, TopClothesColor, BottomClothes,
                       BottomClothesColor, Dress, DressColor, SpecialClothes, SpecialClothesColor))

struct PartnerInfo_Json : Appearance_Json {
    std::optional<std::string> Badge;
    int Experience = 0;
    std::int64_t SpeedPoints = 0;
    std::int64_t Cash = 0;
    std::int64_t Bank = 0;
    std::int64_t DepositLimit = 0;
    std::int64_t Garage = 0;
    std::int64_t Armory = 0;
    int Health = 0;
    int Armor = 0;
    float ShootingSkill = 0;
    float DrivingSkill = 0;
    float JailbreakSkill = 0;
    std::optional<std::string> Vehicle;
    std::optional<std::string> Primary;
    std::optional<std::string> Secondary;
    std::optional<std::string> Melee;
    std::optional<std::string> Gang;
    int ShootingRange = 0;
    int SpeedRecord = 0;
    int KDScore = 0;
};
// The base is named in the second argument so that the looks can be reached through this
// description as inherited members.
BOOST_DESCRIBE_STRUCT(PartnerInfo_Json, (Appearance_Json),
                      (Badge, Experience, SpeedPoints, Cash, Bank, DepositLimit, Garage, Armory, Health, Armor,
                       ShootingSkill, DrivingSkill, JailbreakSkill, Vehicle, Primary, Secondary, Melee, Gang,
                       ShootingRange, SpeedRecord, KDScore))

struct ProfileInfo_Json : Appearance_Json {
    std::string Name;
    std::optional<std::string> Badge;
    bool bBanned = false;
    EGender Gender{};
    // A level here, but raw `Experience` in the partner's view.
    int Level = 0;
    std::int64_t SpeedPoints = 0;
    std::optional<std::string> Gang;
    std::optional<std::string> Partner;
    // These last three fields stand in both views, not in the base, so a change of type has to be
    // made twice.
    int ShootingRange = 0;
    int SpeedRecord = 0;
    int KDScore = 0;
};
BOOST_DESCRIBE_STRUCT(ProfileInfo_Json, (Appearance_Json),
                      (Name, Badge, bBanned, Gender, Level, SpeedPoints, Gang, Partner, ShootingRange, SpeedRecord,
                       KDScore))

}  // namespace rules
