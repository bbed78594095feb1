#pragma once

#include "server/service/Endpoint.h"

namespace server {

// What a login tells the game. An account without a character gets the title data and nothing else.
PlayerInfo GatherPlayerInfo(Context& context, const Account& account, DateTime now);

}  // namespace server
