#pragma once

#include "engine/templates/FieldValues.h"

namespace game {

// The series of texts that the tutorial bar can show. The number is also its seen bit, and what the server is told.
enum class ETutorialType {
    Welcome,
    Map,
    Steal,
    StealCar,
    CarDealership,
    GotoGarage,
    Garage,
    Vehicle,
    BuyWeapon,
    BuyEquipment,
    GotoArmory,
    Armory,
    Rewards,
    Container,
    GotoCasino,
    Casino,
    TutEnd,
    Gang,
    GangShare,
    GangMembers,
    GangBounty,
    StreetRace,
    AutoSteal,
    Bank,
    Hospital,
    PoliceStation,
    Roulette,
    SlotMachine,
    ShootingRange,
    ShootingRangeGameplay,
    ArmoryCustomizations,
    ArmoryClothes,
    ArmoryGear,
    ArmoryWeapons,
    Impound,
    Computer,
    VIVUV,
    HitmanJob,
    PlayerLocation,
    JailCell,
    HospitalRoom,
    WeddingHall,
    HitmanJobSniper,
    HitmanJobRaid,
    HeistLeaderArea,
    HeistDriverArea,
    HeistLeaderInventory,
    HeistDriverInventory
};

ENUM_NAMES(ETutorialType, Welcome, Map, Steal, StealCar, CarDealership, GotoGarage, Garage, Vehicle, BuyWeapon,
           BuyEquipment, GotoArmory, Armory, Rewards, Container, GotoCasino, Casino, TutEnd, Gang, GangShare,
           GangMembers, GangBounty, StreetRace, AutoSteal, Bank, Hospital, PoliceStation, Roulette, SlotMachine,
           ShootingRange, ShootingRangeGameplay, ArmoryCustomizations, ArmoryClothes, ArmoryGear, ArmoryWeapons,
           Impound, Computer, VIVUV, HitmanJob, PlayerLocation, JailCell, HospitalRoom, WeddingHall, HitmanJobSniper,
           HitmanJobRaid, HeistLeaderArea, HeistDriverArea, HeistLeaderInventory, HeistDriverInventory);

}  // namespace game
