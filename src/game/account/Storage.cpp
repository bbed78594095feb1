#include "game/account/Storage.h"

#include "game/account/AccountManager.h"
#include "strings/Formats.h"

namespace game {

Storage Storage::Garage() {
    const auto& home = Account().SafehouseInventory;
    return {home.Garage, Account().InventoryLimits.GarageLimits.at(home.Level)};
}

Storage Storage::Armory() {
    const auto& home = Account().SafehouseInventory;
    return {home.Armory, Account().InventoryLimits.ArmoryLimits.at(home.Level)};
}

std::string Storage::Text() const {
    return Format(Formats::Ratio, Count, Limit);
}

}  // namespace game
