#include "game/account/state/Belongings.h"

#include <algorithm>

#include "game/account/Notifications.h"
#include "game/account/items/Items.h"
#include "strings/ItemTypes.h"

namespace game {
namespace {

template <class Instance, class Definition>
Instance& Store(ByID<Instance>& instances, std::vector<std::string>& byDate, const Definition& definition,
                const InventoryItem& item) {
    const auto [entry, bIsNew] = instances.try_emplace(item.InstanceID, definition, item);
    if (bIsNew) byDate.push_back(item.InstanceID);
    return entry->second;
}

template <class Equipment>
EquipmentSlot ReadSlot(const Equipment& equipment, int category) {
    const EquipmentSlot* slot = FindSlot(equipment, category);
    return slot ? *slot : std::nullopt;
}

template <class Equipment>
void WriteSlot(Equipment& equipment, int category, EquipmentSlot instanceID) {
    if (EquipmentSlot* slot = FindSlot(equipment, category)) *slot = std::move(instanceID);
}

template <class Instance>
void EmptyIfUnowned(EquipmentSlot& slot, const ByID<Instance>& owned) {
    if (slot && !owned.contains(*slot)) slot.reset();
}

template <class Equipment, class Instance>
void EmptyUnownedSlots(Equipment& equipment, const ByID<Instance>& owned) {
    for (const auto slot : Equipment::SLOTS) EmptyIfUnowned(equipment.*slot, owned);
}

}  // namespace

void Belongings::LoadInventory(std::vector<InventoryItem> inventory) {
    *this = {};
    std::ranges::stable_sort(inventory, {}, &InventoryItem::PurchaseDate);
    for (const InventoryItem& item : inventory) {
        try {
            Load(item);
        } catch (const DataError&) {
            Log::Warning("The owned item {} is not in the catalog", item.ItemID);
        }
    }
}

void Belongings::Load(const InventoryItem& item) {
    if (item.Class == ItemTypes::Car || item.Class == ItemTypes::Motorcycle) {
        Enter(AllItems().AllVehicles.At(item.ItemID), item);
    } else if (item.Class == ItemTypes::Weapon) {
        Enter(AllItems().AllWeapons.At(item.ItemID), item);
    } else if (item.Class == ItemTypes::Gear) {
        Enter(AllItems().AllGear.At(item.ItemID), item);
    } else if (item.Class == ItemTypes::Clothes) {
        Enter(AllItems().AllClothes.At(item.ItemID), item);
    } else if (item.Class == ItemTypes::LootBox) {
        Enter(AllItems().AllLootBoxes.At(item.ItemID), item);
    }
}

void Belongings::DropInvalidEquipment() {
    EmptyIfUnowned(CurrentVehicle, MyVehicles);
    EmptyUnownedSlots(CurrentWeapons, MyWeapons);
    EmptyUnownedSlots(CurrentGear, MyGear);
    EmptyUnownedSlots(CurrentClothes, MyClothes);
    CurrentClothes.TakeOffCovered();
}

VehicleInstance& Belongings::NewVehicle(const std::string& itemID, const std::string& instanceID,
                                        const TextMap& customData) {
    VehicleInstance& vehicle =
        Enter(AllItems().AllVehicles.At(itemID), {.InstanceID = instanceID, .CustomData = customData});
    // Unlike one found at login, it arrives free when its hold is over.
    if (vehicle.bIsImpounded && vehicle.ImpoundTime <= Time::Now()) vehicle.Unimpound();
    ++SafehouseInventory.Garage;
    return vehicle;
}

void Belongings::RemoveVehicle(std::string instanceID) {
    const auto removed = MyVehicles.extract(instanceID);
    if (!removed) return;
    std::erase(MyVehicles_SortedByDate, instanceID);
    IndexOf(*removed.mapped().Definition).Remove(removed.mapped().ItemID, instanceID);
    EmptyIfUnowned(CurrentVehicle, MyVehicles);
    --SafehouseInventory.Garage;
}

void Belongings::ImpoundVehicle(std::string_view instanceID, TimeSpan hold, const Prices_Json& fee) {
    VehicleInstance* vehicle = FindByID(MyVehicles, instanceID);
    if (!vehicle) return;
    vehicle->Impound(Time::Now() + hold, fee);
    Notifications::SetupNotification(Notifications::IMPOUND, instanceID);
}

WeaponInstance& Belongings::NewWeapon(const std::string& itemID, const std::string& instanceID, int numofItems,
                                      const TextMap& customData) {
    WeaponInstance* weapon = FindByID(MyWeapons, instanceID);
    if (weapon) {
        weapon->AddInstance();
    } else {
        weapon = &Enter(AllItems().AllWeapons.At(itemID),
                        {.InstanceID = instanceID, .RemainingUses = numofItems, .CustomData = customData});
    }
    SafehouseInventory.Armory += numofItems;
    return *weapon;
}

void Belongings::RemoveWeapon(std::string instanceID) {
    const auto removed = MyWeapons.extract(instanceID);
    if (!removed) return;
    std::erase(MyWeapons_SortedByDate, instanceID);
    MyWeapons_SortedByItemID.Remove(removed.mapped().ItemID, instanceID);
    EmptyUnownedSlots(CurrentWeapons, MyWeapons);
    SafehouseInventory.Armory -= removed.mapped().Count();
}

GearInstance* Belongings::NewGear(const std::string& itemID, const std::string& instanceID, const TextMap& customData) {
    if (MyGear_SortedByItemID.contains(itemID)) return nullptr;
    return &Enter(AllItems().AllGear.At(itemID), {.InstanceID = instanceID, .CustomData = customData});
}

ClothesInstance* Belongings::NewClothes(const std::string& itemID, const std::string& instanceID,
                                        const TextMap& customData) {
    if (MyClothes_SortedByItemID.contains(itemID)) return nullptr;
    return &Enter(AllItems().AllClothes.At(itemID), {.InstanceID = instanceID, .CustomData = customData});
}

void Belongings::RemoveGear(std::string instanceID) {
    const auto removed = MyGear.extract(instanceID);
    if (!removed) return;
    std::erase(MyGear_SortedByDate, instanceID);
    MyGear_SortedByItemID.erase(removed.mapped().ItemID);
    EmptyUnownedSlots(CurrentGear, MyGear);
}

LootBoxInstance& Belongings::NewLootBox(std::string_view itemID, const std::string& instanceID, int numofItems) {
    LootBoxInstance& stack = Enter(AllItems().AllLootBoxes.At(itemID), {.InstanceID = instanceID, .RemainingUses = 0});
    stack.AddInstance(numofItems);
    return stack;
}

LootBoxInstance& Belongings::NewLootBoxFromID(std::string_view itemID, const std::string& instanceID, int numofItems) {
    const std::string* ownedStack = FindByID(MyLootBoxes_SortedByItemID, itemID);
    return NewLootBox(itemID, ownedStack ? *ownedStack : instanceID, numofItems);
}

void Belongings::RemoveLootBox(std::string instanceID) {
    LootBoxInstance* stack = FindByID(MyLootBoxes, instanceID);
    if (!stack || --stack->NumofInstances > 0) return;
    MyLootBoxes_SortedByItemID.erase(stack->ItemID);
    MyLootBoxes.erase(instanceID);
}

int Belongings::CountLootBoxes(std::string_view itemID) const {
    const std::string* stack = FindByID(MyLootBoxes_SortedByItemID, itemID);
    return stack ? MyLootBoxes.at(*stack).NumofInstances : 0;
}

EquipmentSlot Belongings::GetCurrentWeapon(int category) const {
    return ReadSlot(CurrentWeapons, category);
}

EquipmentSlot Belongings::GetCurrentGear(int category) const {
    return ReadSlot(CurrentGear, category);
}

EquipmentSlot Belongings::GetCurrentClothes(int category) const {
    return ReadSlot(CurrentClothes, category);
}

void Belongings::UpdateCurrentWeapon(int category, EquipmentSlot instanceID) {
    WriteSlot(CurrentWeapons, category, std::move(instanceID));
}

void Belongings::UpdateCurrentClothes(int category, EquipmentSlot instanceID) {
    WriteSlot(CurrentClothes, category, std::move(instanceID));
}

int Belongings::GetWornArmor() const {
    int armor = 0;
    for (const auto slot : CurrentGear_Json::SLOTS) {
        if (const EquipmentSlot& worn = CurrentGear.*slot) armor += MyGear.at(*worn).Definition->Armor;
    }
    return armor;
}

VehicleInstance& Belongings::Enter(const Vehicle& definition, const InventoryItem& item) {
    IndexOf(definition).AddNew(definition.ID, item.InstanceID);
    return Store(MyVehicles, MyVehicles_SortedByDate, definition, item);
}

WeaponInstance& Belongings::Enter(const Weapon& definition, const InventoryItem& item) {
    MyWeapons_SortedByItemID.AddNew(definition.ID, item.InstanceID);
    return Store(MyWeapons, MyWeapons_SortedByDate, definition, item);
}

GearInstance& Belongings::Enter(const Gear& definition, const InventoryItem& item) {
    MyGear_SortedByItemID.emplace(definition.ID, item.InstanceID);
    return Store(MyGear, MyGear_SortedByDate, definition, item);
}

ClothesInstance& Belongings::Enter(const Clothes& definition, const InventoryItem& item) {
    MyClothes_SortedByItemID.emplace(definition.ID, item.InstanceID);
    return Store(MyClothes, MyClothes_SortedByDate, definition, item);
}

LootBoxInstance& Belongings::Enter(const LootBox& definition, const InventoryItem& item) {
    MyLootBoxes_SortedByItemID.emplace(definition.ID, item.InstanceID);
    return MyLootBoxes.try_emplace(item.InstanceID, definition, item).first->second;
}

ItemIndex& Belongings::IndexOf(const Vehicle& definition) {
    return definition.Type == EVehicleType::Car ? MyCars_SortedByItemID : MyMotorcycles_SortedByItemID;
}

}  // namespace game
