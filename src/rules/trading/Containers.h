#pragma once

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "rules/items/Catalog.h"

// What both sides know about the port's containers and what is in them.
namespace rules {

enum class EContainer { Blue, Green, Yellow };

// By EContainer.
inline constexpr std::array CONTAINER_IDS{Catalog::BLUE_CONTAINER_ID, Catalog::GREEN_CONTAINER_ID,
                                          Catalog::YELLOW_CONTAINER_ID};
inline constexpr int NUM_OF_CAR_KEYS = 4;
inline constexpr int NUM_OF_WEAPON_BOXES = 2;

// The refusals that the game acts on: of a purchase, and of an opening.
inline constexpr int OVER_CONTAINER_LIMIT = 5;
inline constexpr int NO_CONTAINER = 5;

// The contents of one opened container.
struct Drops_Json {
    // Without an `ID` there was none. One that had no room at home was sold on the spot, and has no instance.
    struct Item_Json {
        std::optional<std::string> ID;
        std::optional<std::string> InstanceID;
        std::int64_t Sold = 0;
    };

    std::int64_t Money = 0;
    int Coins = 0;
    Item_Json Car;
    Item_Json Weapon;
    std::int64_t MoneySold = 0;
};
BOOST_DESCRIBE_STRUCT(Drops_Json::Item_Json, (), (ID, InstanceID, Sold))
BOOST_DESCRIBE_STRUCT(Drops_Json, (), (Money, Coins, Car, Weapon, MoneySold))

constexpr std::string_view IDOf(EContainer kind) {
    return CONTAINER_IDS.at(static_cast<std::size_t>(kind));
}
std::optional<EContainer> FindContainer(std::string_view itemID);
const ContainerDrops_Json& DropTableOf(EContainer kind, const Tuning& tuning);

// The entry of a drop table's `CarKey` that a vehicle comes under; empty for one that no container holds.
std::optional<int> CarKeyOf(const Vehicle& vehicle);
// The same for `WeaponBox`: pistols have a box of their own.
int WeaponBoxOf(const Weapon& weapon);

}  // namespace rules
