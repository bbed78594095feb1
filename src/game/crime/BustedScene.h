#pragma once

#include "game/frame/Game.h"

namespace game {

// The arrest that plays before jail.
class BustedScene : public Component {
public:
    enum EScene { ON_FOOT, AFTER_CHASE };

    // Spawns the scene, plays it, calls back behind a black screen and then destroys it.
    static void Play(EScene /*scene*/, Action onSceneCompleted) { Invoke(onSceneCompleted); }
};

}  // namespace game
