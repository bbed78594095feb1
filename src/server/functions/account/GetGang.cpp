#include "rules/AccountCodes.h"
#include "server/functions/gang/Treasury.h"
#include "server/runner/Function.h"
#include "server/steps/Gangs.h"

namespace server {
namespace {

// A player whose account has been erased cannot be hunted down any more, so a bounty on them is called off.
Reply GetGang(Call& call) {
    Gang* gang = call.World.FindGangOf(call.Player);
    if (!gang) return NO_GANG;
    const auto isGone = [&](const BountyItem_Json& bounty) { return !call.World.FindPlayer(bounty.ID); };
    ReturnToGang(*gang, RemoveBounties(*gang, isGone));
    return Reply(*gang).With({{JsonKeys::Targets, TargetsLeft(*gang, call.Player)}});
}

const Function FUNCTION{API::GetGang, GetGang, {.bNeedsCharacter = false}};

}  // namespace
}  // namespace server
