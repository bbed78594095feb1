/*
 * Sends the casino wheel's setup from the current tuning, without changing the player.
 */
#include "server/runner/Function.h"

namespace server {
namespace {

Reply GetCasinoWheel(Call& call) {
    return {{JsonKeys::Result, call.Tuning.CasinoWheel}};
}

const Function FUNCTION{API::GetCasinoWheel, GetCasinoWheel, {.bNeedsCharacter = false}};

}  // namespace
}  // namespace server
