#pragma once

#include <string>

#include "server/steps/Gangs.h"

// How players apply to a gang, join it and leave it. Only these change who is in a gang, so that its record and its
// members' always agree.
namespace server {

// The argument "Name", or one of the two refusals.
std::string ReadGangName(const Call& call, int wrongLength, int wrongCharacter);

int FreePlaces(const Call& call, const Gang& gang);

bool HasApplied(const Player& player, const Gang& gang);
void Apply(Workspace& world, Player& player, Gang& gang);
void Withdraw(Player& player, Gang& gang);

// The first member leads. Whoever joins is taken out of every queue, and off the gang's own lists of enemies.
void Enlist(Workspace& world, Player& player, Gang& gang);

// What the member would take away: their share, and as the last one all of the gang's money.
std::int64_t Severance(const Player& player, const Gang& gang);
// Pays that as far as it fits, and returns what was paid. The longest-serving member follows a leader. The last one
// out dissolves the gang.
std::int64_t Discharge(Workspace& world, Player& player, Gang& gang);

}  // namespace server
