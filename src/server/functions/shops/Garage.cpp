// What a player does with the vehicles in the garage.

#include "server/functions/shops/Shopping.h"
#include "server/runner/Function.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

Reply SellVehicle(Call& call) {
    constexpr int SOLD = 5;
    const auto vehicle = ReadInstance<VehicleInstance>(call);
    RefuseIfImpounded(call, vehicle);

    call.Player.AddMoney(vehicle.GetSalePrice(call.Tuning));
    Discard(call.Player, vehicle.InstanceID);
    return SOLD;
}

Reply RepairVehicle(Call& call) {
    enum { FULL_ARMOR = 4, REPAIRED = 6 };
    auto vehicle = ReadInstance<VehicleInstance>(call);
    RefuseWithPenalty(call);
    RefuseIfImpounded(call, vehicle);
    RefuseIf(!vehicle.IsDamaged(), FULL_ARMOR);

    Charge(call, vehicle.GetRepairCosts(call.Tuning));
    vehicle.Repair();
    Put(call.Player, vehicle);
    return REPAIRED;
}

// Coins open the gate at any time, and money only once the hold is over.
Reply UnimpoundVehicle(Call& call) {
    enum { NOT_IMPOUNDED = 4, RELEASED };
    auto vehicle = ReadInstance<VehicleInstance>(call);
    const bool bPaysMoney = ReadPaymentMethod(call, "PaymentMethod") == EPaymentMethod::Money;
    RefuseWithPenalty(call);
    RefuseIf(!vehicle.bIsImpounded, NOT_IMPOUNDED);
    const TimeSpan left = ImpoundTimeLeft(call, vehicle);
    RefuseIf(bPaysMoney && left > TimeSpan::zero(), {{JsonKeys::Time, left}});

    Charge(call, vehicle.UnimpoundFee);
    vehicle.Unimpound();
    Put(call.Player, vehicle);
    return RELEASED;
}

Reply AbandonVehicle(Call& call) {
    enum { NOT_IMPOUNDED = 4, ABANDONED };
    const auto vehicle = ReadInstance<VehicleInstance>(call);
    RefuseIf(!vehicle.bIsImpounded, NOT_IMPOUNDED);

    Discard(call.Player, vehicle.InstanceID);
    return ABANDONED;
}

Reply LowerConditionVehicle(Call& call) {
    enum { ALREADY_ZERO = 4, LOWERED };
    auto vehicle = ReadInstance<VehicleInstance>(call);
    RefuseWithPenalty(call);
    RefuseIf(vehicle.Condition <= 0, ALREADY_ZERO);

    Charge(call, vehicle.GetLowerLevelCosts(call.Tuning));
    vehicle.Condition = 0;
    Put(call.Player, vehicle);
    return LOWERED;
}

// Chooses the vehicle in use, or none, and names it.
Reply UpdateVehicle(Call& call) {
    enum { NO_VEHICLE = 2, NO_INSTANCE, WRONG_ITEM, SAVED };
    const std::optional<Fields> choice = call.Arguments.ObjectOrNone("Vehicle");
    call.Player.CurrentVehicle.reset();
    if (!choice) return SAVED;

    RefuseIf(!choice->Has(JsonParameterKeys::CurrentVehicle), NO_VEHICLE);
    auto vehicle = OwnedOrRefuse<VehicleInstance>(call, choice->Text(JsonParameterKeys::CurrentVehicle),
                                                  {NO_INSTANCE, WRONG_ITEM});
    RefuseIfImpounded(call, vehicle);

    vehicle.Nickname = ReadNickname(*choice, JsonParameterKeys::CurrentVehicleNickname);
    Put(call.Player, vehicle);
    call.Player.CurrentVehicle = vehicle.InstanceID;
    return SAVED;
}

const Function FUNCTIONS[] = {{API::SellVehicle, SellVehicle},
                              {API::RepairVehicle, RepairVehicle},
                              {API::UnimpoundVehicle, UnimpoundVehicle},
                              {API::AbandonVehicle, AbandonVehicle},
                              {API::LowerConditionVehicle, LowerConditionVehicle},
                              {API::UpdateVehicle, UpdateVehicle}};

}  // namespace
}  // namespace server
