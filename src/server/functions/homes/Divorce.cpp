#include "rules/homes/Marriage.h"
#include "server/functions/homes/Proposals.h"
#include "server/runner/Erasure.h"
#include "server/runner/Function.h"
#include "server/steps/Marriage.h"

namespace server {
namespace {

Reply Divorce(Call& call) {
    RefuseIf(!call.Player.Married, DivorceCode::NotMarried);
    EndMarriage(call.World, call.Player);
    return DivorceCode::Divorced;
}

void CutAllTies(Call& leaving) {
    EndMarriage(leaving.World, leaving.Player);
    WithdrawProposals(leaving);
}

const Function FUNCTION{API::Divorce, Divorce};
const OnErasure ERASURE{CutAllTies};

}  // namespace
}  // namespace server
