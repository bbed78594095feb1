#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Inventory.h"

namespace server {
namespace {

constexpr int TOO_MANY_CONTAINERS = 0;

Reply ShakeAndWin(Call& call) {
    StartCooldownOrRefuse(call, call.Player.ShakeAndWin, call.Tuning.CooldownTimes.ShakeAndWin);
    const LootBoxInstance stack = Grant(call, call.Items.AllLootBoxes.At(Catalog::GREEN_CONTAINER_ID), 1);
    RefuseIf(stack.NumofInstances > MAX_CONTAINERS, TOO_MANY_CONTAINERS);
    return {{JsonKeys::InstanceID, stack.InstanceID}};
}

const Function FUNCTION{API::ShakeAndWin, ShakeAndWin};

}  // namespace
}  // namespace server
