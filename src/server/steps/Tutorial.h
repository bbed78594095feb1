#pragma once

#include "rules/TutorialSteps.h"
#include "server/runner/Call.h"

namespace server {

// Whether the player is still in the first tutorial and has yet to be paid for that step's activity. Until then it may
// be begun again without a wait, since the tutorial allows nothing else.
bool OwesTutorialStep(const Player& player, int step);

// Moves the tutorial past the step, in case the game is closed before it can report that itself.
void PassTutorialStep(Player& player, int step);

}  // namespace server
