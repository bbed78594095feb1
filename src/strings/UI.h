/*
 * Names the template of each screen, so that code refers to a constant instead of repeating the
 * literal. A value is the constant's name with UI added, as in Armory and ArmoryUI, with ResultUI
 * as the one exception. The value has to match the template's name exactly, so renaming a template
 * means changing the string here, while the constant may keep its name. The order of the entries
 * carries no meaning.
 */
#pragma once

#include <string_view>

// The templates of the screens.
namespace StringLibrary::UI {

inline constexpr std::string_view Armory = "ArmoryUI";
inline constexpr std::string_view Computer = "ComputerUI";
inline constexpr std::string_view Garage = "GarageUI";
inline constexpr std::string_view Jukebox = "JukeboxUI";
inline constexpr std::string_view UpgradeSafe = "UpgradeSafeUI";
inline constexpr std::string_view BuyEquipment = "BuyEquipmentUI";
inline constexpr std::string_view BuyVehicle = "BuyVehicleUI";
inline constexpr std::string_view PoliceStation = "PoliceStationUI";
inline constexpr std::string_view Bank = "BankUI";
inline constexpr std::string_view Hospital = "HospitalUI";
inline constexpr std::string_view BuyBusiness = "BuyBusinessUI";
inline constexpr std::string_view BuyMansion = "BuyMansionUI";
inline constexpr std::string_view BuyWarehouse = "BuyWarehouseUI";
inline constexpr std::string_view BuyClothes = "BuyClothesUI";
inline constexpr std::string_view HospitalRoom = "HospitalRoomUI";
inline constexpr std::string_view JailCell = "JailCellUI";
inline constexpr std::string_view ShootingRange = "ShootingRangeUI";
inline constexpr std::string_view StealGameplay = "StealGameplayUI";
inline constexpr std::string_view Drive = "DriveUI";
inline constexpr std::string_view Race = "RaceUI";
inline constexpr std::string_view HitmanJobSniper = "HitmanJobSniperUI";
inline constexpr std::string_view HitmanJobRaid = "HitmanJobRaidUI";
// The constant itself already ends in UI, so it is written UIKeys::ResultUI and there is no
// UIKeys::Result.
inline constexpr std::string_view ResultUI = "ResultUI";
inline constexpr std::string_view CardSelection = "CardSelectionUI";
// Sounds::LevelUp shares this identifier but is an array of five effects, so the two are not
// interchangeable.
inline constexpr std::string_view LevelUp = "LevelUpUI";
inline constexpr std::string_view CreateGang = "CreateGangUI";
inline constexpr std::string_view SearchGang = "SearchGangUI";
inline constexpr std::string_view GangGarage = "GangGarageUI";
inline constexpr std::string_view GangSafe = "GangSafeUI";
inline constexpr std::string_view Donate = "DonateUI";
inline constexpr std::string_view GangMembers = "GangMembersUI";
inline constexpr std::string_view GangApplications = "GangApplicationsUI";
inline constexpr std::string_view ArmsTrafficking = "ArmsTraffickingUI";
inline constexpr std::string_view GangStats = "GangStatsUI";
inline constexpr std::string_view GangHunt = "GangHuntUI";
inline constexpr std::string_view GangManage = "GangManageUI";
inline constexpr std::string_view Marriage = "MarriageUI";
inline constexpr std::string_view WarehouseGarage = "WarehouseGarageUI";
inline constexpr std::string_view Smuggling = "SmugglingUI";
inline constexpr std::string_view Container = "ContainerUI";
inline constexpr std::string_view Mailbox = "MailboxUI";
inline constexpr std::string_view NewFeature = "NewFeatureUI";
inline constexpr std::string_view Scratchcards = "ScratchcardsUI";
inline constexpr std::string_view Heist = "HeistUI";
// The role comes last here, whereas the tutorial pages for the same inventories put it first, as
// in HeistLeaderInventory. A search for one spelling misses the other.
inline constexpr std::string_view HeistInventoryLeader = "HeistInventoryLeaderUI";
inline constexpr std::string_view HeistInventoryDriver = "HeistInventoryDriverUI";

}  // namespace StringLibrary::UI

namespace UIKeys = StringLibrary::UI;
