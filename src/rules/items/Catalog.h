#pragma once

#include <array>
#include <deque>
#include <map>
#include <string>
#include <string_view>
#include <vector>

#include "rules/items/ItemDefinitions.h"

namespace rules {

// The definitions of one class, in the catalog's order. They stay where they are for as long as the table lives.
template <class T>
class ItemTable {
public:
    const T* Find(std::string_view id) const {
        const auto position = Positions.find(id);
        return position == Positions.end() ? nullptr : &Definitions[position->second];
    }

    // For an id that is known to be listed; throws DataError otherwise.
    const T& At(std::string_view id) const {
        if (const T* definition = Find(id)) return *definition;
        throw DataError(id);
    }

    void Add(T definition) {
        if (!Positions.emplace(definition.ID, Definitions.size()).second) throw DataError(definition.ID);
        Definitions.push_back(std::move(definition));
    }

    auto begin() const { return Definitions.begin(); }
    auto end() const { return Definitions.end(); }
    std::size_t size() const { return Definitions.size(); }

private:
    std::deque<T> Definitions;
    std::map<std::string, std::size_t, std::less<>> Positions;
};

// Every item of the game. The lists hold item ids, cheapest first and otherwise in the catalog's order.
struct Catalog {
    using IDs = std::vector<std::string>;

    static constexpr std::string_view BLUE_CONTAINER_ID = "09_002";
    static constexpr std::string_view GREEN_CONTAINER_ID = "09_003";
    static constexpr std::string_view YELLOW_CONTAINER_ID = "09_004";

    // Throws DataError, naming the item and its field, at the first malformed item.
    static Catalog Parse(const std::vector<CatalogItem>& items);

    // The two steps of Parse. An item of an unknown class is passed over.
    void Add(const CatalogItem& item);
    void Sort();

    ItemTable<Vehicle> AllVehicles;
    ItemTable<Weapon> AllWeapons;
    ItemTable<Gear> AllGear;
    ItemTable<Clothes> AllClothes;
    ItemTable<LootBox> AllLootBoxes;

    IDs AllCars_SortedByPrice;
    IDs AllMotorcycle_SortedByPrice;
    IDs AllWeapons_SortedByPrice;
    IDs AllGear_SortedByPrice;
    IDs AllMaleClothes_SortedByPrice;
    IDs AllFemaleClothes_SortedByPrice;
    // The rivals of a street race: cars that are no special edition.
    std::array<IDs, Vehicle::NUM_OF_RACE_TIERS> AllVehicles_SortedByRaceTier;
};

}  // namespace rules
