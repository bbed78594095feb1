#include "rules/AccountCodes.h"
#include "server/runner/Function.h"

namespace server {
namespace {

// The game's texts promise this. Until it is over, a login can take the request back.
constexpr std::chrono::days GRACE_PERIOD{30};

Reply DeletionRequest(Call& call) {
    RefuseIf(call.Account.DeleteAt.has_value(), ALREADY_MARKED_FOR_DELETION);
    call.Account.DeleteAt = call.Now + GRACE_PERIOD;
    return MARKED_FOR_DELETION;
}

const Function FUNCTION{API::DeletionRequest, DeletionRequest, {.bNeedsCharacter = false}};

}  // namespace
}  // namespace server
