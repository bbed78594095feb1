#pragma once

#include "game/heist/HeistPayloads.h"
#include "rules/items/ItemDefinitions.h"
#include "rules/records/Equipment.h"

// What one game knows of the crew and its plan. The two copies agree only as far as the calls between them have come.
namespace game {

// The instance ids are known in the leader's own game only.
struct LeaderRecord {
    std::string LeaderName;
    int LeaderLevel = 1;
    float LeaderShootingSkill = 0;
    float LeaderHealthPointsRatio = 0;
    int LeaderArmorPoints = 0;
    const Weapon* LeaderWeapon = nullptr;
    bool bIsLeaderWeaponDualWield = false;
    int LeaderAmmo = 0;
    game::LeaderGear LeaderGear;
    EquipmentSlot LeaderWeaponInstanceID;
    CurrentGear_Json LeaderGearInstanceIDs;
};

// It is blank until there is a driver. The vehicle's instance id is known in the driver's own game only.
struct DriverRecord {
    bool HasDriver() const { return !DriverID.empty(); }

    std::string DriverID;
    std::string DriverName;
    int DriverLevel = 1;
    int DriverSP = 0;
    float DriverDrivingSkill = 0;
    const Vehicle* DriverVehicle = nullptr;
    int DriverVehicleArmor = 0;
    int DriverVehicleSeats = 0;
    EquipmentSlot DriverVehicleInstanceID;
    int SelectedAreaIndex = NO_AREA;
    bool bIsDriverReady = false;
};

// The driver has the last word on the area, and the leader only suggests one.
struct HeistCrew : LeaderRecord, DriverRecord {
    bool bIsLeader = false;
    int TimeofDay = 0;
    int SuggestedAreaIndex = NO_AREA;
};

}  // namespace game
