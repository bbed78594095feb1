/*
 * Trades in smuggled goods through the player's warehouse. Buying turns money into stock as far as
 * there is room. Selling takes the load out of the stock, rolls how the delivery goes and pays its
 * earning. If the delivery is caught, one of the free vehicles is impounded as well, and its
 * release time and fee are kept with it in the garage.
 */
#include "rules/trading/Transports.h"
#include "server/functions/trading/Deliveries.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Payment.h"
#include "server/steps/Rewards.h"

namespace server {
namespace {

Reply SmugglingBuy(Call& call) {
    using namespace SmugglingBuyReply;
    const Cargo order = ReadCargo(call, SMUGGLING_TRADE, NO_UNIT);
    Player& player = call.Player;
    const Cargo stock = CargoOf(player.WarehouseInventory);
    // With a limit of 100 and 70 in stock the room is 30, so an order of 31 is refused as
    // OVER_LIMIT. A full warehouse gives INVENTORY_FULL whatever the size of the order.
    const std::int64_t room = call.Tuning.WarehouseData.InventoryLimit - CountOf(stock);

    RefuseWithPenalty(call);
    RefuseIf(!player.bWarehouse, NO_WAREHOUSE);
    RefuseIf(room <= 0, INVENTORY_FULL);
    RefuseIf(CountOf(order) > room, OVER_LIMIT);
    PayOrRefuse(call, {.Money = WorthOf(order, MarketOf(call.Tuning.SmugglingPrices))}, EPaymentMethod::Money);

    SetCargo(player.WarehouseInventory, Joined(stock, order));
    return BOUGHT;
}

// All the free vehicles are on the road, and any of them may be the one that is stopped.
void ImpoundOneOfTheConvoy(Call& call) {
    // Pointers, so that the changes below land in the player's own garage and not in copies. They
    // hold as long as nothing is added to or removed from Vehicles.
    std::vector<WarehouseGarageInstance_Json*> convoy;
    for (auto& vehicle : call.Player.WarehouseGarage.Vehicles) {
        if (!vehicle.bIsImpounded) convoy.push_back(&vehicle);
    }
    WarehouseGarageInstance_Json& stopped = *call.Luck.Pick(convoy);
    const auto [until, fee] = ImpoundOf(call, stopped.ItemID);
    stopped.bIsImpounded = true;
    stopped.ImpoundTime = until;
    stopped.UnimpoundFee = fee;
}

Reply SmugglingSell(Call& call) {
    using namespace SmugglingSellReply;
    const Cargo load = ReadCargo(call, SMUGGLING_TRADE, NO_UNIT);
    Player& player = call.Player;
    const Cargo stock = CargoOf(player.WarehouseInventory);

    RefuseWithPenalty(call);
    RefuseIf(!player.bWarehouse, NO_WAREHOUSE);
    StartCooldownOrRefuse(call, player.Smuggling, call.Tuning.CooldownTimes.Smuggling);
    RefuseIf(!Covers(stock, load), STOCK_SHORT);
    RefuseIf(player.WarehouseGarage.Vehicles.empty(), NO_VEHICLE);
    RefuseIf(CountOf(load) > HaulCapacity(call.Tuning, player.WarehouseGarage.Vehicles), OVERLOADED);

    const Delivery delivery = RollDelivery(call, load, MarketOf(call.Tuning.SmugglingPrices),
                                           call.Content.Get<DeliveryTuning>().SmugglingChance);
    // The whole load leaves the stock, whether or not the delivery is caught.
    SetCargo(player.WarehouseInventory, Without(stock, load));
    player.AddMoney(delivery.Earning);
    const Reply rewards =
        Settle(call, EOutcome::Won, delivery.Experience).With({{JsonKeys::Earning, delivery.Earning}});
    if (!delivery.bIsCaught) return rewards.With({{JsonKeys::Result, DELIVERED}});

    // This comes before the reply is built, so that the garage in it shows the vehicle as
    // impounded.
    ImpoundOneOfTheConvoy(call);
    return rewards.With(Itemize(SMUGGLING_TRADE, delivery.Seized))
        .With({{JsonKeys::Result, CAUGHT}, {JsonKeys::Garage, player.WarehouseGarage}});
}

const Function BUY{API::SmugglingBuy, SmugglingBuy};
const Function SELL{API::SmugglingSell, SmugglingSell};

}  // namespace
}  // namespace server
