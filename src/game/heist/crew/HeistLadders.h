#pragma once

#include "game/account/calls/ReplyLadder.h"

namespace game {

// Each has one refusal after which there is no point in staying.
inline constexpr int HEIST_LEVEL_TOO_LOW = 3;
inline constexpr int HEIST_DRIVER_LEVEL_TOO_LOW = 2;
// Its popup depends on whether there is a driver, so the ladder leaves it to the handler.
inline constexpr int HEIST_DRIVER_NOT_REGISTERED = 4;

extern const ReplyLadder HEIST_LADDER;
extern const ReplyLadder HEIST_DRIVER_LADDER;

}  // namespace game
