#pragma once

#include "server/runner/Call.h"

// What the server remembers of the fights between players.
namespace server {

// Whether somebody else's attack may have changed the player's health, ammunition or vehicle without their game
// knowing. What it then claims about them is no cheat.
bool WasAttackedLately(const Player& player, DateTime now);

// Notes the caller's attack on both sides. True unless the two have had a fight that counted within `rematchTime`.
bool RecordFight(Call& call, Player& defender, TimeSpan rematchTime);

}  // namespace server
