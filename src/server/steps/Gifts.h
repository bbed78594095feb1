#pragma once

#include <vector>

#include "rules/homes/Bank.h"
#include "server/runner/Call.h"

// The money that others have paid into a player's account, for as long as their game does not know who it is from.
namespace server {

void RecordGift(Player& receiver, const Player& sender, std::int64_t money);
// Each is told of once.
std::vector<Gift_Json> TakeGifts(Player& receiver);

}  // namespace server
