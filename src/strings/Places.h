/*
 * Lists, place by place, the keys needed to build a scene: a template key first, then the sprites
 * that go with it. Template keys are written like Safehouse and sprite keys like safehouse-0, so
 * the spelling shows which kind a constant holds. Places with several numbered sprites keep them
 * in a std::array whose length is taken from the list, so adding an entry needs no count to be
 * changed. Places with one numbered sprite use a plain string_view instead, and some have no
 * sprites here at all. Everything is a compile-time constant, reached through the alias Places.
 */
#pragma once

#include <array>
#include <string_view>

// Each place's template, followed by its sprites. The template's key also names where the character and the vehicle
// stand in that place.
namespace StringLibrary::Places {

inline constexpr std::string_view Default = "Default";
inline constexpr std::string_view MainMenu = "MainMenu";
// The value is shortened to CharCreation, so the key cannot be derived from the constant's name.
inline constexpr std::string_view CharacterCreation = "CharCreation";
inline constexpr std::string_view Login = "Login";

inline constexpr std::string_view Safehouse = "Safehouse";
// Naming string_view as the element type matters: left to deduction, to_array would make an array
// of character pointers. The result here is a std::array of five views, safehouse-0 at index 0 to
// safehouse-4 at index 4.
inline constexpr auto SafehouseSprites =
    std::to_array<std::string_view>({"safehouse-0", "safehouse-1", "safehouse-2", "safehouse-3", "safehouse-4"});
// Kept out of the array above, so a loop over the numbered sprites does not reach it. The other
// places treat their props, desks and vehicles the same way.
inline constexpr std::string_view SafehousePropsSprite = "safehouse-props";
// Garage and Armory have template keys of their own but no sprites listed beside them.
inline constexpr std::string_view Garage = "Garage";
inline constexpr std::string_view Armory = "Armory";

inline constexpr std::string_view GunStore = "GunStore";
// The length is part of the array's type: this one holds two views and SafehouseSprites five. A
// function that takes the sprites of different places therefore needs a std::span or a template
// parameter.
inline constexpr auto GunStoreSprites = std::to_array<std::string_view>({"gun-store-0", "gun-store-1"});
inline constexpr std::string_view GunStorePropsSprite = "gun-store-props";

inline constexpr std::string_view ShootingRange = "ShootingRange";
inline constexpr auto ShootingRangeSprites =
    std::to_array<std::string_view>({"shooting-range-0", "shooting-range-1", "shooting-range-2"});
inline constexpr std::string_view ShootingRangeDeskSprite = "shooting-range-desk";

inline constexpr std::string_view JewelryStore = "JewelryStore";
inline constexpr auto JewelryStoreSprites = std::to_array<std::string_view>({"jewelry-store-0", "jewelry-store-1"});
inline constexpr std::string_view JewelryStoreDeskSprite = "jewelry-store-desk";
// A sprite key although the name does not end in Sprite; the hyphenated value shows it.
inline constexpr std::string_view JewelryStoreCustomerCar = "jewelry-store-customer-car";

inline constexpr std::string_view PoliceStation = "PoliceStation";
inline constexpr auto PoliceStationSprites =
    std::to_array<std::string_view>({"police-station-0", "police-station-1", "police-station-2"});
inline constexpr std::string_view PoliceStationDeskSprite = "police-station-desk";
// Desk and glass are separate sprites, so each can be placed or layered on its own.
inline constexpr std::string_view PoliceStationGlassSprite = "police-station-glass";

inline constexpr std::string_view Bank = "Bank";
inline constexpr auto BankSprites = std::to_array<std::string_view>({"bank-0", "bank-1"});
inline constexpr std::string_view BankDeskSprite = "bank-desk";
inline constexpr std::string_view BankArmoredVehicleSprite = "bank-armored-vehicle";

inline constexpr std::string_view CarDealership = "CarDealership";
inline constexpr auto CarDealershipSprites =
    std::to_array<std::string_view>({"car-dealership-0", "car-dealership-1", "car-dealership-2", "car-dealership-3"});

inline constexpr std::string_view Hospital = "Hospital";
inline constexpr auto HospitalSprites = std::to_array<std::string_view>({"hospital-0", "hospital-1", "hospital-2"});
inline constexpr std::string_view HospitalParkedCarSprite = "hospital-parked-car";
inline constexpr std::string_view HospitalReceptionSprite = "hospital-reception";

inline constexpr std::string_view Museum = "Museum";
inline constexpr auto MuseumSprites =
    std::to_array<std::string_view>({"museum-0", "museum-1", "museum-2", "museum-3", "museum-4", "museum-5"});
inline constexpr std::string_view MuseumPropsSprite = "museum-props";

inline constexpr std::string_view ConvenienceStore = "ConvenienceStore";
inline constexpr auto ConvenienceStoreSprites =
    std::to_array<std::string_view>({"convenience-store-0", "convenience-store-1"});
inline constexpr std::string_view ConvenienceStoreDeskSprite = "convenience-store-desk";
inline constexpr std::string_view ConvenienceStoreAisleSprite = "convenience-store-aisle";

inline constexpr std::string_view StreetRace = "StreetRace";
// A single view, not an array of one, so code that loops over a place's sprites cannot take it as
// it is. The number 0 is still part of the key.
inline constexpr std::string_view StreetRaceSprite = "street-race-0";
inline constexpr std::string_view StreetRacePropsSprite = "street-race-props";

inline constexpr std::string_view MotorcycleDealership = "MotorcycleDealership";
inline constexpr auto MotorcycleDealershipSprites = std::to_array<std::string_view>(
    {"motorcycle-dealership-0", "motorcycle-dealership-1", "motorcycle-dealership-2", "motorcycle-dealership-3"});

inline constexpr std::string_view GasStation = "GasStation";
inline constexpr auto GasStationSprites = std::to_array<std::string_view>({"gas-station-0", "gas-station-1"});
// Holds a sprite key like the other props constants, though its name lacks the Sprite ending.
inline constexpr std::string_view GasStationProps = "gas-station-props";

inline constexpr std::string_view Casino = "Casino";
inline constexpr auto CasinoSprites =
    std::to_array<std::string_view>({"casino-0", "casino-1", "casino-2", "casino-3", "casino-4"});
inline constexpr std::string_view CasinoPropsSprite = "casino-props";
inline constexpr std::string_view CasinoChipsSprite = "casino-chips";
inline constexpr std::string_view CasinoSlotMachine = "casino-slot-machine";
inline constexpr std::string_view CasinoSlotsPropsSprite = "casino-slots-props";
inline constexpr std::string_view CasinoRoulettePropsSprite = "casino-roulette-props";
// This key and the next are spelled like template keys, not like the hyphenated sprites above
// them.
inline constexpr std::string_view CasinoShowcaseFar = "CasinoShowcaseFar";
inline constexpr std::string_view CasinoShowcaseNear = "CasinoShowcaseNear";

inline constexpr std::string_view HospitalRoom = "HospitalRoom";
// One numbered sprite, as for the street race; the monitor and the glass are separate keys.
inline constexpr std::string_view HospitalRoomSprite = "hospital-room-0";
inline constexpr std::string_view HospitalRoomMonitorSprite = "hospital-room-monitor";
inline constexpr std::string_view HospitalRoomGlassSprite = "hospital-room-glass";

inline constexpr std::string_view JailCell = "JailCell";
inline constexpr std::string_view JailCellSprite = "jail-cell-0";
inline constexpr std::string_view JailCellPropsSprite = "jail-cell-props";

// A template key with no sprites of its own in this list.
inline constexpr std::string_view BuyVehicle = "BuyVehicle";

inline constexpr std::string_view Gang = "Gang";
inline constexpr auto GangSprites =
    std::to_array<std::string_view>({"gang-0", "gang-1", "gang-2", "gang-3", "gang-4", "gang-5"});
// Outside GangSprites, and without a number, so it has to be asked for by name.
inline constexpr std::string_view GangHQs = "gang-hqs";
inline constexpr std::string_view GangPropsSprite = "gang-props";
// Distinct from Garage: the two are different keys, and so also lead to different standing
// positions.
inline constexpr std::string_view GangGarage = "GangGarage";

inline constexpr std::string_view WeddingHall = "WeddingHall";
inline constexpr std::string_view WeddingHallSprite = "wedding-hall-0";
inline constexpr std::string_view WeddingHallVehicleSprite = "wedding-hall-vehicle";

inline constexpr std::string_view Business = "Business";
inline constexpr auto BusinessSprites = std::to_array<std::string_view>({"business-0", "business-1"});
inline constexpr std::string_view BusinessPropsSprite = "business-props";

inline constexpr std::string_view Mansion = "Mansion";
// Six entries, so valid indexes run from 0 to 5. Other arrays are shorter, so take the bound from
// size() and not from another place.
inline constexpr auto MansionSprites =
    std::to_array<std::string_view>({"mansion-0", "mansion-1", "mansion-2", "mansion-3", "mansion-4", "mansion-5"});

inline constexpr std::string_view Warehouse = "Warehouse";
inline constexpr auto WarehouseSprites = std::to_array<std::string_view>({"warehouse-0", "warehouse-1", "warehouse-2"});
inline constexpr std::string_view WarehousePropsSprite = "warehouse-props";

inline constexpr std::string_view Port = "Port";
// Position and number differ here: index 0 is port-0, index 1 is port-2 and index 2 is port-3.
// Take the key from the array; building it from the index would ask for port-1, which is not in
// the list.
inline constexpr auto PortSprites = std::to_array<std::string_view>({"port-0", "port-2", "port-3"});
inline constexpr std::string_view PortPropsSprite = "port-props";

inline constexpr std::string_view PlaceCircle = "PlaceCircle";

inline constexpr std::string_view Opening = "Opening";
// The opening's sprites are named by what they show, with no numbered series to loop over.
inline constexpr std::string_view OpeningBackground = "opening-background";
inline constexpr std::string_view OpeningAirplane = "opening-airplane";

inline constexpr std::string_view ClothingStore = "ClothingStore";
inline constexpr auto ClothingStoreSprites =
    std::to_array<std::string_view>({"clothing-store-0", "clothing-store-1", "clothing-store-2"});
inline constexpr std::string_view ClothingStoreDeskSprite = "clothing-store-desk";

inline constexpr std::string_view Heist = "Heist";
inline constexpr auto HeistSprites =
    std::to_array<std::string_view>({"heist-0", "heist-1", "heist-2", "heist-3", "heist-4"});
// Numbering starts at 1 here, so the key at index i ends in i + 1: index 0 is heist-area-1 and
// index 5 is heist-area-6. HeistSprites above starts at 0, and the two arrays differ in length,
// five against six, so one index does not serve both.
inline constexpr auto HeistAreaSprites = std::to_array<std::string_view>(
    {"heist-area-1", "heist-area-2", "heist-area-3", "heist-area-4", "heist-area-5", "heist-area-6"});

inline constexpr std::string_view ArmedRobbery = "ArmedRobbery";
// A single view again, unlike the arrays of Heist just above.
inline constexpr std::string_view ArmedRobberySprite = "armed-robbery-0";
inline constexpr std::string_view ArmedRobberyPropsSprite = "armed-robbery-props";

}  // namespace StringLibrary::Places

namespace Places = StringLibrary::Places;
