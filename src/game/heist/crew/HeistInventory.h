#pragma once

#include "game/heist/crew/HeistStage.h"
#include "game/stage/tutorial/TutorialType.h"

namespace game {

class ArmoryUI;
class GarageUI;

// What the two take along. It opens the armory for the leader and the garage for the driver, and tells the other game
// of each choice. Either game then shows the choice by the same `Update`.
class HeistInventory : public Component {
public:
    void UpdateLeaderGear(const LeaderGear& gear, int armorPoints);
    void UpdateLeaderWeapon(const Weapon* weapon, bool bIsDualWield, int ammo);
    void UpdateDriverVehicle(const Vehicle* vehicle, int armor, int seats);
    void UpdateDriverVehicleArmor(int armor);
    // Takes an open screen away, and any that is on its way.
    void Close();

    void Describe(Fields& fields) override;

private:
    void OnDestroyed() override;
    void OnClick_Main_Inventory();
    template <class T>
    void Open(std::string_view key, void (HeistInventory::*onSpawned)(T&));
    void OnSpawnInventoryLeader(ArmoryUI& armory);
    void OnSpawnInventoryDriver(GarageUI& garage);
    void Enter(const HeistStage::CameraSpot& spot, ETutorialType tutorial);
    void OnExitInventory();

    void OnGearUpdated(const CurrentGear_Json& instanceIDs);
    void OnWeaponUpdated(const EquipmentSlot& instanceID);
    void OnVehicleChanged(const EquipmentSlot& instanceID);
    void OnVehicleRepaired(const std::string& instanceID);
    void ShowDriverNotReady();

    Ref<Object> Screen;
    bool bIsAwaitingScreen = false;
};

}  // namespace game
