#pragma once

#include "game/account/calls/Reply.h"
#include "rules/crime/Robbery.h"

namespace game {

// How a robbery or a theft ended. Empty unless the reply has all that settling it takes.
std::optional<ECrimeResult> ReadCrimeResult(const Reply& reply);

// Books a robbery or a theft as the server settled it, and takes the player home with the reward card, or through the
// arrest to jail. `payout` counts only for a win. False, with nothing changed, when the reply is no such settlement.
bool SettleCrime(const Reply& reply, int64_t payout);

}  // namespace game
