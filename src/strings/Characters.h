/*
 * Names the character templates, the animation parameters and the sockets on the rig, so that code
 * can look them up by text. The identifiers carry prefixes such as Socket_ and Animation_ that are
 * not part of the text. A changed text must match the name in the asset it refers to, which the
 * compiler cannot check.
 */
#pragma once

#include <string_view>

// The figures and the names inside them.
namespace StringLibrary::Characters {

// Templates.
inline constexpr std::string_view MaleCharacter = "MaleCharacter";
inline constexpr std::string_view FemaleCharacter = "FemaleCharacter";
// The text has a hyphen where the identifier has an underscore, since a hyphen cannot stand in a
// C++ name.
inline constexpr std::string_view MaleCharacter_Side = "MaleCharacter-Side";
inline constexpr std::string_view FemaleCharacter_Side = "FemaleCharacter-Side";
// Unlike the two characters above, this one has no side template in the list.
inline constexpr std::string_view CivilianMale = "CivilianMale";

// Parameters of the animation controller.
inline constexpr std::string_view Animation_State = "State";
// The parameter is plain "Speed"; the prefix only keeps the constant apart from others.
inline constexpr std::string_view Animation_Speed = "Speed";
inline constexpr std::string_view Animation_WeaponPose = "WeaponPose";
inline constexpr std::string_view Animation_CoverPose = "CoverPose";
inline constexpr std::string_view Animation_EnemyPose = "EnemyPose";
inline constexpr std::string_view Animation_InCover = "InCover";
inline constexpr std::string_view Animation_IsDeath = "IsDeath";

// Sockets of the rig, which take looks, clothes, gear and weapons.
inline constexpr std::string_view Socket_EyesLips = "EyesLips";
inline constexpr std::string_view Socket_Eyelids = "Eyelids";
// Differs in case from the clothes tag "eyewear" in Clothes.h, so a tag cannot be used as a socket
// name unchanged. The same holds for "Dress" and "dress".
inline constexpr std::string_view Socket_Eyewear = "Eyewear";
inline constexpr std::string_view Socket_EyesExtra = "EyesExtra";
inline constexpr std::string_view Socket_Hair = "Hair";
inline constexpr std::string_view Socket_MaskHelmet = "MaskHelmet";
// The underscore moves: Socket_ClothesLeftForearm holds "Clothes_LeftForearm". Forearms and arms
// each have a clothes socket, an extra one and a protector, so these layers can be filled
// separately.
inline constexpr std::string_view Socket_ClothesLeftForearm = "Clothes_LeftForearm";
inline constexpr std::string_view Socket_ClothesLeftForearmExtra = "Clothes_LeftForearmExtra";
inline constexpr std::string_view Socket_ProtectorLeftForearm = "Protector_LeftForearm";
inline constexpr std::string_view Socket_LeftHand = "LeftHand";
inline constexpr std::string_view Socket_ClothesLeftArm = "Clothes_LeftArm";
inline constexpr std::string_view Socket_ClothesLeftArmExtra = "Clothes_LeftArmExtra";
inline constexpr std::string_view Socket_ProtectorLeftArm = "Protector_LeftArm";
// The right arm mirrors the left entry by entry, with only the side changed in the text.
inline constexpr std::string_view Socket_ClothesRightForearm = "Clothes_RightForearm";
inline constexpr std::string_view Socket_ClothesRightForearmExtra = "Clothes_RightForearmExtra";
inline constexpr std::string_view Socket_ProtectorRightForearm = "Protector_RightForearm";
inline constexpr std::string_view Socket_RightHand = "RightHand";
inline constexpr std::string_view Socket_ClothesRightArm = "Clothes_RightArm";
inline constexpr std::string_view Socket_ClothesRightArmExtra = "Clothes_RightArmExtra";
inline constexpr std::string_view Socket_ProtectorRightArm = "Protector_RightArm";
inline constexpr std::string_view Socket_ClothesBottomBody = "Clothes_BottomBody";
inline constexpr std::string_view Socket_ClothesTopBody = "Clothes_TopBody";
// The top body has two numbered extras, while the bottom body has none.
inline constexpr std::string_view Socket_ClothesTopBodyExtra1 = "Clothes_TopBodyExtra1";
inline constexpr std::string_view Socket_ClothesTopBodyExtra2 = "Clothes_TopBodyExtra2";
inline constexpr std::string_view Socket_Dress = "Dress";
inline constexpr std::string_view Socket_BulletproofVest = "BulletproofVest";
// Legs and thighs have a clothes and a protector socket but no extra, unlike the arms.
inline constexpr std::string_view Socket_ClothesLeftLeg = "Clothes_LeftLeg";
inline constexpr std::string_view Socket_ProtectorLeftLeg = "Protector_LeftLeg";
inline constexpr std::string_view Socket_ClothesLeftThigh = "Clothes_LeftThigh";
inline constexpr std::string_view Socket_ProtectorLeftThigh = "Protector_LeftThigh";
inline constexpr std::string_view Socket_ClothesRightLeg = "Clothes_RightLeg";
inline constexpr std::string_view Socket_ProtectorRightLeg = "Protector_RightLeg";
inline constexpr std::string_view Socket_ClothesRightThigh = "Clothes_RightThigh";
inline constexpr std::string_view Socket_ProtectorRightThigh = "Protector_RightThigh";

}  // namespace StringLibrary::Characters

namespace Characters = StringLibrary::Characters;
