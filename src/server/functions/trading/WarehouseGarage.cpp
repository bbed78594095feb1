/*
 * Buys, sells, releases and abandons the vehicles of a player's warehouse. All but buying find the
 * vehicle through OwnVehicle, which refuses a player without a warehouse and an id that is not in
 * the garage. What can be done then depends on whether the vehicle is impounded: a free one can be
 * sold, an impounded one can be released for its fee or abandoned.
 */
#include "server/functions/trading/Transports.h"
#include "server/runner/Function.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

Reply WarehouseBuyVehicle(Call& call) {
    using namespace WarehouseBuyVehicleReply;
    const std::string itemID = call.Arguments.Text("ItemID");
    const EPaymentMethod method = ReadPaymentMethod(call, "PaymentMethod");
    WarehouseGarage_Json& garage = call.Player.WarehouseGarage;

    RefuseWithPenalty(call);
    RefuseIf(!call.Player.bWarehouse, NO_WAREHOUSE);
    const Vehicle& vehicle = TransportOnSale(call, itemID, {WRONG_ITEM, NO_ITEM, LEVEL_TOO_LOW});
    // Impounded vehicles stay in the list, so they take up places too. With a limit of 5, the
    // fifth vehicle can be bought and the sixth is refused.
    RefuseIf(std::ssize(garage.Vehicles) >= call.Tuning.WarehouseData.GarageLimit, GARAGE_FULL);
    PayOrRefuse(call, vehicle.GetPrices(call.Tuning), method);

    return {{JsonKeys::InstanceID, ParkTransport(call, garage, vehicle)}};
}

// The reference points into the garage's list, so it must not be used after a vehicle has been
// added or removed.
WarehouseGarageInstance_Json& OwnVehicle(Call& call, std::string_view id) {
    using namespace WarehouseVehicleReply;
    RefuseIf(!call.Player.bWarehouse, NO_WAREHOUSE);
    return OrRefuse(FindTransport(call.Player.WarehouseGarage, id), NOT_FOUND);
}

Reply WarehouseSellVehicle(Call& call) {
    using namespace WarehouseVehicleReply;
    const std::string id = call.Arguments.Text("ID");

    const WarehouseGarageInstance_Json& vehicle = OwnVehicle(call, id);
    RefuseIf(vehicle.bIsImpounded, {{JsonKeys::ImpoundTime, vehicle.ImpoundTime},
                                    {JsonKeys::Fee, vehicle.UnimpoundFee.Money},
                                    {JsonKeys::FeeCoins, vehicle.UnimpoundFee.Coins}});
    const Vehicle& model = OrRefuse(call.Items.AllVehicles.Find(vehicle.ItemID), NO_ITEM);

    call.Player.AddMoney(TransportSalePrice(call.Tuning, model));
    RemoveTransport(call.Player.WarehouseGarage, id);
    return DONE;
}

Reply WarehouseUnimpoundVehicle(Call& call) {
    using namespace WarehouseVehicleReply;
    const std::string id = call.Arguments.Text("ID");
    const EPaymentMethod method = ReadPaymentMethod(call, "PaymentMethod");

    RefuseWithPenalty(call);
    WarehouseGarageInstance_Json& vehicle = OwnVehicle(call, id);
    RefuseIf(!vehicle.bIsImpounded, NOT_IMPOUNDED);
    // Until its time is up, only coins get it out.
    RefuseIf(method == EPaymentMethod::Money && vehicle.ImpoundTime > call.Now, WRONG_ARGUMENT);
    // The refusal above compares strictly: with an ImpoundTime of 1000, money is turned down at
    // 999 and accepted at 1000.
    PayOrRefuse(call, vehicle.UnimpoundFee, method);

    // ImpoundTime and UnimpoundFee keep their old values, so only this flag tells whether the
    // vehicle is held.
    vehicle.bIsImpounded = false;
    return DONE;
}

Reply WarehouseAbandonVehicle(Call& call) {
    using namespace WarehouseVehicleReply;
    const std::string id = call.Arguments.Text("ID");

    RefuseIf(!OwnVehicle(call, id).bIsImpounded, NOT_IMPOUNDED);
    RemoveTransport(call.Player.WarehouseGarage, id);
    return DONE;
}

const Function BUY{API::WarehouseBuyVehicle, WarehouseBuyVehicle};
const Function SELL{API::WarehouseSellVehicle, WarehouseSellVehicle};
const Function UNIMPOUND{API::WarehouseUnimpoundVehicle, WarehouseUnimpoundVehicle};
const Function ABANDON{API::WarehouseAbandonVehicle, WarehouseAbandonVehicle};

}  // namespace
}  // namespace server
