/*
 * Names the entries of a player's stored data, one constant for each key, grouped by subject. Each
 * value is spelled exactly like its constant, but the value is what identifies the data: changing
 * a string makes the code look for a different entry and leaves data stored under the old key
 * unread. Renaming the constant alone does not affect what is stored. The grouping is for readers,
 * and the order has no effect.
 */
#pragma once

#include <string_view>

// Keys of a player's stored data. Only Customizations may be written by the player; the rest belongs to the server.
namespace StringLibrary::UserData {

// Money and health.
inline constexpr std::string_view Money = "Money";
inline constexpr std::string_view Bank = "Bank";
inline constexpr std::string_view SafeCapacity = "SafeCapacity";
inline constexpr std::string_view HealthPoints = "HealthPoints";
inline constexpr std::string_view ArmorPoints = "ArmorPoints";

// Tutorial state.
inline constexpr std::string_view Tutorial1 = "Tutorial1";
// The tutorial state is spread over three keys numbered from 1, so a loop that builds them has to
// run from 1 to 3 and not from 0.
inline constexpr std::string_view Tutorial2 = "Tutorial2";
inline constexpr std::string_view Tutorial3 = "Tutorial3";

// Bank.
inline constexpr std::string_view HasBankAccount = "HasBankAccount";
inline constexpr std::string_view Deposit = "Deposit";

// Cooldown times of crimes and activities.
inline constexpr std::string_view ShakeAndWin = "ShakeAndWin";
inline constexpr std::string_view CarDealership = "CarDealership";
inline constexpr std::string_view MotorcycleDealership = "MotorcycleDealership";
inline constexpr std::string_view SpinWheel = "SpinWheel";
inline constexpr std::string_view ConvenienceStore = "ConvenienceStore";
inline constexpr std::string_view GasStation = "GasStation";
inline constexpr std::string_view JewelryStore = "JewelryStore";
// This key marks a cooldown time, while UI::ShootingRange names a screen and has the value
// ShootingRangeUI. Several activities here share an identifier with a screen or a sound, so keep
// the namespace in view at the call site.
inline constexpr std::string_view ShootingRange = "ShootingRange";
inline constexpr std::string_view StreetRace = "StreetRace";
inline constexpr std::string_view ArmsTrafficking = "ArmsTrafficking";
inline constexpr std::string_view Smuggling = "Smuggling";
inline constexpr std::string_view HoneymoonMurder = "HoneymoonMurder";
inline constexpr std::string_view BlueContainer = "BlueContainer";
inline constexpr std::string_view Heist = "Heist";
inline constexpr std::string_view BlueCardPack = "BlueCardPack";

// Looks and equipment.
inline constexpr std::string_view Customizations = "Customizations";
// Unlike Customizations above, what is currently worn, carried or driven is for the server to
// write. A client can read these four keys but has to ask the server for a change.
inline constexpr std::string_view CurrentClothes = "CurrentClothes";
inline constexpr std::string_view CurrentGear = "CurrentGear";
inline constexpr std::string_view CurrentWeapons = "CurrentWeapons";
inline constexpr std::string_view CurrentVehicle = "CurrentVehicle";

// Skills and penalties.
inline constexpr std::string_view ShootingSkill = "ShootingSkill";
inline constexpr std::string_view DrivingSkill = "DrivingSkill";
inline constexpr std::string_view JailbreakSkill = "JailbreakSkill";
inline constexpr std::string_view Penalties = "Penalties";

// Capacities.
inline constexpr std::string_view InventoryLevel = "InventoryLevel";
// Here Armory and Garage stand for capacities, not for the items kept there.
inline constexpr std::string_view Armory = "Armory";
inline constexpr std::string_view Garage = "Garage";

// Attack and defence preferences.
inline constexpr std::string_view Attack = "Attack";
inline constexpr std::string_view Defense = "Defense";

// Inbox and tracker.
inline constexpr std::string_view Inbox = "Inbox";
// Written in capitals, as the constant is. Keys are compared by exact text, so a lower-case form
// would be a different key.
inline constexpr std::string_view VIVUV = "VIVUV";

// Places and property.
inline constexpr std::string_view Museum = "Museum";
inline constexpr std::string_view HiddenPackages = "HiddenPackages";
inline constexpr std::string_view Businesses = "Businesses";

// Marriage.
inline constexpr std::string_view Married = "Married";
inline constexpr std::string_view PartnerTarget = "PartnerTarget";
inline constexpr std::string_view Proposals = "Proposals";

// Gang and combat.
inline constexpr std::string_view Gang = "Gang";
inline constexpr std::string_view LastKills = "LastKills";

// Warehouse.
inline constexpr std::string_view Warehouse = "Warehouse";
// Warehouse is also the beginning of this key and the next, so match whole keys: a test for the
// prefix Warehouse would accept all three.
inline constexpr std::string_view WarehouseInventory = "WarehouseInventory";
inline constexpr std::string_view WarehouseGarage = "WarehouseGarage";

// Daily activities.
inline constexpr std::string_view DailyJobs = "DailyJobs";
inline constexpr std::string_view Scratchcards = "Scratchcards";

}  // namespace StringLibrary::UserData

namespace UserData = StringLibrary::UserData;
