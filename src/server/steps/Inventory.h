#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "rules/items/ItemInstances.h"
#include "server/runner/Call.h"

// A player's items, as the same instance types that the game uses. An instance is a copy: change it, then Put it.
namespace server {

// Oldest first. `Instance` is VehicleInstance, WeaponInstance, GearInstance, ClothesInstance or LootBoxInstance.
template <class Instance>
std::vector<Instance> AllOwned(const Player& player, const Catalog& catalog);

// By instance id. Empty if the player has no such item of that class.
template <class Instance>
std::optional<Instance> FindOwned(const Call& call, std::string_view instanceID);
// By catalog id: the oldest of them.
template <class Instance>
std::optional<Instance> FindOwnedItem(const Call& call, std::string_view itemID);

template <class Instance>
void Put(Player& player, const Instance& instance);

// Removes an item, and empties any slot that held it.
void Discard(Player& player, std::string_view instanceID);

// Each gives the player an item, without asking about room or price. A second copy of a weapon that can be carried
// as a pair joins the first, and containers join their stack.
VehicleInstance Grant(Call& call, const Vehicle& vehicle);
WeaponInstance Grant(Call& call, const Weapon& weapon);
GearInstance Grant(Call& call, const Gear& gear);
ClothesInstance Grant(Call& call, const Clothes& clothes);
LootBoxInstance Grant(Call& call, const LootBox& container, int count);

// Brings the armour points up, or down, to what the worn gear gives.
void ResetArmorPoints(Call& call);

// The places taken, of which a pair of weapons takes two, and those still free in the player's home.
int GarageCount(const Player& player);
int ArmoryCount(const Player& player);
int GarageRoom(const Call& call);
int ArmoryRoom(const Call& call);

}  // namespace server
