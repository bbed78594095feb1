/*
 * Lists the names under which tuning values are looked up in the title data, grouped by the part
 * of the game they adjust. Each value repeats its constant's name letter for letter, and the match
 * with the server's data has to be exact, including case. Renaming a constant affects only the
 * code, but changing its text asks for a different entry. The constants hold names only: neither
 * the type nor the format of an entry can be read from here.
 */
#pragma once

#include <string_view>

// Keys of the title data: the game's tuning, which the server hands out at login.
namespace StringLibrary::InternalData {

// Version check.
inline constexpr std::string_view VersionCheck = "VersionCheck";

// Level limits.
inline constexpr std::string_view ArmoryLimits = "ArmoryLimits";
inline constexpr std::string_view GarageLimits = "GarageLimits";
// The keys from here on end in LevelLimit, whereas ArmoryLimits and GarageLimits do not, so those
// two can't be built from a feature's name and that ending.
inline constexpr std::string_view BankAccountLevelLimit = "BankAccountLevelLimit";
inline constexpr std::string_view MurderLevelLimit = "MurderLevelLimit";
inline constexpr std::string_view MarriageLevelLimit = "MarriageLevelLimit";
inline constexpr std::string_view GangLevelLimit = "GangLevelLimit";
inline constexpr std::string_view WarehouseLevelLimit = "WarehouseLevelLimit";
inline constexpr std::string_view HeistLevelLimit = "HeistLevelLimit";

// Prices and time limits.
inline constexpr std::string_view BloodPrice = "BloodPrice";
// Cooldown and TimeLimit keys are mixed in this group, and the ending tells them apart.
inline constexpr std::string_view CarDealershipCooldown = "CarDealershipCooldown";
inline constexpr std::string_view ConvenienceStoreCooldown = "ConvenienceStoreCooldown";
inline constexpr std::string_view DepositTimeLimit = "DepositTimeLimit";
inline constexpr std::string_view GasStationCooldown = "GasStationCooldown";
inline constexpr std::string_view HitmanJobTimeLimit = "HitmanJobTimeLimit";
inline constexpr std::string_view JewelryStoreCooldown = "JewelryStoreCooldown";
inline constexpr std::string_view MotorcycleDealershipCooldown = "MotorcycleDealershipCooldown";
inline constexpr std::string_view MuseumCooldown = "MuseumCooldown";
inline constexpr std::string_view PlayerLocationTimeLimit = "PlayerLocationTimeLimit";
inline constexpr std::string_view PreferencesTimeLimit = "PreferencesTimeLimit";
inline constexpr std::string_view ShakeAndWinCooldown = "ShakeAndWinCooldown";
inline constexpr std::string_view ShootingRangeCooldown = "ShootingRangeCooldown";
inline constexpr std::string_view StreetRaceCooldown = "StreetRaceCooldown";
inline constexpr std::string_view SpinWheelCooldown = "SpinWheelCooldown";
// Only the blue container has a cooldown key, though blue, green and yellow each have a key for
// drops. A key built from any colour therefore works for drops but not for cooldowns.
inline constexpr std::string_view BlueContainerCooldown = "BlueContainerCooldown";
inline constexpr std::string_view ArmsTraffickingCooldown = "ArmsTraffickingCooldown";
inline constexpr std::string_view BountyListCooldown = "BountyListCooldown";
inline constexpr std::string_view SmugglingCooldown = "SmugglingCooldown";
inline constexpr std::string_view HoneymoonMurderCooldown = "HoneymoonMurderCooldown";
inline constexpr std::string_view ScratchcardsCooldown = "ScratchcardsCooldown";
inline constexpr std::string_view HeistCooldown = "HeistCooldown";
inline constexpr std::string_view BlueCardPackCooldown = "BlueCardPackCooldown";

// Tuning tables.
inline constexpr std::string_view CasinoWheel = "CasinoWheel";
inline constexpr std::string_view ConditionLevels = "ConditionLevels";
inline constexpr std::string_view PursuitTimes = "PursuitTimes";
inline constexpr std::string_view StreetRaceBets = "StreetRaceBets";
inline constexpr std::string_view VehicleDistanceRanges = "VehicleDistanceRanges";
inline constexpr std::string_view CrimesGameplay = "CrimesGameplay";
inline constexpr std::string_view ConvenienceStoreMoney = "ConvenienceStoreMoney";
// The three Money keys use the same place names as the cooldowns, so GasStation gives both
// "GasStationMoney" and "GasStationCooldown".
inline constexpr std::string_view GasStationMoney = "GasStationMoney";
inline constexpr std::string_view JewelryStoreMoney = "JewelryStoreMoney";
inline constexpr std::string_view ShootingRangeGameplay = "ShootingRangeGameplay";
inline constexpr std::string_view ShootingRangeSkillMultiplier = "ShootingRangeSkillMultiplier";
// This whole key is also the start of "MuseumCooldown", so a search by prefix would find both.
inline constexpr std::string_view Museum = "Museum";
inline constexpr std::string_view Businesses = "Businesses";

// Discounts.
inline constexpr std::string_view DiscountAmmo = "DiscountAmmo";
inline constexpr std::string_view DiscountBlood = "DiscountBlood";
inline constexpr std::string_view DiscountGear = "DiscountGear";
// One key covers vehicles, with none for cars or motorcycles. Adding an item class to "Discount"
// works for "Weapon", giving "DiscountWeapon", but "Car" would give "DiscountCar", which is not
// listed.
inline constexpr std::string_view DiscountVehicle = "DiscountVehicle";
inline constexpr std::string_view DiscountWeapon = "DiscountWeapon";
inline constexpr std::string_view DiscountProperty = "DiscountProperty";
inline constexpr std::string_view DiscountContainer = "DiscountContainer";
inline constexpr std::string_view DiscountClothes = "DiscountClothes";

// Progression and rates.
inline constexpr std::string_view ExperienceLimits = "ExperienceLimits";
inline constexpr std::string_view HealthPointsLimits = "HealthPointsLimits";
inline constexpr std::string_view LowerLevelRate = "LowerLevelRate";
// The name doesn't say whether a rate is a fraction or a percentage, so code that reads it must
// agree with the data.
inline constexpr std::string_view RepairRate = "RepairRate";
inline constexpr std::string_view SaleRate = "SaleRate";
inline constexpr std::string_view TaxRate = "TaxRate";
inline constexpr std::string_view MoneyBonus = "MoneyBonus";
inline constexpr std::string_view XPBonus = "XPBonus";

// Trading and the tracker service.
inline constexpr std::string_view SmugglingPrices = "SmugglingPrices";
// The tracker has a single key here, unlike the gang, whose settings are spread over several.
inline constexpr std::string_view VIVUV = "VIVUV";

// Gang.
inline constexpr std::string_view GangInitialCosts = "GangInitialCosts";
inline constexpr std::string_view GangMemberLimits = "GangMemberLimits";
// The prefix matters: without it the key becomes "GarageLimits", which is another entry in this
// list, so the mistake would not show up as an unknown key.
inline constexpr std::string_view GangGarageLimits = "GangGarageLimits";
inline constexpr std::string_view GangSafeLimits = "GangSafeLimits";
inline constexpr std::string_view GangUpgradeCosts = "GangUpgradeCosts";
inline constexpr std::string_view GangInventoryLimits = "GangInventoryLimits";

// Warehouse, transport and property.
inline constexpr std::string_view TransportVehicles = "TransportVehicles";
// Arms trafficking has its prices and experience here, but its cooldown stands with the other time
// limits above.
inline constexpr std::string_view ArmsTraffickingPrices = "ArmsTraffickingPrices";
inline constexpr std::string_view ArmsTraffickingExperience = "ArmsTraffickingExperience";
inline constexpr std::string_view MansionPrice = "MansionPrice";
inline constexpr std::string_view WarehousePrice = "WarehousePrice";
// Limit is singular here and in the garage key below, but the gang's counterparts,
// GangInventoryLimits and GangGarageLimits, are plural.
inline constexpr std::string_view WarehouseInventoryLimit = "WarehouseInventoryLimit";
inline constexpr std::string_view WarehouseGarageLimit = "WarehouseGarageLimit";

// Container drops.
inline constexpr std::string_view BlueContainerDrops = "BlueContainerDrops";
// The colour comes first and the rest is fixed: "Green" and "ContainerDrops" give this key.
inline constexpr std::string_view GreenContainerDrops = "GreenContainerDrops";
inline constexpr std::string_view YellowContainerDrops = "YellowContainerDrops";

// Hitman jobs and combat.
inline constexpr std::string_view HitmanJobXP = "HitmanJobXP";
inline constexpr std::string_view HitmanJobRaidMoney = "HitmanJobRaidMoney";
inline constexpr std::string_view HitDamageMultiplier = "HitDamageMultiplier";

// Other.
inline constexpr std::string_view DailyJobs = "DailyJobs";
inline constexpr std::string_view Scratchcards = "Scratchcards";
// The constant is the name of the setting, not its value. Testing the constant says nothing about
// whether ads are on.
inline constexpr std::string_view AreAdsOn = "AreAdsOn";
inline constexpr std::string_view Themes = "Themes";
inline constexpr std::string_view WhatsNew = "WhatsNew";

}  // namespace StringLibrary::InternalData

namespace InternalData = StringLibrary::InternalData;
