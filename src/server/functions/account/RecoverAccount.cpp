#include "server/runner/Function.h"

namespace server {
namespace {

constexpr int RECOVERED = 0;
constexpr int ALREADY_RECOVERED = 1;

Reply RecoverAccount(Call& call) {
    RefuseIf(!call.Account.DeleteAt, ALREADY_RECOVERED);
    call.Account.DeleteAt.reset();
    return RECOVERED;
}

const Function FUNCTION{API::RecoverAccount, RecoverAccount, {.bNeedsCharacter = false}};

}  // namespace
}  // namespace server
