/*
 * Answers with the player's ban meter as it stands and changes nothing.
 */
#include "server/runner/Function.h"

namespace server {
namespace {

Reply GetBanMeter(Call& call) {
    return call.Player.BanMeter;
}

const Function FUNCTION{API::GetBanMeter, GetBanMeter, {.bNeedsCharacter = false}};

}  // namespace
}  // namespace server
