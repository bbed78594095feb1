#include "rules/AccountCodes.h"
#include "server/runner/Function.h"

namespace server {
namespace {

Reply GetGang(Call& call) {
    const Gang* gang = call.World.FindGangOf(call.Player);
    return gang ? Reply(*gang) : Reply(NO_GANG);
}

const Function FUNCTION{API::GetGang, GetGang, {.bNeedsCharacter = false}};

}  // namespace
}  // namespace server
