#include "game/account/items/Portraits.h"

#include "game/account/items/Items.h"

namespace game {
namespace {

template <class Item>
Sprite DearestNewAt(int level, const std::vector<std::string>& byPrice, const ItemTable<Item>& table) {
    for (const std::string& id : byPrice | std::views::reverse) {
        if (const Item& item = table.At(id); item.bIsBuyable && item.Unlock == level) return PortraitOf(item);
    }
    return {};
}

}  // namespace

Sprite PortraitOf(const Vehicle& vehicle) {
    return Sprite::Named(vehicle.ID + "-views#1");
}

Sprite PortraitOf(const Weapon& weapon) {
    return Sprite::Named(weapon.ID);
}

Sprite PortraitOf(const Gear& gear) {
    return Sprite::Named(gear.ID + "#2");
}

Sprite PortraitOfContainer(std::string_view itemID) {
    return Sprite::Named(itemID == Catalog::YELLOW_CONTAINER_ID ? "PrizeYellowContainer" : "PrizeGreenContainer");
}

Sprite PortraitOfNewStock(int level) {
    const Catalog& catalog = AllItems();
    if (Sprite car = DearestNewAt(level, catalog.AllCars_SortedByPrice, catalog.AllVehicles)) return car;
    if (Sprite weapon = DearestNewAt(level, catalog.AllWeapons_SortedByPrice, catalog.AllWeapons)) return weapon;
    return Sprite::Named("PrizeKeys");
}

}  // namespace game
