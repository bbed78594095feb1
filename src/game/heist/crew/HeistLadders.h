#pragma once

#include "game/account/calls/ReplyLadder.h"

namespace game {

// They leave to the handler a level that is too low, which closes the screen, and a driver who is missing.
extern const ReplyLadder HEIST_LADDER;
extern const ReplyLadder HEIST_DRIVER_LADDER;

}  // namespace game
