/*
 * Relates catalog items to containers: an item id to its kind of container, a kind to its drop
 * table, and a car or weapon to its entry in such a table.
 */
#include "rules/trading/Containers.h"

#include <algorithm>

#include "strings/ItemTypes.h"

namespace rules {

std::optional<EContainer> FindContainer(std::string_view itemID) {
    const auto found = std::ranges::find(CONTAINER_IDS, itemID);
    if (found == CONTAINER_IDS.end()) return std::nullopt;
    // The position serves as the enum's value, so both must keep the same order.
    return static_cast<EContainer>(found - CONTAINER_IDS.begin());
}

const ContainerDrops_Json& DropTableOf(EContainer kind, const Tuning& tuning) {
    const auto& tables = tuning.ContainerDrops;
    if (kind == EContainer::Blue) return tables.BlueContainer;
    return kind == EContainer::Green ? tables.GreenContainer : tables.YellowContainer;
}

std::optional<int> CarKeyOf(const Vehicle& vehicle) {
    if (vehicle.Type != EVehicleType::Car) return std::nullopt;
    if (vehicle.Feature) return NUM_OF_CAR_KEYS - 1;
    // What the dealer does not sell belongs to the police or to a warehouse.
    if (!vehicle.bIsBuyable || vehicle.Unlock < 1 || vehicle.Unlock > NUM_OF_CAR_KEYS) return std::nullopt;
    // `Unlock` counts from 1 and entries from 0: 1 gives 0, and 4 gives 3, the entry that cars
    // with `Feature` share.
    return vehicle.Unlock - 1;
}

int WeaponBoxOf(const Weapon& weapon) {
    return weapon.Class == StringLibrary::ItemTypes::Pistol ? 0 : 1;
}

}  // namespace rules
