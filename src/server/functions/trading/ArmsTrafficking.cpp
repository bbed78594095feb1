/*
 * Lets gang members stock up on arms with the money in the gang's safe and deliver them in one of
 * the gang's vehicles. A purchase moves money out of the safe and goods into the inventory. A sale
 * takes the load out of the inventory, rolls the delivery and pays what it earned into the safe,
 * up to its capacity. When the delivery is caught, the vehicle is impounded and the player goes to
 * jail, but the part that was not seized still earns. Both work directly on the shared gang, so
 * refusals also report its current stores.
 */
#include "server/functions/trading/Deliveries.h"
#include "server/functions/trading/Transports.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Gangs.h"
#include "server/steps/Offers.h"
#include "server/steps/Rewards.h"

namespace server {
namespace {

// Other members trade too, so every result tells the game what the gang has by now.
Reply WithStores(int result, const Gang& gang) {
    return GangResult(result, gang).With({{JsonKeys::Inventory, gang.Inventory}, {JsonKeys::Garage, gang.Garage}});
}

Reply ArmsTraffickingBuy(Call& call) {
    using namespace ArmsBuyReply;
    const Cargo order = ReadCargo(call, ARMS_TRADE, NO_BOX);

    Gang& gang = MembershipOrRefuse(call, EGangPermissions::ArmsTrafficking, FORBIDDEN).Gang;
    const Cargo stock = CargoOf(gang.Inventory);
    // With a limit of 50 and 45 in stock, the room is 5, and an order of 8 is over the limit. With
    // 50 in stock the room is 0, and the answer is that the inventory is full. The room can be
    // negative when the stock is above the limit.
    const std::int64_t room = ArmsLimit(call.Tuning, gang.Level) - CountOf(stock);
    if (CountOf(order) > room) Refuse(WithStores(room <= 0 ? INVENTORY_FULL : OVER_LIMIT, gang));
    const std::int64_t price = AgreedWorth(call, order, MarketOf(call.Tuning.ArmsTraffickingPrices));
    // AgreedWorth has already matched the price with the one shown to the player, so this only
    // asks whether the safe can pay it.
    if (gang.Safe.Money < price) Refuse(WithStores(SAFE_SHORT, gang));

    gang.Safe.Money -= price;
    SetCargo(gang.Inventory, Joined(stock, order));
    return WithStores(BOUGHT, gang);
}

// Returns a reference into the gang's own garage, so that the caller's changes to the vehicle
// last. The vehicle must exist, be free of an impound and be back from its last trip before its
// capacity is compared with the load.
GangGarageInstance_Json& ReadyVehicle(const Call& call, Gang& gang, std::string_view id, const Cargo& load) {
    using namespace ArmsSellReply;
    GangGarageInstance_Json* vehicle = FindTransport(gang.Garage, id);
    if (!vehicle) Refuse(WithStores(VEHICLE_GONE, gang));
    if (vehicle->bIsImpounded) Refuse(WithStores(VEHICLE_IMPOUNDED, gang));
    if (vehicle->NextTime > call.Now) Refuse(WithStores(VEHICLE_IN_USE, gang));
    const auto& payload = OrRefuse(call.Tuning.GetTransportVehicleData(vehicle->ItemID), NO_TRANSPORT_DATA);
    RefuseIf(CountOf(load) > payload.CapacityBox, OVERLOADED);
    return *vehicle;
}

Reply Arrest(Call& call, const Gang& gang, GangGarageInstance_Json& vehicle, const Delivery& delivery) {
    using namespace ArmsSellReply;
    const auto [until, fee] = ImpoundOf(call, vehicle.ItemID);
    vehicle.bIsImpounded = true;
    vehicle.ImpoundTime = until;
    // Only the money part of the fee is kept, because a gang pays from its safe.
    vehicle.UnimpoundFee = fee.Money;

    const Reply terms = SendToJail(call.Player, call.Now, call.Content.Get<DeliveryTuning>().ArmsJail)
                            .With(Settle(call, EOutcome::Lost, delivery.Experience))
                            .With(Itemize(ARMS_TRADE, delivery.Seized));
    // The hitman job is tried first, and a player's location is offered only when there was no
    // job, so an arrest brings one offer at most.
    if (const auto job = MaybeOfferHitmanJob(call))
        return terms.With(*job).With(WithStores(CAUGHT_WITH_HITMAN_JOB, gang));
    const auto location = MaybeOfferPlayerLocation(call);
    return terms.With(WithStores(CAUGHT, gang)).With(ResultWithOffer(location, CAUGHT, CAUGHT_WITH_PLAYER_LOCATION));
}

Reply ArmsTraffickingSell(Call& call) {
    using namespace ArmsSellReply;
    const std::string vehicleID = call.Arguments.Text("VehicleID");
    const Cargo load = ReadCargo(call, ARMS_TRADE, NO_BOX);

    RefuseWithPenalty(call);
    const auto [gang, member] = MembershipOrRefuse(call, EGangPermissions::ArmsTrafficking, FORBIDDEN);
    StartCooldownOrRefuse(call, call.Player.ArmsTrafficking, call.Tuning.CooldownTimes.ArmsTrafficking);
    // The load is taken out of this stock further down, so the stock must cover it first.
    if (!Covers(CargoOf(gang.Inventory), load)) Refuse(WithStores(STOCK_SHORT, gang));
    GangGarageInstance_Json& vehicle = ReadyVehicle(call, gang, vehicleID, load);

    const Delivery delivery = RollDelivery(call, load, MarketOf(call.Tuning.ArmsTraffickingPrices),
                                           ArmsChance(call.Tuning, call.Player.Experience));
    // The whole load leaves the stock, caught or not. What was seized only lowers the earning.
    SetCargo(gang.Inventory, Without(CargoOf(gang.Inventory), load));
    // This also marks the vehicle as in use, since ReadyVehicle refuses it until this time has
    // passed.
    vehicle.NextTime = call.Now + std::chrono::minutes{call.Content.Get<DeliveryTuning>().VehicleMinutes};
    // A safe of 1000 that holds 950 is only filled up to 1000 by a delivery worth 200. The reply
    // and the member's total use the value returned here and not delivery.Earning, while the
    // experience still follows delivery.Earning.
    const std::int64_t earning = AddClamped(gang.Safe.Money, delivery.Earning, 0, gang.Safe.Capacity);
    AddClamped(member.ArmsTrafficking, earning, 0, MAX_MONEY);

    const Reply takings{{JsonKeys::Earning, earning}};
    if (delivery.bIsCaught) return takings.With(Arrest(call, gang, vehicle, delivery));
    return takings.With(Settle(call, EOutcome::Won, delivery.Experience)).With(WithStores(DELIVERED, gang));
}

const Function BUY{API::ArmsTraffickingBuy, ArmsTraffickingBuy};
const Function SELL{API::ArmsTraffickingSell, ArmsTraffickingSell};

}  // namespace
}  // namespace server
