/*
 * Maps each tutorial to the message keys of its pages. Every tutorial has its own array in Pages,
 * and because these arrays differ in length, TutorialTexts holds a span over each one, so a reader
 * takes the row for an ETutorialType value and walks its pages from first to last. The spans do
 * not own the keys; they stay valid because the arrays are namespace-scope constants with static
 * storage. The row order has to match the enum, so a new tutorial needs both an array and a row at
 * its enumerator's position. The order of the arrays themselves has no effect.
 */
#pragma once

#include <array>
#include <span>

#include "strings/MessageKey.h"

// What the tutorial bar says.
namespace StringLibrary::Tutorial {

// The pages of each tutorial, in the order they are shown.
namespace Pages {
// Page numbers in the keys start at 1 and array indices at 0. TutorialTexts[0] is this array, so
// TutorialTexts[0][1] is tut_welcome_2 and its size() of 2 marks the end.
inline constexpr auto Welcome = std::to_array<MessageKey>({"tut_welcome_1", "tut_welcome_2"});
inline constexpr auto Map = std::to_array<MessageKey>({"tut_map_1", "tut_map_2", "tut_map_3"});
inline constexpr auto Steal = std::to_array<MessageKey>(
    {"tut_steal_1", "tut_steal_2", "tut_steal_3", "tut_steal_4", "tut_steal_5", "tut_steal_6"});
// A tutorial with a single page is still an array, since a row of TutorialTexts is a span and this
// converts to one of length 1. Its key begins like those of Steal, so a search for the prefix
// tut_steal_ finds both tutorials.
inline constexpr auto StealCar = std::to_array<MessageKey>({"tut_steal_car_1"});
inline constexpr auto CarDealership =
    std::to_array<MessageKey>({"tut_car_dealership_1", "tut_car_dealership_2", "tut_car_dealership_3",
                               "tut_car_dealership_4", "tut_car_dealership_5"});
// The key spells go_to as two words although the constant has Goto. The same holds for GotoArmory
// and GotoCasino, so a key can't be derived by lowercasing the constant.
inline constexpr auto GotoGarage = std::to_array<MessageKey>({"tut_go_to_garage_1"});
inline constexpr auto Garage =
    std::to_array<MessageKey>({"tut_garage_1", "tut_garage_2", "tut_garage_3", "tut_garage_4"});
inline constexpr auto Vehicle = std::to_array<MessageKey>({"tut_vehicle_1", "tut_vehicle_2"});
inline constexpr auto BuyWeapon = std::to_array<MessageKey>({"tut_buy_weapon_1"});
inline constexpr auto BuyEquipment = std::to_array<MessageKey>({"tut_buy_equipment_1", "tut_buy_equipment_2"});
inline constexpr auto GotoArmory = std::to_array<MessageKey>({"tut_go_to_armory_1"});
inline constexpr auto Armory = std::to_array<MessageKey>({"tut_armory_1", "tut_armory_2"});
inline constexpr auto Rewards = std::to_array<MessageKey>({"tut_rewards_1"});
inline constexpr auto Container =
    std::to_array<MessageKey>({"tut_container_1", "tut_container_2", "tut_container_3", "tut_container_4",
                               "tut_container_5", "tut_container_6", "tut_container_7"});
inline constexpr auto GotoCasino = std::to_array<MessageKey>({"tut_go_to_casino_1"});
inline constexpr auto Casino = std::to_array<MessageKey>({"tut_casino_1", "tut_casino_2", "tut_casino_3"});
// Despite its name this is not the last row: it sits at index 16 of TutorialTexts, and Gang
// follows at 17. Code that looks for the end of the table should use its size.
inline constexpr auto TutEnd =
    std::to_array<MessageKey>({"tut_end_1", "tut_end_2", "tut_end_3", "tut_end_4", "tut_end_5"});
inline constexpr auto Gang = std::to_array<MessageKey>(
    {"tut_gang_1", "tut_gang_2", "tut_gang_3", "tut_gang_4", "tut_gang_5", "tut_gang_6", "tut_gang_7", "tut_gang_8"});
inline constexpr auto GangShare = std::to_array<MessageKey>({"tut_gang_share_1", "tut_gang_share_2"});
inline constexpr auto GangMembers = std::to_array<MessageKey>({"tut_gang_members_1", "tut_gang_members_2"});
inline constexpr auto GangBounty = std::to_array<MessageKey>({"tut_gang_bounty_1", "tut_gang_bounty_2"});
inline constexpr auto StreetRace =
    std::to_array<MessageKey>({"tut_street_race_1", "tut_street_race_2", "tut_street_race_3"});
inline constexpr auto AutoSteal = std::to_array<MessageKey>({"tut_auto_steal_1", "tut_auto_steal_2"});
inline constexpr auto Bank =
    std::to_array<MessageKey>({"tut_bank_1", "tut_bank_2", "tut_bank_3", "tut_bank_4", "tut_bank_5"});
inline constexpr auto Hospital = std::to_array<MessageKey>({"tut_hospital_1", "tut_hospital_2", "tut_hospital_3"});
inline constexpr auto PoliceStation = std::to_array<MessageKey>({"tut_police_station_1"});
inline constexpr auto Roulette =
    std::to_array<MessageKey>({"tut_roulette_1", "tut_roulette_2", "tut_roulette_3", "tut_roulette_4"});
inline constexpr auto SlotMachine =
    std::to_array<MessageKey>({"tut_slot_machine_1", "tut_slot_machine_2", "tut_slot_machine_3"});
inline constexpr auto ShootingRange = std::to_array<MessageKey>({"tut_shooting_range_1"});
// Separate from ShootingRange, which has its own row just before: row 28 holds one page and row 29
// holds these six. Pages added to one do not appear in the other.
inline constexpr auto ShootingRangeGameplay = std::to_array<MessageKey>(
    {"tut_shooting_range_gameplay_1", "tut_shooting_range_gameplay_2", "tut_shooting_range_gameplay_3",
     "tut_shooting_range_gameplay_4", "tut_shooting_range_gameplay_5", "tut_shooting_range_gameplay_6"});
inline constexpr auto ArmoryCustomizations = std::to_array<MessageKey>({"tut_armory_customizations_1"});
inline constexpr auto ArmoryClothes = std::to_array<MessageKey>({"tut_armory_clothes_1"});
inline constexpr auto ArmoryGear = std::to_array<MessageKey>({"tut_armory_gear_1", "tut_armory_gear_2"});
inline constexpr auto ArmoryWeapons =
    std::to_array<MessageKey>({"tut_armory_weapons_1", "tut_armory_weapons_2", "tut_armory_weapons_3"});
inline constexpr auto Impound =
    std::to_array<MessageKey>({"tut_impound_1", "tut_impound_2", "tut_impound_3", "tut_impound_4"});
inline constexpr auto Computer = std::to_array<MessageKey>({"tut_computer_1", "tut_computer_2"});
// The keys are in lower case, while the stored data key of the same name is VIVUV in capitals.
inline constexpr auto VIVUV = std::to_array<MessageKey>({"tut_vivuv_1", "tut_vivuv_2", "tut_vivuv_3", "tut_vivuv_4"});
inline constexpr auto HitmanJob =
    std::to_array<MessageKey>({"tut_hitman_job_1", "tut_hitman_job_2", "tut_hitman_job_3", "tut_hitman_job_4"});
inline constexpr auto PlayerLocation =
    std::to_array<MessageKey>({"tut_player_location_1", "tut_player_location_2", "tut_player_location_3",
                               "tut_player_location_4", "tut_player_location_5"});
// The longest tutorial, with eleven pages. The order comes from this list and not from sorting the
// keys: as text, tut_jail_cell_10 would come before tut_jail_cell_2.
inline constexpr auto JailCell = std::to_array<MessageKey>(
    {"tut_jail_cell_1", "tut_jail_cell_2", "tut_jail_cell_3", "tut_jail_cell_4", "tut_jail_cell_5", "tut_jail_cell_6",
     "tut_jail_cell_7", "tut_jail_cell_8", "tut_jail_cell_9", "tut_jail_cell_10", "tut_jail_cell_11"});
inline constexpr auto HospitalRoom = std::to_array<MessageKey>(
    {"tut_hospital_room_1", "tut_hospital_room_2", "tut_hospital_room_3", "tut_hospital_room_4", "tut_hospital_room_5",
     "tut_hospital_room_6", "tut_hospital_room_7", "tut_hospital_room_8", "tut_hospital_room_9"});
inline constexpr auto WeddingHall =
    std::to_array<MessageKey>({"tut_wedding_hall_1", "tut_wedding_hall_2", "tut_wedding_hall_3", "tut_wedding_hall_4",
                               "tut_wedding_hall_5", "tut_wedding_hall_6", "tut_wedding_hall_7", "tut_wedding_hall_8"});
inline constexpr auto HitmanJobSniper =
    std::to_array<MessageKey>({"tut_hitman_job_sniper_1", "tut_hitman_job_sniper_2"});
// The sniper and raid jobs have rows of their own after the general HitmanJob row, at 42 and 43
// against 37, so the three are not neighbours in the table.
inline constexpr auto HitmanJobRaid = std::to_array<MessageKey>(
    {"tut_hitman_job_raid_1", "tut_hitman_job_raid_2", "tut_hitman_job_raid_3", "tut_hitman_job_raid_4",
     "tut_hitman_job_raid_5", "tut_hitman_job_raid_6", "tut_hitman_job_raid_7", "tut_hitman_job_raid_8"});
// The heist has four rows, one for each pairing of leader or driver with area or inventory. The
// two areas come first, at 44 and 45, then the two inventories.
inline constexpr auto HeistLeaderArea = std::to_array<MessageKey>({"tut_heist_leader_area_1"});
inline constexpr auto HeistDriverArea = std::to_array<MessageKey>({"tut_heist_driver_area_1"});
inline constexpr auto HeistLeaderInventory =
    std::to_array<MessageKey>({"tut_heist_leader_inventory_1", "tut_heist_leader_inventory_2"});
// Fills row 47, the last of the 48. A tutorial whose enumerator is added at the end of the enum
// goes after it.
inline constexpr auto HeistDriverInventory =
    std::to_array<MessageKey>({"tut_heist_driver_inventory_1", "tut_heist_driver_inventory_2"});
}  // namespace Pages

// By ETutorialType.
inline constexpr auto TutorialTexts = std::to_array<std::span<const MessageKey>>({
    Pages::Welcome,
    Pages::Map,
    Pages::Steal,
    Pages::StealCar,
    Pages::CarDealership,
    Pages::GotoGarage,
    Pages::Garage,
    Pages::Vehicle,
    Pages::BuyWeapon,
    Pages::BuyEquipment,
    Pages::GotoArmory,
    Pages::Armory,
    Pages::Rewards,
    Pages::Container,
    Pages::GotoCasino,
    Pages::Casino,
    Pages::TutEnd,
    Pages::Gang,
    Pages::GangShare,
    Pages::GangMembers,
    Pages::GangBounty,
    Pages::StreetRace,
    Pages::AutoSteal,
    Pages::Bank,
    Pages::Hospital,
    Pages::PoliceStation,
    Pages::Roulette,
    Pages::SlotMachine,
    Pages::ShootingRange,
    Pages::ShootingRangeGameplay,
    Pages::ArmoryCustomizations,
    Pages::ArmoryClothes,
    Pages::ArmoryGear,
    Pages::ArmoryWeapons,
    Pages::Impound,
    Pages::Computer,
    Pages::VIVUV,
    Pages::HitmanJob,
    Pages::PlayerLocation,
    Pages::JailCell,
    Pages::HospitalRoom,
    Pages::WeddingHall,
    Pages::HitmanJobSniper,
    Pages::HitmanJobRaid,
    Pages::HeistLeaderArea,
    Pages::HeistDriverArea,
    Pages::HeistLeaderInventory,
    Pages::HeistDriverInventory,
});

}  // namespace StringLibrary::Tutorial

namespace TutorialKeys = StringLibrary::Tutorial;
