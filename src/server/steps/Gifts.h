#pragma once

#include <vector>

#include "rules/homes/Bank.h"
#include "server/runner/Call.h"

// The money that others have brought a player, for as long as their game does not know what it is for.
namespace server {

// There is no sender of what an attacker has lost.
void RecordGift(Player& receiver, const std::string& sender, std::int64_t money);
// Each is told of once.
std::vector<Gift_Json> TakeGifts(Player& receiver);

}  // namespace server
