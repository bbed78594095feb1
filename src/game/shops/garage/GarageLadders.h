#pragma once

#include <string>

#include "game/account/calls/ReplyLadder.h"

namespace game {

// How the garage's server functions can refuse. Some refusals correct the game's record of the vehicle in question.
namespace GarageLadders {

ReplyLadder Sell();
ReplyLadder Repair(const std::string& instanceID);
ReplyLadder Unimpound(const std::string& instanceID);
ReplyLadder Abandon(const std::string& instanceID);
ReplyLadder LowerLevel(const std::string& instanceID);
ReplyLadder Update();

}  // namespace GarageLadders

}  // namespace game
