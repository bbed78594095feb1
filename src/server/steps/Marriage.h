#pragma once

#include "server/runner/Call.h"

namespace server {

// Null unless each of the two has the other on record.
Player* FindPartner(Workspace& world, const Player& player);

// Both must be single. The proposals that either had waiting lapse, and their honeymoon begins.
void Marry(const Call& call, Player& first, Player& second);

// Leaves both single, and takes away the targets that they had shared. Nothing happens to a single player.
void EndMarriage(Workspace& world, Player& player);

}  // namespace server
