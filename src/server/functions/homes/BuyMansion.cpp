#include "rules/Property.h"
#include "rules/homes/Homes.h"
#include "server/runner/Function.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

Reply BuyMansion(Call& call) {
    const EPaymentMethod method = ReadPaymentMethod(call, "PaymentMethod");
    Player& player = call.Player;

    RefuseWithPenalty(call);
    RefuseIf(player.InventoryLevel >= MANSION_STORAGE_LEVEL, MANSION_ALREADY_BOUGHT);
    PayOrRefuse(call, PropertyCost(call.Tuning, call.Tuning.MansionPrice), method);

    player.InventoryLevel = MANSION_STORAGE_LEVEL;
    return MANSION_BOUGHT;
}

const Function FUNCTION{API::BuyMansion, BuyMansion};

}  // namespace
}  // namespace server
