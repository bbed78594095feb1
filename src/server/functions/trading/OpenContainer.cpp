/*
 * Opens a container and gives the caller its money, its coins and perhaps a car and a weapon. The
 * container is used up before anything is drawn, by a cooldown for the free one and by taking one
 * off the stack for the others. The tuning's drop table picks an entry for the car and one for the
 * weapon, and a weighted draw then picks the item within that entry. An item for which there is no
 * room is turned into money.
 */
#include <algorithm>
#include <cmath>

#include "rules/trading/Containers.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/DailyJobs.h"
#include "server/steps/Draws.h"
#include "server/steps/Inventory.h"
#include "server/steps/Tutorial.h"
#include "strings/API.h"

namespace server {
namespace {

constexpr int UNKNOWN_ITEM = 2;
constexpr int MISSING_AD_KEY = 3;
constexpr int WRONG_AD_KEYS = 4;
constexpr int NO_DROP_TABLE = 6;
constexpr int NO_ITEMS = 7;

constexpr std::string_view AD_UNIT = "BlueContainer";

// Only the free container is ever opened after an ad.
void CheckAdReward(const Call& call, EContainer kind) {
    // A call without either key claims no ad and passes. One key without the other is refused.
    if (!call.Arguments.Has("Key1") && !call.Arguments.Has("Key2")) return;
    RefuseIf(!call.Arguments.Has("Key1") || !call.Arguments.Has("Key2"), MISSING_AD_KEY);
    const bool bWatched = call.Arguments.Number("Key1") > 0 && call.Arguments.Text("Key2") == AD_UNIT;
    // The keys are refused for any other kind even when ads are off. For the free container they
    // have to be right only while ads are on.
    RefuseIf(kind != EContainer::Blue || (call.Tuning.bAreAdsOn && !bWatched), WRONG_AD_KEYS);
}

void UseUp(Call& call, EContainer kind) {
    if (kind == EContainer::Blue)
        return StartCooldownOrRefuse(call, call.Player.BlueContainer, call.Tuning.CooldownTimes.BlueContainer);
    // The stack is a local value, so the lower count has to be put back to take effect.
    LootBoxInstance stack = OrRefuse(FindOwnedItem<LootBoxInstance>(call, IDOf(kind)), NO_CONTAINER);
    --stack.NumofInstances;
    Put(call.Player, stack);
}

// Within an entry, what costs four times as much is half as likely.
template <class Item>
const Item* DrawItem(Call& call, const std::vector<float>& chances, const ItemTable<Item>& items, auto entryOf) {
    const auto entry = DrawRow(call.Luck, chances);
    // The row draw may come out empty, and then the container simply holds no such item.
    if (!entry) return nullptr;
    std::vector<const Item*> candidates;
    for (const Item& item : items) {
        // The price must be above 0 because the weight below divides by its square root.
        if (item.Price > 0 && entryOf(item) == *entry) candidates.push_back(&item);
    }
    RefuseIf(candidates.empty(), NO_ITEMS);
    // An item priced 100 weighs 1/10 and one priced 400 weighs 1/20, so the cheaper one comes up
    // twice as often.
    return candidates[call.Luck.WeightedIndex(candidates, [](const Item* item) { return 1 / std::sqrt(item->Price); })];
}

template <class Instance, class Item>
Drops_Json::Item_Json GrantOrSell(Call& call, const Item* item, int room) {
    if (!item) return {};
    // With room the item is granted and Sold keeps its default. Without room no instance id is
    // given, and only the sale value is reported.
    if (room > 0) return {.ID = item->ID, .InstanceID = Grant(call, *item).InstanceID};
    // The game reads a price of 0 as a granted item.
    return {.ID = item->ID, .Sold = std::max<std::int64_t>(Instance(*item, {}).GetSalePrice(call.Tuning), 1)};
}

// Draws a container's contents from the table that the game shows, and gives them to the caller.
Reply OpenContainer(Call& call) {
    const LootBox* container = call.Items.AllLootBoxes.Find(call.Arguments.Text("ID"));
    RefuseIf(!container, UNKNOWN_ITEM);
    const EContainer kind = OrRefuse(FindContainer(container->ID), NO_DROP_TABLE);
    CheckAdReward(call, kind);
    UseUp(call, kind);

    const ContainerDrops_Json& table = DropTableOf(kind, call.Tuning);
    const Vehicle* car = DrawItem(call, table.CarKey, call.Items.AllVehicles, CarKeyOf);
    const Weapon* weapon = DrawItem(call, table.WeaponBox, call.Items.AllWeapons, WeaponBoxOf);
    Drops_Json drops{.Money = call.Luck.Between(table.Money.at(0), table.Money.at(1)),
                     .Coins = static_cast<int>(call.Luck.Between(table.Coins.at(0), table.Coins.at(1))),
                     .Car = GrantOrSell<VehicleInstance>(call, car, GarageRoom(call)),
                     .Weapon = GrantOrSell<WeaponInstance>(call, weapon, ArmoryRoom(call))};
    // Cars and weapons are measured against separate rooms, so either one, both or neither may
    // have been sold.
    drops.MoneySold = drops.Car.Sold + drops.Weapon.Sold;

    call.Player.AddMoney(drops.Money + drops.MoneySold);
    call.Player.AddCoins(drops.Coins);
    // Only the money drawn from the table counts for the daily job, not what came from sold items.
    AdvanceDailyJob(call, EDailyJobType::Money, drops.Money);
    PassTutorialStep(call.Player, TutorialSteps::CONTAINER);
    return drops;
}

const Function FUNCTION{API::OpenContainer, OpenContainer};

}  // namespace
}  // namespace server
