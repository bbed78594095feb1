/*
 * Gives sound effects and music their names as compile-time constants, so a misspelt constant
 * stops the build while a misspelt literal would not. An effect with one recording is a plain
 * string_view; effects with several are std::array lists whose length comes from the initializer,
 * so a caller can pick an index below size(). The music pools for drives and hitman jobs repeat
 * titles from AllMusicNames, whose positions are stored in preferences. Those titles are tied
 * together by spelling alone, so a renamed track has to change in each list that holds it. The
 * views refer to string literals, which live as long as the program.
 */
#pragma once

#include <array>
#include <string_view>

#include "strings/MessageKey.h"

// Sound effects and music.
namespace StringLibrary::Sounds {

// Screens and shops.
inline constexpr std::string_view BrowseLeft = "BrowseLeftSFX";
inline constexpr std::string_view BrowseRight = "BrowseRightSFX";
inline constexpr std::string_view ChangeCategory = "ChangeCategorySFX";
inline constexpr std::string_view Select = "SelectSFX";
inline constexpr std::string_view Takeoff = "TakeoffSFX";
inline constexpr std::string_view Wear = "WearSFX";
inline constexpr std::string_view Sell = "SellSFX";
inline constexpr std::string_view Buy = "BuySFX";
inline constexpr std::string_view Equip = "EquipSFX";
inline constexpr std::string_view Unequip = "UnequipSFX";
inline constexpr std::string_view Upgrade = "UpgradeSFX";
inline constexpr std::string_view ComputerScreen = "ComputerScreenSFX";
inline constexpr std::string_view Keyboard = "KeyboardSFX";
inline constexpr std::string_view KeyboardEnter = "KeyboardEnterSFX";
inline constexpr std::string_view MouseClick = "MouseClickSFX";
inline constexpr std::string_view NewMessage = "NewMessageSFX";
inline constexpr std::string_view Unimpound = "UnimpoundSFX";
inline constexpr std::string_view Abandon = "AbandonSFX";
inline constexpr std::string_view LowerLevel = "LowerLevelSFX";
inline constexpr std::string_view Repair = "RepairSFX";
inline constexpr std::string_view SendReport = "SendReportSFX";
inline constexpr std::string_view BankOperation = "BankOperationSFX";
inline constexpr std::string_view Healing = "HealingSFX";
inline constexpr std::string_view StatsOpen = "StatsOpenSFX";
inline constexpr std::string_view StatsClose = "StatsCloseSFX";
// Up and down are separate names from BrowseLeft and BrowseRight above, so a vertical list needs
// its own pair.
inline constexpr std::string_view BrowseUp = "BrowseUpSFX";
inline constexpr std::string_view BrowseDown = "BrowseDownSFX";
inline constexpr std::string_view CharacterMenuSelect = "CharacterMenuSelectSFX";
// One name covers both opening and closing here, whereas the stats screen above has a separate
// name for each. Code that handles both screens alike has to allow for that difference.
inline constexpr std::string_view CharacterMenuOpenClose = "CharacterMenuOpenCloseSFX";
inline constexpr std::string_view CharacterMenuButton = "CharacterMenuButtonSFX";
// On and Off are very short names to bring into another scope. Written as Sounds::On they stay
// clear of macros' and other headers' usual words for a switch.
inline constexpr std::string_view On = "OnSFX";
inline constexpr std::string_view Off = "OffSFX";
inline constexpr std::string_view Info = "InfoSFX";
inline constexpr std::string_view Notification = "NotificationSFX";
inline constexpr std::string_view CreateGang = "CreateGangSFX";
inline constexpr std::string_view Tap = "TapSFX";
inline constexpr std::string_view UpgradeHQ = "UpgradeHQSFX";
inline constexpr std::string_view MapCircle = "MapCircleSFX";
inline constexpr std::string_view Marriage = "MarriageSFX";
inline constexpr std::string_view RepairGear = "RepairGearSFX";
inline constexpr std::string_view TakeShare = "TakeShareSFX";
inline constexpr std::string_view CoinBag = "CoinBagSFX";
inline constexpr std::string_view CoinStack = "CoinStackSFX";
inline constexpr std::string_view ShakeAndWin = "ShakeAndWinSFX";
inline constexpr std::string_view Fireworks = "FireworksSFX";

// Shooting and robbing.
inline constexpr std::string_view TargetUp = "TargetUpSFX";
inline constexpr std::string_view ShootingRangeStart = "ShootingRangeStartSFX";
inline constexpr std::string_view ShootingRangeEnd = "ShootingRangeEndSFX";
inline constexpr std::string_view Punch = "PunchSFX";
inline constexpr std::string_view BodyFall = "BodyFallSFX";
inline constexpr std::string_view CashRegisterHit = "CashRegisterHitSFX";

// Driving and deliveries.
inline constexpr std::string_view MotorcycleTheft = "MotorcycleTheftSFX";
inline constexpr std::string_view SpeedBreakerOn = "SpeedBreakerOnSFX";
inline constexpr std::string_view SpeedBreakerOff = "SpeedBreakerOffSFX";
// The siren variants are two separate constants, not an array, so a caller that alternates between
// them has to name both. The number stands before the suffix, as in PoliceSiren1SFX.
inline constexpr std::string_view PoliceSiren1 = "PoliceSiren1SFX";
inline constexpr std::string_view PoliceSiren2 = "PoliceSiren2SFX";
inline constexpr std::string_view SpikeStrip = "SpikeStripSFX";
// Crashes come in three sizes with an uneven number of variants: two small, two medium and one
// big. A choice between variant 1 and 2 therefore works for the first two sizes, but CrashBig has
// no number and needs its own case.
inline constexpr std::string_view CrashSmall1 = "CrashSmall1SFX";
inline constexpr std::string_view CrashSmall2 = "CrashSmall2SFX";
inline constexpr std::string_view CrashMedium1 = "CrashMedium1SFX";
inline constexpr std::string_view CrashMedium2 = "CrashMedium2SFX";
inline constexpr std::string_view CrashBig = "CrashBigSFX";
// The same identifier exists in three namespaces with three values: ArmsTraffickingSFX here,
// ArmsTraffickingUI for the screen and plain ArmsTrafficking for the stored data. All are
// string_view, so the compiler accepts one in place of another and the namespace is what keeps
// them apart. Smuggling below follows the same pattern.
inline constexpr std::string_view ArmsTrafficking = "ArmsTraffickingSFX";
inline constexpr std::string_view Smuggling = "SmugglingSFX";

// Hitman jobs.
inline constexpr std::string_view HitmanJobSniper = "HitmanJobSniperSFX";
inline constexpr std::string_view Scope = "ScopeSFX";
inline constexpr std::string_view ScopeZoom = "ScopeZoomSFX";
inline constexpr std::string_view HitmanJobFire = "HitmanJobFireSFX";
// The raid effect exists as a male and a female name with no neutral one, so the caller has to
// settle which applies before it can name the sound.
inline constexpr std::string_view HitmanJobRaidMale = "HitmanJobRaidMaleSFX";
inline constexpr std::string_view HitmanJobRaidFemale = "HitmanJobRaidFemaleSFX";
inline constexpr std::string_view CoverIn = "CoverInSFX";
inline constexpr std::string_view CoverOut = "CoverOutSFX";
inline constexpr std::string_view DryFire = "DryFireSFX";
inline constexpr std::string_view DualWieldReload = "DualWieldReloadSFX";

// Travel, attacks and arrests.
inline constexpr std::string_view OpenMap = "OpenMapSFX";
inline constexpr std::string_view CarDoor = "CarDoorSFX";
inline constexpr std::string_view Kickstand = "KickstandSFX";
inline constexpr std::string_view BeingAttacked = "BeingAttackedSFX";
inline constexpr std::string_view Attack = "AttackSFX";
inline constexpr std::string_view Brawl = "BrawlSFX";
// From here on the voiced effects come in male and female pairs that differ in the first word,
// such as MaleLoot and FemaleLoot. A new effect of this kind needs both names, or one of the two
// cases has nothing to refer to.
inline constexpr std::string_view MaleNoVehicle = "MaleNoVehicleSFX";
inline constexpr std::string_view FemaleNoVehicle = "FemaleNoVehicleSFX";
inline constexpr std::string_view MaleRunAway = "MaleRunAwaySFX";
inline constexpr std::string_view FemaleRunAway = "FemaleRunAwaySFX";
inline constexpr std::string_view MaleEscapeJail = "MaleEscapeJailSFX";
inline constexpr std::string_view FemaleEscapeJail = "FemaleEscapeJailSFX";
inline constexpr std::string_view MaleLoot = "MaleLootSFX";
inline constexpr std::string_view FemaleLoot = "FemaleLootSFX";
inline constexpr std::string_view BustedScene1 = "BustedScene1SFX";
// The second scene is split by male and female at the end of the name, while BustedScene1 above is
// shared by both. The word order also differs from the pairs above, so MaleBustedScene2 does not
// exist.
inline constexpr std::string_view BustedScene2Male = "BustedScene2MaleSFX";
inline constexpr std::string_view BustedScene2Female = "BustedScene2FemaleSFX";

// The casino.
inline constexpr std::string_view SlotMachineButton = "SlotMachineButtonSFX";
inline constexpr std::string_view SlotMachineStart = "SlotMachineStartSFX";
inline constexpr std::string_view SlotMachineSpinReel = "SlotMachineSpinReelSFX";
inline constexpr std::string_view SlotMachineStop = "SlotMachineStopSFX";
inline constexpr std::string_view SlotMachineLose = "SlotMachineLoseSFX";
inline constexpr std::string_view SlotMachineWin = "SlotMachineWinSFX";
inline constexpr std::string_view RouletteStart = "RouletteStartSFX";
inline constexpr std::string_view RouletteSpin = "RouletteSpinSFX";
inline constexpr std::string_view RouletteStop = "RouletteStopSFX";
inline constexpr std::string_view RouletteChip = "RouletteChipSFX";
inline constexpr std::string_view RouletteBet = "RouletteBetSFX";
inline constexpr std::string_view RouletteRemoveBet = "RouletteRemoveBetSFX";
inline constexpr std::string_view WheelSpin = "WheelSpinSFX";

// Result cards and the heist.
inline constexpr std::string_view CardSelectionOpen = "CardSelectionOpenSFX";
inline constexpr std::string_view CardSelectionSelect = "CardSelectionSelectSFX";
inline constexpr std::string_view HeistStartCar = "HeistStartCarSFX";
// The start of a heist has one name for a car and one for a motorcycle, so the choice depends on
// the kind of vehicle.
inline constexpr std::string_view HeistStartMotorcycle = "HeistStartMotorcycleSFX";
inline constexpr std::string_view HeistJoin = "HeistJoinSFX";

// Effects with variants.
inline constexpr auto BoxDrag = std::to_array<std::string_view>({"BoxDragSFX1", "BoxDragSFX2"});
// In the order of Gameplay::ShootingRangeWeapons.
inline constexpr auto ShootingRangeWeapons =
    std::to_array<std::string_view>({"TPistolSFX", "RegarR9SFX", "B92ffsSFX", "CrossPistolSFX", "LagerPistolSFX"});
// Valid indices run from 0 to 4 while the names count from 1, so BulletHit[0] is BulletHitSFX1 and
// BulletHit[4] is BulletHitSFX5. Take the bound from size(), because std::array does not have to
// check an index given to its subscript operator.
inline constexpr auto BulletHit = std::to_array<std::string_view>(
    {"BulletHitSFX1", "BulletHitSFX2", "BulletHitSFX3", "BulletHitSFX4", "BulletHitSFX5"});
inline constexpr auto BulletMiss = std::to_array<std::string_view>(
    {"BulletMissSFX1", "BulletMissSFX2", "BulletMissSFX3", "BulletMissSFX4", "BulletMissSFX5"});
// The number stands before the suffix here but after it in BulletHit: index 2 gives
// BulletHitFlesh3SFX, not BulletHitFleshSFX3. Take names from these lists instead of building them
// from a pattern.
inline constexpr auto BulletHitFlesh =
    std::to_array<std::string_view>({"BulletHitFlesh1SFX", "BulletHitFlesh2SFX", "BulletHitFlesh3SFX"});
inline constexpr auto BulletHitWood =
    std::to_array<std::string_view>({"BulletHitWood1SFX", "BulletHitWood2SFX", "BulletHitWood3SFX"});
inline constexpr auto ShellDrop = std::to_array<std::string_view>({"ShellDropSFX1", "ShellDropSFX2", "ShellDropSFX3"});
// This list has two entries and ShellDrop has three, so index 2 is valid there and past the end
// here. Each list needs an index drawn from its own size.
inline constexpr auto ShotgunShellDrop =
    std::to_array<std::string_view>({"ShotgunShellDrop1SFX", "ShotgunShellDrop2SFX"});
inline constexpr auto BulletWhiz = std::to_array<std::string_view>({"BulletWhiz1SFX", "BulletWhiz2SFX"});
inline constexpr auto ArmorHit =
    std::to_array<std::string_view>({"ArmorHit1SFX", "ArmorHit2SFX", "ArmorHit3SFX", "ArmorHit4SFX"});
inline constexpr auto TakeMoney =
    std::to_array<std::string_view>({"TakeMoneySFX1", "TakeMoneySFX2", "TakeMoneySFX3", "TakeMoneySFX4"});
inline constexpr auto BreakGlass = std::to_array<std::string_view>({"BreakGlassSFX1", "BreakGlassSFX2"});
inline constexpr auto TakeJewelry =
    std::to_array<std::string_view>({"TakeJewelrySFX1", "TakeJewelrySFX2", "TakeJewelrySFX3", "TakeJewelrySFX4"});
inline constexpr auto CarTheft = std::to_array<std::string_view>({"CarTheft1SFX", "CarTheft2SFX"});
// Footsteps carry no SFX suffix, so code that adds or expects one would miss them. The constant is
// plural, while each value names a single step.
inline constexpr auto MaleFootsteps = std::to_array<std::string_view>(
    {"MaleFootstep1", "MaleFootstep2", "MaleFootstep3", "MaleFootstep4", "MaleFootstep5", "MaleFootstep6"});
// Has the same six steps in the same order as MaleFootsteps, so one index suits both lists: index
// 3 gives MaleFootstep4 or FemaleFootstep4. Keep the two lengths equal if a caller shares an index
// between them.
inline constexpr auto FemaleFootsteps = std::to_array<std::string_view>(
    {"FemaleFootstep1", "FemaleFootstep2", "FemaleFootstep3", "FemaleFootstep4", "FemaleFootstep5", "FemaleFootstep6"});
inline constexpr auto LevelUp =
    std::to_array<std::string_view>({"LevelUp1SFX", "LevelUp2SFX", "LevelUp3SFX", "LevelUp4SFX", "LevelUp5SFX"});
// A list of one, so a pick by size() can yield index 0 and nothing else. Being an array, it can be
// handled by the same code as the longer lists.
inline constexpr auto CollectableSounds = std::to_array<std::string_view>({"HiddenPackageSFX"});

// Music that is picked at random.
inline constexpr auto PursuitThemes = std::to_array<std::string_view>({"Hot Pursuit 1", "Hot Pursuit 2"});
// Each title is also in AllMusicNames, but at another position: Joyride is index 3 here and 15
// there, and Pedal To The Metal is 4 here and 14 there. Pass the title between the lists, not the
// index.
inline constexpr auto DriveRandomMusics = std::to_array<std::string_view>(
    {"Club", "Cominin' Hot", "Hard Rock", "Joyride", "Pedal To The Metal", "Road Trip"});
// The same three titles stand in AllMusicNames at indices 26 to 28, in the same order.
inline constexpr auto HitmanJobSniperRandom = std::to_array<std::string_view>({"Before The Storm", "Ninja", "Hunter"});
// These titles are the last three of AllMusicNames, at indices 29 to 31, so entry 0 here matches
// entry 29 there.
inline constexpr auto HitmanJobRaidRandom =
    std::to_array<std::string_view>({"Housekeeping", "Hit It Hard", "Storming"});

// The jukebox's labels.
inline constexpr MessageKey Mute = "mute";
// Declared as MessageKey, like the pages of the tutorial, because this is a label to show and not
// the name of a sound.
inline constexpr MessageKey Unmute = "unmute";

// Music with one use.
inline constexpr std::string_view CharacterMenuBackground = "CharacterMenuBackgroundMusic";
inline constexpr std::string_view StealGameplayBackground = "StealGameplayBackgroundMusic";
inline constexpr std::string_view ContainerBackground = "ContainerBackgroundMusic";
inline constexpr std::string_view Opening = "OpeningMusic";
// A bare title without the Music ending of the constants above. Like the two PursuitThemes, it is
// absent from AllMusicNames and so has no jukebox index that a preference could store.
inline constexpr std::string_view CooldownTheme = "Cooldown";

// The jukebox. Preferences store an index into this list, so the order must stay. Entry 0 stands for any track.
inline constexpr auto AllMusicNames = std::to_array<std::string_view>({"random",
                                                                       "Zorudiroz Ivuzuvo",
                                                                       "Home Sweet Home",
                                                                       "Deep Web",
                                                                       "Browsing",
                                                                       "Slow & Low",
                                                                       "Betrayed",
                                                                       "Armed To The Teeth",
                                                                       "We Are Safe For Now",
                                                                       "We Are NOT Safe Anymore",
                                                                       "Lounge",
                                                                       "Club",
                                                                       "Cominin' Hot",
                                                                       "Hard Rock",
                                                                       "Pedal To The Metal",
                                                                       "Joyride",
                                                                       "High Class",
                                                                       "Payback",
                                                                       "Surrounded",
                                                                       "Gotta Hit All",
                                                                       "Urban",
                                                                       "Rubber",
                                                                       "Countryside",
                                                                       "Convoy",
                                                                       "Rock N' Roll",
                                                                       "Road Trip",
                                                                       "Before The Storm",
                                                                       "Ninja",
                                                                       "Hunter",
                                                                       "Housekeeping",
                                                                       "Hit It Hard",
                                                                       "Storming"});

}  // namespace StringLibrary::Sounds

namespace Sounds = StringLibrary::Sounds;
