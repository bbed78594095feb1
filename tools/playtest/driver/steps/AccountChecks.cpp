// The game books most prices and rewards by itself, so every play-through ends by holding its books against the
// server's.

#include <fmt/ranges.h>

#include <ranges>
#include <set>

#include "game/account/AccountManager.h"
#include "local/LocalServer.h"
#include "playtest/driver/Step.h"
#include "rules/trading/Trade.h"
#include "server/functions/driving/Runs.h"

namespace playtest {
namespace {

using namespace game;

// One line for each inventory entry.
using ItemList = std::set<std::string>;

void List(ItemList& items, const auto& item, int count) {
    // The instance ID keeps two of the same item apart in the set. A weapon A with two uses left
    // and instance 7 becomes "A x2 (7)".
    items.insert(fmt::format("{} x{} ({})", item.ItemID, count, item.InstanceID));
}

// The game keeps each kind in a map of its own, while the server has a single inventory. A kind
// left out here would show up as missing from the game. The counts must match the server's
// remaining uses, which are taken as 1 where it has none.
ItemList ItemsOf(const Belongings& owned) {
    ItemList items;
    for (const auto& [id, vehicle] : owned.MyVehicles) List(items, vehicle, 1);
    for (const auto& [id, weapon] : owned.MyWeapons) List(items, weapon, weapon.Count());
    for (const auto& [id, gear] : owned.MyGear) List(items, gear, 1);
    for (const auto& [id, clothes] : owned.MyClothes) List(items, clothes, 1);
    for (const auto& [id, stack] : owned.MyLootBoxes) List(items, stack, stack.NumofInstances);
    return items;
}

ItemList ItemsOf(const server::Player& player) {
    ItemList items;
    for (const InventoryItem& item : player.Inventory) List(items, item, item.RemainingUses.value_or(1));
    return items;
}

ItemList TransportsOf(const auto& vehicles) {
    ItemList list;
    for (const auto& vehicle : vehicles) {
        // Being impounded is part of the line, so a vehicle that only one side has impounded
        // counts as a difference.
        list.insert(fmt::format("{} ({}){}", vehicle.ItemID, vehicle.ID, vehicle.bIsImpounded ? " impounded" : ""));
    }
    return list;
}

template <class T>
void ExpectSame(std::string_view what, const T& inGame, const T& onServer) {
    // Throws at the first difference, so the order of the checks below decides which one is
    // reported. Both values are printed whole.
    if (inGame != onServer) throw Failure("{}: the game has {}, but the server has {}", what, inGame, onServer);
}

}  // namespace

PLAYTEST_FINAL_CHECK(Books) {
    // A run that ends before an account has been loaded has no books to compare.
    if (!AccountManager::Singleton || !Account().bIsInitialized) return;
    const AccountManager& account = Account();
    server::Player player = session.Stored(account.ID);
    // In the middle of a race the server holds the bet, which the game has yet to book.
    const auto race = player.Recall<server::OpenRace>();
    // The stake is returned only when it explains the difference exactly. With a bet of 200, a
    // game at 1000 and a server at 800 match, and the stake goes back. If the game has booked the
    // bet too, both stand at 800 and nothing is changed. The player is a local copy, which the
    // comparisons below then use.
    if (race && account.GetTotalMoney() == player.GetTotalMoney() + race->Bet) race->ReturnStake(player);
    ExpectSame("cash", account.Money.Cash, player.Money.Cash);
    ExpectSame("safe", account.Money.Safe, player.Money.Safe);
    ExpectSame("bank", account.Bank, player.Bank);
    ExpectSame("coins", account.Coins, player.Coins);
    ExpectSame("experience", account.Experience, player.Experience);
    // Compared as sets, since the two sides list their items in different orders.
    ExpectSame("items", ItemsOf(account), ItemsOf(player));
    ExpectSame("deposit limit", account.DepositMoney.Limit, player.Deposit.Limit);
    ExpectSame("businesses", account.Businesses, player.Businesses);
    ExpectSame("goods", CargoOf(account.MyWarehouse), CargoOf(player.WarehouseInventory));
    // The game's garage is a map and the server's a plain list, so the keys are dropped before
    // both go through the same function.
    ExpectSame("transports", TransportsOf(account.MyWarehouse.Garage | std::views::values),
               TransportsOf(player.WarehouseGarage.Vehicles));
}

}  // namespace playtest
