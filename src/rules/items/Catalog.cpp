#include "rules/items/Catalog.h"

#include <fmt/format.h>

#include <algorithm>

#include "strings/ItemTypes.h"

namespace rules {
namespace {

template <class T>
std::vector<const T*> CheapestFirst(const ItemTable<T>& table) {
    std::vector<const T*> sorted;
    for (const T& definition : table) sorted.push_back(&definition);
    std::ranges::stable_sort(sorted, {}, &ShopItem::Price);
    return sorted;
}

}  // namespace

Catalog Catalog::Parse(const std::vector<CatalogItem>& items) {
    Catalog catalog;
    for (const CatalogItem& item : items) catalog.Add(item);
    catalog.Sort();
    return catalog;
}

void Catalog::Add(const CatalogItem& item) try {
    namespace Type = StringLibrary::ItemTypes;
    if (item.Class == Type::Car) return AllVehicles.Add(Vehicle(item, EVehicleType::Car));
    if (item.Class == Type::Motorcycle) return AllVehicles.Add(Vehicle(item, EVehicleType::Motorcycle));
    if (item.Class == Type::Weapon) return AllWeapons.Add(Weapon(item));
    if (item.Class == Type::Gear) return AllGear.Add(Gear(item));
    if (item.Class == Type::Clothes) return AllClothes.Add(Clothes(item));
    if (item.Class == Type::LootBox) return AllLootBoxes.Add(LootBox(item));
} catch (const DataError& error) {
    throw DataError(fmt::format("{}: {}", item.ItemID, error.what()));
}

void Catalog::Sort() {
    for (const Vehicle* vehicle : CheapestFirst(AllVehicles)) {
        const bool bIsCar = vehicle->Type == EVehicleType::Car;
        (bIsCar ? AllCars_SortedByPrice : AllMotorcycle_SortedByPrice).push_back(vehicle->ID);
        if (bIsCar && !vehicle->Feature) AllVehicles_SortedByRaceTier[vehicle->RaceTier].push_back(vehicle->ID);
    }
    for (const Weapon* weapon : CheapestFirst(AllWeapons)) AllWeapons_SortedByPrice.push_back(weapon->ID);
    for (const Gear* gear : CheapestFirst(AllGear)) AllGear_SortedByPrice.push_back(gear->ID);
    for (const Clothes* clothes : CheapestFirst(AllClothes)) {
        if (clothes->Type == EClothesType::Male) AllMaleClothes_SortedByPrice.push_back(clothes->ID);
        if (clothes->Type == EClothesType::Female) AllFemaleClothes_SortedByPrice.push_back(clothes->ID);
    }
}

}  // namespace rules
