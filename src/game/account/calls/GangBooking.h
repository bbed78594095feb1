#pragma once

#include "game/account/calls/Reply.h"
#include "game/account/state/GangRecord.h"

namespace game {

// For what only a member can reach. Without a gang it throws DataError, which a ladder takes for an unexpected reply.
GangRecord& MyGang();

// Enters whichever parts of the player's own gang a reply has, and announces them.
void BookGang(const Reply& reply);

// The server's answer to somebody who is in no gang: their balances, and no "Result".
bool SaysNoGang(const Reply& reply);

// Tells whoever shows the gang.
void AnnounceGang();

}  // namespace game
