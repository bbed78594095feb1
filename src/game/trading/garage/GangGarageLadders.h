#pragma once

#include "game/gang/GangLadder.h"

// The ways in which the four functions of the gang's garage can fail or refuse.
namespace game::GangGarageLadders {

extern const GangLadder BUY;
extern const GangLadder SELL;
extern const GangLadder UNIMPOUND;
extern const GangLadder ABANDON;

}  // namespace game::GangGarageLadders
