/*
 * Gives each argument name one shared spelling, so code that builds a call and code that reads one
 * can agree without retyping literals. The constants are constexpr views of string literals: they
 * own no memory, need no start-up code and stay valid for the whole run. Because they are inline,
 * many source files can include them without clashing at link time. JSON names are case-sensitive,
 * so the value is the part that matters to the receiver; renaming only the C++ identifier changes
 * nothing on the wire.
 */
#pragma once

#include <string_view>

// Keys of the argument objects that server functions are called with.
namespace StringLibrary::JsonParameterKeys {

// UpdateClothes.
inline constexpr std::string_view Eyewear = "Eyewear";
// A colour's key is the item's key followed by Color, here Eyewear and EyewearColor. The five
// clothing slots and the six gear slots keep to this.
inline constexpr std::string_view EyewearColor = "EyewearColor";
inline constexpr std::string_view TopClothes = "TopClothes";
inline constexpr std::string_view TopClothesColor = "TopClothesColor";
inline constexpr std::string_view BottomClothes = "BottomClothes";
inline constexpr std::string_view BottomClothesColor = "BottomClothesColor";
inline constexpr std::string_view Dress = "Dress";
inline constexpr std::string_view DressColor = "DressColor";
inline constexpr std::string_view SpecialClothes = "SpecialClothes";
inline constexpr std::string_view SpecialClothesColor = "SpecialClothesColor";

// UpdateGear. A heist sends the same keys without the colours.
inline constexpr std::string_view FaceArmor = "FaceArmor";
inline constexpr std::string_view FaceArmorColor = "FaceArmorColor";
inline constexpr std::string_view Vest = "Vest";
inline constexpr std::string_view VestColor = "VestColor";
inline constexpr std::string_view ArmProtector = "ArmProtector";
inline constexpr std::string_view ArmProtectorColor = "ArmProtectorColor";
inline constexpr std::string_view ForearmProtector = "ForearmProtector";
inline constexpr std::string_view ForearmProtectorColor = "ForearmProtectorColor";
inline constexpr std::string_view ThighProtector = "ThighProtector";
inline constexpr std::string_view ThighProtectorColor = "ThighProtectorColor";
inline constexpr std::string_view LegProtector = "LegProtector";
inline constexpr std::string_view LegProtectorColor = "LegProtectorColor";

// UpdateWeapons and UpdateVehicle.
inline constexpr std::string_view Primary = "Primary";
// The same pairing with another suffix: Primary goes with PrimaryNickname, and CurrentVehicle with
// CurrentVehicleNickname.
inline constexpr std::string_view PrimaryNickname = "PrimaryNickname";
inline constexpr std::string_view Secondary = "Secondary";
inline constexpr std::string_view SecondaryNickname = "SecondaryNickname";
inline constexpr std::string_view Melee = "Melee";
inline constexpr std::string_view MeleeNickname = "MeleeNickname";
inline constexpr std::string_view CurrentVehicle = "CurrentVehicle";
inline constexpr std::string_view CurrentVehicleNickname = "CurrentVehicleNickname";

// UpdatePreferences.
inline constexpr std::string_view AttackWeapon = "AttackWeapon";
inline constexpr std::string_view AttackMelee = "AttackMelee";
inline constexpr std::string_view AttackHealth = "AttackHealth";
inline constexpr std::string_view DefenseWeapon = "DefenseWeapon";
inline constexpr std::string_view DefenseMelee = "DefenseMelee";
inline constexpr std::string_view DefenseHealth = "DefenseHealth";
// Vehicle and tactic exist for defence only, so the attack and defence keys cannot be walked as
// matching pairs: three against five.
inline constexpr std::string_view DefenseVehicle = "DefenseVehicle";
inline constexpr std::string_view DefenseTactic = "DefenseTactic";

// Lists of changes.
inline constexpr std::string_view Applications = "Applications";
inline constexpr std::string_view Shares = "Shares";
inline constexpr std::string_view Members = "Members";
inline constexpr std::string_view List = "List";
inline constexpr std::string_view Proposals = "Proposals";

// Amounts of goods.
inline constexpr std::string_view WeaponBox = "WeaponBox";
inline constexpr std::string_view AmmoBox = "AmmoBox";
inline constexpr std::string_view ExplosiveBox = "ExplosiveBox";
inline constexpr std::string_view Heroin = "Heroin";
inline constexpr std::string_view Coke = "Coke";
inline constexpr std::string_view Marijuana = "Marijuana";
inline constexpr std::string_view Meth = "Meth";

// Heist.
inline constexpr std::string_view Weapon = "Weapon";
inline constexpr std::string_view Time = "Time";
// Not interchangeable with TextKeys::Driver, whose value is the lower-case driver. Both are string
// views, so a mix-up compiles and shows only as a field that is not found.
inline constexpr std::string_view Driver = "Driver";

}  // namespace StringLibrary::JsonParameterKeys

namespace JsonParameterKeys = StringLibrary::JsonParameterKeys;
