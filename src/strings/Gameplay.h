/*
 * Names the effects, scenes, props and sprites that the mini-games use, grouped by game. Two
 * spellings occur side by side, such as "JewelryStoreGameplay" and "jewelry-store-gameplay-props",
 * and the text must keep the one its asset has. The only arrays are those of the shooting range,
 * which belong together by position.
 */
#pragma once

#include <array>
#include <string_view>

// The assets of the mini-games.
namespace StringLibrary::Gameplay {

// Effects.
inline constexpr std::string_view FloatingText = "FloatingText";
inline constexpr std::string_view SplashVFX = "SplashVFX";
inline constexpr std::string_view SplashFrontVFX = "SplashFrontVFX";
inline constexpr std::string_view MetalVFX = "MetalVFX";
inline constexpr std::string_view SoftBodyVFX = "SoftBodyVFX";

// The shooting range.
inline constexpr std::string_view ShootingRangeGameplay = "ShootingRangeGameplay";
// The hyphenated text ends in "-0", which the identifier does not show.
inline constexpr std::string_view ShootingRangeGameplayBackground = "shooting-range-gameplay-0";
// Runs in parallel with the display names below: index 1 is "regar-r9" here and "Regar R9" there.
// Both have five entries, and nothing checks that they agree, so add, remove or reorder in both.
inline constexpr auto ShootingRangeWeapons =
    std::to_array<std::string_view>({"t-pistol", "regar-r9", "b92ffs", "cross-pistol", "lager-pistol"});
inline constexpr auto ShootingRangeWeaponNames =
    std::to_array<std::string_view>({"T Pistol", "Regar R9", "B92ffs", "Cross Pistol", "Lager Pistol"});

// Robberies.
inline constexpr std::string_view CashRegisterGameplay = "CashRegisterGameplay";
inline constexpr std::string_view CashRegisterGameplayProps = "cash-register-gameplay-props";
inline constexpr std::string_view JewelryStoreGameplay = "JewelryStoreGameplay";
inline constexpr std::string_view JewelryStoreGameplayProps = "jewelry-store-gameplay-props";

// Driving.
inline constexpr std::string_view DriveGameplay = "DriveGameplay";
// All in lower case, unlike "Roadblock" below; the difference counts when names are compared.
inline constexpr std::string_view Road = "road";
inline constexpr std::string_view PoliceLight = "PoliceLight";
inline constexpr std::string_view LightsState = "LightsState";
inline constexpr std::string_view Roadblock = "Roadblock";
inline constexpr std::string_view SpikeStrip = "SpikeStrip";
// A separate name from SpikeStrip; exchanging the two would still compile.
inline constexpr std::string_view SpikeStripSprite = "SpikeStripSprite";
inline constexpr std::string_view RoadblockCones = "RoadblockCones";
// ConeSprite is singular and lacks the Roadblock prefix, so it cannot be derived from
// RoadblockCones by adding an ending.
inline constexpr std::string_view ConeSprite = "ConeSprite";
inline constexpr std::string_view CopCarDetector = "CopCarDetector";
inline constexpr std::string_view DriveIndicators = "DriveIndicators";

// Being busted.
inline constexpr std::string_view BustedScene = "BustedScene";
inline constexpr std::string_view BustedCop1Gun = "busted-cop1-gun";
// Differs from the first gun only in the digit, with no hyphen before it.
inline constexpr std::string_view BustedCop2Gun = "busted-cop2-gun";

// The sniper job.
inline constexpr std::string_view HitmanJobSniperGameplay = "HitmanJobSniperGameplay";
inline constexpr std::string_view HitmanJobSniperBackground = "hitman-job-sniper-background";
inline constexpr std::string_view HitmanJobSniperBuildingTop = "hitman-job-sniper-building-top";
inline constexpr std::string_view HitmanJobSniperBuildingBody = "hitman-job-sniper-building-body";
// The scope has a background of its own, distinct from the hitman-job-sniper-background above.
inline constexpr std::string_view HitmanJobSniperScopeBackground = "hitman-job-sniper-scope-background";
inline constexpr std::string_view HitmanJobSniperScope = "hitman-job-sniper-scope";

// The raid.
inline constexpr std::string_view HitmanJobRaidGameplay = "HitmanJobRaidGameplay";
inline constexpr std::string_view HitmanJobRaidRoom = "hitman-job-raid-room";
inline constexpr std::string_view HitmanJobRaidProps = "hitman-job-raid-props";
inline constexpr std::string_view SoundObject = "SoundObject";
inline constexpr std::string_view MuzzleFlashVFX = "MuzzleFlashVFX";
// A different text from MuzzleFlashVFX, not a shorter form of it: this one is hyphenated and in
// lower case.
inline constexpr std::string_view MuzzleFlash = "muzzle-flash";
inline constexpr std::string_view WallClock = "WallClock";
inline constexpr std::string_view HitOverlay = "HitOverlay";

}  // namespace StringLibrary::Gameplay

namespace GameplayKeys = StringLibrary::Gameplay;
