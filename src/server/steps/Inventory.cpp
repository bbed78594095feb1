#include "server/steps/Inventory.h"

#include <algorithm>
#include <stdexcept>

#include "strings/ItemTypes.h"

namespace server {
namespace {

template <class Instance>
constexpr auto TABLE_OF = nullptr;
template <>
constexpr auto TABLE_OF<VehicleInstance> = &Catalog::AllVehicles;
template <>
constexpr auto TABLE_OF<WeaponInstance> = &Catalog::AllWeapons;
template <>
constexpr auto TABLE_OF<GearInstance> = &Catalog::AllGear;
template <>
constexpr auto TABLE_OF<ClothesInstance> = &Catalog::AllClothes;
template <>
constexpr auto TABLE_OF<LootBoxInstance> = &Catalog::AllLootBoxes;

template <class Instance>
std::optional<Instance> ToInstance(const InventoryItem& item, const Catalog& catalog) {
    const auto* definition = (catalog.*TABLE_OF<Instance>).Find(item.ItemID);
    return definition ? std::optional{Instance{*definition, item}} : std::nullopt;
}

template <class Instance>
std::optional<Instance> FindBy(const Call& call, std::string InventoryItem::*id, std::string_view wanted) {
    const auto item = std::ranges::find(call.Player.Inventory, wanted, id);
    return item == call.Player.Inventory.end() ? std::nullopt : ToInstance<Instance>(*item, call.Items);
}

const InventoryItem& AddEntry(Call& call, const ItemBase& definition, std::string_view itemClass,
                              std::optional<int> count = std::nullopt) {
    return call.Player.Inventory.emplace_back(definition.ID, call.Player.NewID(), std::string{itemClass},
                                              ToEpoch(call.Now), count);
}

template <class Equipment>
void Unequip(Equipment& equipment, std::string_view instanceID) {
    for (const auto slot : Equipment::SLOTS) {
        if (equipment.*slot == instanceID) (equipment.*slot).reset();
    }
}

}  // namespace

template <class Instance>
std::vector<Instance> AllOwned(const Player& player, const Catalog& catalog) {
    std::vector<Instance> owned;
    for (const InventoryItem& item : player.Inventory) {
        if (auto instance = ToInstance<Instance>(item, catalog)) owned.push_back(*std::move(instance));
    }
    return owned;
}

template <class Instance>
std::optional<Instance> FindOwned(const Call& call, std::string_view instanceID) {
    return FindBy<Instance>(call, &InventoryItem::InstanceID, instanceID);
}

template <class Instance>
std::optional<Instance> FindOwnedItem(const Call& call, std::string_view itemID) {
    return FindBy<Instance>(call, &InventoryItem::ItemID, itemID);
}

template <class Instance>
void Put(Player& player, const Instance& instance) {
    const auto item = std::ranges::find(player.Inventory, instance.InstanceID, &InventoryItem::InstanceID);
    if (item == player.Inventory.end()) throw std::logic_error{"the item is not this player's"};
    if constexpr (std::same_as<Instance, LootBoxInstance>) {
        item->RemainingUses = instance.NumofInstances;
        if (instance.NumofInstances <= 0) player.Inventory.erase(item);
    } else {
        item->CustomData = instance.CustomData();
        if constexpr (std::same_as<Instance, WeaponInstance>) item->RemainingUses = instance.Count();
    }
}

#define FOR_INSTANCE(Instance)                                                     \
    template std::vector<Instance> AllOwned(const Player&, const Catalog&);        \
    template std::optional<Instance> FindOwned(const Call&, std::string_view);     \
    template std::optional<Instance> FindOwnedItem(const Call&, std::string_view); \
    template void Put(Player&, const Instance&)
FOR_INSTANCE(VehicleInstance);
FOR_INSTANCE(WeaponInstance);
FOR_INSTANCE(GearInstance);
FOR_INSTANCE(ClothesInstance);
FOR_INSTANCE(LootBoxInstance);
#undef FOR_INSTANCE

void Discard(Player& player, std::string_view instanceID) {
    // The view may point into the very slot or entry that is about to go.
    const std::string id{instanceID};
    std::erase_if(player.Inventory, [&](const InventoryItem& item) { return item.InstanceID == id; });
    if (player.CurrentVehicle == id) player.CurrentVehicle.reset();
    Unequip(player.CurrentWeapons, id);
    Unequip(player.CurrentGear, id);
    Unequip(player.CurrentClothes, id);
}

VehicleInstance Grant(Call& call, const Vehicle& vehicle) {
    return {vehicle,
            AddEntry(call, vehicle, vehicle.Type == EVehicleType::Car ? ItemTypes::Car : ItemTypes::Motorcycle)};
}

WeaponInstance Grant(Call& call, const Weapon& weapon) {
    auto owned = FindOwnedItem<WeaponInstance>(call, weapon.ID);
    if (!owned || !weapon.bCanDualWield || owned->bIsDualWield)
        return {weapon, AddEntry(call, weapon, ItemTypes::Weapon, 1)};
    owned->AddInstance();
    Put(call.Player, *owned);
    return *owned;
}

GearInstance Grant(Call& call, const Gear& gear) {
    return {gear, AddEntry(call, gear, ItemTypes::Gear)};
}

ClothesInstance Grant(Call& call, const Clothes& clothes) {
    return {clothes, AddEntry(call, clothes, ItemTypes::Clothes)};
}

LootBoxInstance Grant(Call& call, const LootBox& container, int count) {
    auto stack = FindOwnedItem<LootBoxInstance>(call, container.ID);
    if (!stack) return {container, AddEntry(call, container, ItemTypes::LootBox, count)};
    stack->AddInstance(count);
    Put(call.Player, *stack);
    return *stack;
}

void ResetArmorPoints(Call& call) {
    int armor = 0;
    for (const auto slot : CurrentGear_Json::SLOTS) {
        const auto worn = FindOwned<GearInstance>(call, (call.Player.CurrentGear.*slot).value_or(""));
        if (worn) armor += worn->Definition->Armor;
    }
    call.Player.ArmorPoints = armor;
}

int GarageCount(const Player& player) {
    return static_cast<int>(std::ranges::count_if(player.Inventory, [](const InventoryItem& item) {
        return item.Class == ItemTypes::Car || item.Class == ItemTypes::Motorcycle;
    }));
}

int ArmoryCount(const Player& player) {
    int count = 0;
    for (const InventoryItem& item : player.Inventory) {
        if (item.Class == ItemTypes::Weapon) count += item.RemainingUses.value_or(1);
    }
    return count;
}

int GarageRoom(const Call& call) {
    return call.Tuning.InventoryLimits.GarageLimits.at(call.Player.InventoryLevel) - GarageCount(call.Player);
}

int ArmoryRoom(const Call& call) {
    return call.Tuning.InventoryLimits.ArmoryLimits.at(call.Player.InventoryLevel) - ArmoryCount(call.Player);
}

}  // namespace server
