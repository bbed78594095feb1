/*
 * Clears the account's pending deletion time, and refuses when none is set, so a repeat changes
 * nothing.
 */
#include "rules/AccountCodes.h"
#include "server/runner/Function.h"

namespace server {
namespace {

Reply RecoverAccount(Call& call) {
    RefuseIf(!call.Account.DeleteAt, ACCOUNT_ALREADY_RECOVERED);
    call.Account.DeleteAt.reset();
    return ACCOUNT_RECOVERED;
}

const Function FUNCTION{API::RecoverAccount, RecoverAccount, {.bNeedsCharacter = false}};

}  // namespace
}  // namespace server
