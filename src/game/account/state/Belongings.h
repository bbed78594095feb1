#pragma once

#include <optional>
#include <string>
#include <vector>

#include "game/account/state/ItemIndex.h"
#include "game/frame/Game.h"
#include "rules/items/ItemInstances.h"
#include "rules/records/Equipment.h"

namespace game {

// The items a player owns, the views of them that the screens page through, and what is worn and carried.
// Add and remove items through the operations here, which keep all of these in step.
class Belongings {
public:
    // The home's storage level and the places taken in it. A pair of weapons takes two.
    struct Inventory {
        int Level = 0;
        int Armory = 0;
        int Garage = 0;
    };

    // Takes in a login's inventory. An entry that the catalog does not know is left out.
    void LoadInventory(std::vector<InventoryItem> inventory);
    // Empties every slot that names something not owned, or clothes that others cover.
    void DropInvalidEquipment();

    // Each New throws DataError for an item that is not in the catalog. Each Remove ignores what is not owned.
    VehicleInstance& NewVehicle(const std::string& itemID, const std::string& instanceID,
                                const TextMap& customData = {});
    void RemoveVehicle(std::string instanceID);
    // Also schedules the vehicle's notification.
    void ImpoundVehicle(std::string_view instanceID, TimeSpan hold, const Prices_Json& fee);

    // A second copy under an owned instance id makes a pair.
    WeaponInstance& NewWeapon(const std::string& itemID, const std::string& instanceID, int numofItems = 1,
                              const TextMap& customData = {});
    void RemoveWeapon(std::string instanceID);

    // Null when that item is owned already.
    GearInstance* NewGear(const std::string& itemID, const std::string& instanceID, const TextMap& customData = {});
    ClothesInstance* NewClothes(const std::string& itemID, const std::string& instanceID,
                                const TextMap& customData = {});
    void RemoveGear(std::string instanceID);

    // The first adds to the stack of that instance id, the second to the stack of that item.
    LootBoxInstance& NewLootBox(std::string_view itemID, const std::string& instanceID, int numofItems);
    LootBoxInstance& NewLootBoxFromID(std::string_view itemID, const std::string& instanceID, int numofItems);
    // Takes one container off the stack.
    void RemoveLootBox(std::string instanceID);
    int CountLootBoxes(std::string_view itemID) const;

    // A category that does not exist reads as empty and cannot be written.
    EquipmentSlot GetCurrentWeapon(int category) const;
    EquipmentSlot GetCurrentGear(int category) const;
    EquipmentSlot GetCurrentClothes(int category) const;
    void UpdateCurrentWeapon(int category, EquipmentSlot instanceID);
    void UpdateCurrentClothes(int category, EquipmentSlot instanceID);

    // The armour of all worn gear together.
    int GetWornArmor() const;

    // By instance id.
    ByID<VehicleInstance> MyVehicles;
    ByID<WeaponInstance> MyWeapons;
    ByID<GearInstance> MyGear;
    ByID<ClothesInstance> MyClothes;
    ByID<LootBoxInstance> MyLootBoxes;

    // Instance ids, oldest first.
    std::vector<std::string> MyVehicles_SortedByDate;
    std::vector<std::string> MyWeapons_SortedByDate;
    std::vector<std::string> MyGear_SortedByDate;
    std::vector<std::string> MyClothes_SortedByDate;

    // From catalog item ids to instance ids.
    ItemIndex MyCars_SortedByItemID;
    ItemIndex MyMotorcycles_SortedByItemID;
    ItemIndex MyWeapons_SortedByItemID;
    ByID<std::string> MyGear_SortedByItemID;
    ByID<std::string> MyClothes_SortedByItemID;
    ByID<std::string> MyLootBoxes_SortedByItemID;

    EquipmentSlot CurrentVehicle;
    CurrentWeapons_Json CurrentWeapons;
    CurrentGear_Json CurrentGear;
    CurrentClothes_Json CurrentClothes;
    Inventory SafehouseInventory;

private:
    void Load(const InventoryItem& item);
    VehicleInstance& Enter(const Vehicle& definition, const InventoryItem& item);
    WeaponInstance& Enter(const Weapon& definition, const InventoryItem& item);
    GearInstance& Enter(const Gear& definition, const InventoryItem& item);
    ClothesInstance& Enter(const Clothes& definition, const InventoryItem& item);
    LootBoxInstance& Enter(const LootBox& definition, const InventoryItem& item);
    ItemIndex& IndexOf(const Vehicle& definition);
};

}  // namespace game
