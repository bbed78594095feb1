#include "rules/Limits.h"
#include "rules/homes/Homes.h"
#include "server/runner/Function.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

Reply UpgradeSafe(Call& call) {
    const EPaymentMethod method = ReadPaymentMethod(call, "PaymentMethod");
    Player& player = call.Player;

    RefuseWithPenalty(call);
    RefuseIf(player.SafeCapacity.Level >= MAX_SAFE_LEVEL, SAFE_FULLY_UPGRADED);
    PayOrRefuse(call, SafeUpgradeCost(player.SafeCapacity), method);

    EnlargeSafe(player);
    return SAFE_UPGRADED;
}

const Function FUNCTION{API::UpgradeSafe, UpgradeSafe};

}  // namespace
}  // namespace server
