/*
 * Lets gang members buy, sell, release and give up the vehicles of the gang's garage, with money
 * moving through the gang's safe. The three functions that act on a parked vehicle start with
 * ReadGangVehicle, which checks the member's permission and finds the vehicle, and then they test
 * whether it is impounded. Selling needs a vehicle that is free, while releasing and abandoning
 * need one that is held.
 */
#include "server/functions/trading/Transports.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Gangs.h"

namespace server {
namespace {

// Other members use the garage too, so every result tells the game what is in it by now.
Reply WithGarage(int result, const Gang& gang) {
    return GangResult(result, gang).With({{JsonKeys::Garage, gang.Garage}});
}

Reply GangBuyVehicle(Call& call) {
    using namespace GangBuyVehicleReply;
    const std::string itemID = call.Arguments.Text("ItemID");

    Gang& gang = MembershipOrRefuse(call, EGangPermissions::Garage, FORBIDDEN).Gang;
    const Vehicle& vehicle = TransportOnSale(call, itemID, {WRONG_ITEM, NO_ITEM, LEVEL_TOO_LOW});
    // The garage is checked before the safe is touched, so a full garage costs the gang nothing.
    if (std::ssize(gang.Garage.Vehicles) >= GangGarageLimit(call.Tuning, gang.Level)) {
        Refuse(WithGarage(GARAGE_FULL, gang));
    }
    PayFromSafeOrRefuse(gang, vehicle.GetPrices(call.Tuning).Money, SAFE_SHORT);

    const std::string id = ParkTransport(call, gang.Garage, vehicle);
    return WithGarage(BOUGHT, gang).With({{JsonKeys::InstanceID, id}});
}

// The vehicle that a call names, and its owner.
struct GangVehicle {
    // Both members are references, so changes reach the gang itself, and Vehicle must not be used
    // once the transport is removed. The type is written with its namespace because the member has
    // the same name.
    server::Gang& Gang;
    GangGarageInstance_Json& Vehicle;
};

GangVehicle ReadGangVehicle(Call& call) {
    using namespace GangVehicleReply;
    const std::string id = call.Arguments.Text("ID");
    Gang& gang = MembershipOrRefuse(call, EGangPermissions::Garage, FORBIDDEN).Gang;
    return {gang, OrRefuse(FindTransport(gang.Garage, id), WithGarage(NOT_FOUND, gang))};
}

Reply GangSellVehicle(Call& call) {
    using namespace GangSellVehicleReply;
    // The const covers only the pair of references and not what they refer to, so the safe and the
    // garage can still be changed through them.
    const auto [gang, vehicle] = ReadGangVehicle(call);
    if (vehicle.bIsImpounded) Refuse(WithGarage(IMPOUNDED, gang));
    // The garage entry holds only an item id, and the sale price is worked out from the catalog's
    // model.
    const Vehicle& model = OrRefuse(call.Items.AllVehicles.Find(vehicle.ItemID), GangVehicleReply::NO_ITEM);

    // The game has asked whether to go ahead although the safe cannot hold it all.
    AddClamped(gang.Safe.Money, TransportSalePrice(call.Tuning, model), 0, gang.Safe.Capacity);
    RemoveTransport(gang.Garage, vehicle.ID);
    return WithGarage(SOLD, gang);
}

Reply GangUnimpoundVehicle(Call& call) {
    using namespace GangUnimpoundReply;
    const auto [gang, vehicle] = ReadGangVehicle(call);
    if (!vehicle.bIsImpounded) Refuse(WithGarage(NOT_IMPOUNDED, gang));
    // A gang has no way to pay its way out early: with ten minutes left the call is refused with
    // that time, whatever the safe holds.
    if (vehicle.ImpoundTime > call.Now) {
        Refuse(GangResult(STILL_HELD, gang).With({{JsonKeys::Time, TimeLeft(call, vehicle.ImpoundTime)}}));
    }
    PayFromSafeOrRefuse(gang, vehicle.UnimpoundFee, SAFE_SHORT);

    // Only the flag is cleared. The old time and fee stay behind, which does no harm here because
    // they are read after the flag has been tested, and the next arrest overwrites them.
    vehicle.bIsImpounded = false;
    return WithGarage(RELEASED, gang);
}

Reply GangAbandonVehicle(Call& call) {
    using namespace GangAbandonReply;
    const auto [gang, vehicle] = ReadGangVehicle(call);
    // A vehicle that is not held has to be sold instead, as abandoning pays nothing back.
    if (!vehicle.bIsImpounded) Refuse(WithGarage(NOT_IMPOUNDED, gang));

    RemoveTransport(gang.Garage, vehicle.ID);
    return WithGarage(ABANDONED, gang);
}

const Function BUY{API::GangBuyVehicle, GangBuyVehicle};
const Function SELL{API::GangSellVehicle, GangSellVehicle};
const Function UNIMPOUND{API::GangUnimpoundVehicle, GangUnimpoundVehicle};
const Function ABANDON{API::GangAbandonVehicle, GangAbandonVehicle};

}  // namespace
}  // namespace server
