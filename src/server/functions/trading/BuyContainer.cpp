/*
 * Sells loot boxes that are containers of the port, for coins only. The checks go from the item to
 * the size of the caller's stack, and the payment comes last before the grant.
 */
#include "rules/trading/Containers.h"
#include "server/runner/Function.h"
#include "server/steps/Inventory.h"
#include "server/steps/Payment.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

constexpr int UNKNOWN_ITEM = 2;
constexpr int NOT_OF_THE_PORT = 3;
constexpr int NOT_BUYABLE = 4;

// Adds containers to the caller's stack of that kind, for coins.
Reply BuyContainer(Call& call) {
    const LootBox* container = call.Items.AllLootBoxes.Find(call.Arguments.Text("ItemID"));
    const int amount = call.Arguments.Int("BuyAmount", 1);

    RefuseIf(!container, UNKNOWN_ITEM);
    RefuseIf(!FindContainer(container->ID), NOT_OF_THE_PORT);
    RefuseIf(container->Coins <= 0, NOT_BUYABLE);
    const auto stack = FindOwnedItem<LootBoxInstance>(call, container->ID);
    // With a limit of 100 and a stack of 95, an amount of 5 passes and 6 is refused. Subtracting
    // the stack instead of adding the amount keeps a huge amount from overflowing, and it also
    // bounds the multiplication in the price below.
    RefuseIf(amount > MAX_CONTAINERS - (stack ? stack->NumofInstances : 0), OVER_CONTAINER_LIMIT);
    PayOrRefuse(call, {.Coins = amount * container->GetCoinPrice(call.Tuning)}, EPaymentMethod::Coins);

    return {{JsonKeys::InstanceID, Grant(call, *container, amount).InstanceID}};
}

const Function FUNCTION{API::BuyContainer, BuyContainer};

}  // namespace
}  // namespace server
