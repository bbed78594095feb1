// A driver signs on with a leader, and off again.

#include "rules/heist/HeistCodes.h"
#include "server/functions/heist/Registration.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Inventory.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

using namespace HeistDriverCodes;

constexpr int WITHDRAWN = 1;

void CheckVehicle(const Call& call, std::string_view instanceID) {
    const auto vehicle = OrRefuse(FindOwned<VehicleInstance>(call, instanceID), NOT_AT_HAND);
    RefuseIf(vehicle.bIsImpounded, NOT_AT_HAND);
    RefuseIf(vehicle.Definition->Seats < MIN_HEIST_SEATS, TOO_FEW_SEATS);
}

// It names only what has changed. The rest stands, unless it is to be overridden or was promised to somebody else.
Reply HeistDriver(Call& call) {
    const std::string leader = call.Arguments.Text("Leader");
    const bool bOverrides = call.Arguments.Flag("Override");
    const auto vehicle = call.Arguments.Has("Vehicle") ? std::optional(call.Arguments.Text("Vehicle")) : std::nullopt;
    const auto area = call.Arguments.Has("Area") ? std::optional(call.Arguments.Int("Area", 0, NUM_OF_HEIST_AREAS - 1))
                                                 : std::nullopt;
    RefuseIf(!vehicle && !area, MISSING_ARGUMENT);
    RefuseIf(leader == call.Player.ID || !call.World.FindPlayer(leader), WRONG_ARGUMENT);

    RefuseWithPenalty(call);
    RefuseIf(call.Level() < call.Tuning.LevelLimits.Heist, LEVEL_TOO_LOW);
    RefuseIf(call.Player.Heist > call.Now, {{JsonKeys::Time, TimeLeft(call, call.Player.Heist)}});
    if (vehicle) CheckVehicle(call, *vehicle);

    auto registration = call.Player.Recall<HeistRegistration>();
    if (bOverrides || !registration || !registration->HoldsFor(leader, call.Now)) registration = {.Leader = leader};
    if (vehicle) registration->Vehicle = vehicle;
    if (area) registration->Area = area;
    registration->Expiry = call.Now + HEIST_REGISTRATION_LIFETIME;
    call.Player.Remember(*registration);
    call.Player.Forget<UntoldHeist>();
    return REGISTERED;
}

// If the leader was quicker, it answers with the result of their heist, once. The balances go with it, since a refresh
// may have brought the takings already. Once the next heist is open, a login has brought the last one.
Reply HeistDriverLeave(Call& call) {
    const auto untold = call.Player.Heist > call.Now ? call.Player.Recall<UntoldHeist>() : std::nullopt;
    call.Player.Forget<HeistRegistration>();
    call.Player.Forget<UntoldHeist>();
    return untold ? Reply(*untold).With(MoneyBalances(call.Player)) : Reply(WITHDRAWN);
}

const Function REGISTER{API::HeistDriver, HeistDriver};
const Function WITHDRAW{API::HeistDriverLeave, HeistDriverLeave};

}  // namespace
}  // namespace server
