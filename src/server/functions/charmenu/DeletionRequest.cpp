#include "server/runner/Function.h"

namespace server {
namespace {

constexpr int MARKED = 0;
constexpr int ALREADY_MARKED = 1;

// The game's texts promise this. Until it is over, a login can take the request back.
constexpr std::chrono::days GRACE_PERIOD{30};

Reply DeletionRequest(Call& call) {
    RefuseIf(call.Account.DeleteAt.has_value(), ALREADY_MARKED);
    call.Account.DeleteAt = call.Now + GRACE_PERIOD;
    return MARKED;
}

const Function FUNCTION{API::DeletionRequest, DeletionRequest, {.bNeedsCharacter = false}};

}  // namespace
}  // namespace server
