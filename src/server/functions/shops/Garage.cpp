// What a player does with the vehicles in the garage.

#include "rules/shops/ShopCodes.h"
#include "server/functions/shops/Shopping.h"
#include "server/runner/Function.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

// The hold is checked before anything changes, so an impounded vehicle cannot be turned into
// money. The local vehicle is a separate value, so its price and its id can still be read whatever
// happens to the inventory.
Reply SellVehicle(Call& call) {
    const auto vehicle = ReadInstance<VehicleInstance>(call);
    RefuseIfImpounded(call, vehicle);

    call.Player.AddMoney(vehicle.GetSalePrice(call.Tuning));
    Discard(call.Player, vehicle.InstanceID);
    return VEHICLE_SOLD;
}

Reply RepairVehicle(Call& call) {
    // The codes 2 and 3 are already taken by ReadInstance, so this function's own refusals start
    // at 4.
    constexpr int FULL_ARMOR = 4;
    auto vehicle = ReadInstance<VehicleInstance>(call);
    RefuseWithPenalty(call);
    RefuseIfImpounded(call, vehicle);
    // Without this check a player would pay for a repair that changes nothing.
    RefuseIf(!vehicle.IsDamaged(), FULL_ARMOR);

    Charge(call, vehicle.GetRepairCosts(call.Tuning));
    vehicle.Repair();
    // ReadInstance returns the vehicle by value, so the repair exists only in this local until Put
    // stores it.
    Put(call.Player, vehicle);
    return VEHICLE_REPAIRED;
}

// Coins open the gate at any time, and money only once the hold is over.
Reply UnimpoundVehicle(Call& call) {
    constexpr int NOT_IMPOUNDED = 4;
    auto vehicle = ReadInstance<VehicleInstance>(call);
    const bool bPaysMoney = ReadPaymentMethod(call, "PaymentMethod") == EPaymentMethod::Money;
    RefuseWithPenalty(call);
    RefuseIf(!vehicle.bIsImpounded, NOT_IMPOUNDED);
    const TimeSpan left = ImpoundTimeLeft(call, vehicle);
    // With ten minutes left, a player who pays money is refused and told the ten minutes, while
    // one who pays coins goes on to the charge. Once nothing is left, both may pay.
    RefuseIf(bPaysMoney && left > TimeSpan::zero(), {{JsonKeys::Time, left}});

    Charge(call, vehicle.UnimpoundFee);
    vehicle.Unimpound();
    Put(call.Player, vehicle);
    return VEHICLE_RELEASED;
}

Reply AbandonVehicle(Call& call) {
    constexpr int NOT_IMPOUNDED = 4;
    const auto vehicle = ReadInstance<VehicleInstance>(call);
    // Giving a vehicle up is only for one that is held. Nothing is charged and nothing is paid
    // out, unlike in SellVehicle.
    RefuseIf(!vehicle.bIsImpounded, NOT_IMPOUNDED);

    Discard(call.Player, vehicle.InstanceID);
    return VEHICLE_ABANDONED;
}

Reply LowerConditionVehicle(Call& call) {
    constexpr int ALREADY_ZERO = 4;
    auto vehicle = ReadInstance<VehicleInstance>(call);
    RefuseWithPenalty(call);
    // A condition that is already at zero is refused before the charge, as there is nothing left
    // to lower.
    RefuseIf(vehicle.Condition <= 0, ALREADY_ZERO);

    Charge(call, vehicle.GetLowerLevelCosts(call.Tuning));
    vehicle.Condition = 0;
    Put(call.Player, vehicle);
    return CONDITION_LOWERED;
}

// Chooses the vehicle in use, or none, and names it.
Reply UpdateVehicle(Call& call) {
    // The id comes from inside the "Vehicle" object and not from "InstanceID", so ReadInstance
    // does not fit here. The lookup codes move up to 3 and 4, since 2 tells that the object names
    // no vehicle.
    enum { NO_VEHICLE = 2, NO_INSTANCE, WRONG_ITEM };
    const std::optional<Fields> choice = call.Arguments.ObjectOrNone("Vehicle");
    // When the call has no "Vehicle", this reset is the whole change, and the player is left with
    // no vehicle in use.
    call.Player.CurrentVehicle.reset();
    if (!choice) return VEHICLE_SAVED;

    RefuseIf(!choice->Has(JsonParameterKeys::CurrentVehicle), NO_VEHICLE);
    auto vehicle = OwnedOrRefuse<VehicleInstance>(call, choice->Text(JsonParameterKeys::CurrentVehicle),
                                                  {NO_INSTANCE, WRONG_ITEM});
    RefuseIfImpounded(call, vehicle);

    // An empty result is stored as well, which is how an earlier nickname goes away.
    vehicle.Nickname = ReadNickname(*choice, JsonParameterKeys::CurrentVehicleNickname);
    Put(call.Player, vehicle);
    call.Player.CurrentVehicle = vehicle.InstanceID;
    return VEHICLE_SAVED;
}

const Function FUNCTIONS[] = {{API::SellVehicle, SellVehicle},
                              {API::RepairVehicle, RepairVehicle},
                              {API::UnimpoundVehicle, UnimpoundVehicle},
                              {API::AbandonVehicle, AbandonVehicle},
                              {API::LowerConditionVehicle, LowerConditionVehicle},
                              {API::UpdateVehicle, UpdateVehicle}};

}  // namespace
}  // namespace server
