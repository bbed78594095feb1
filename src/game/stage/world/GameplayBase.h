#pragma once

#include "game/frame/Game.h"
#include "game/stage/hud/HudHold.h"

namespace game {

// The base of the mini-games. `GameManager::StartGameplay` is the way in, and every way out leads through
// `EndGameplay`. In between, the mini-game reads the touches itself.
class GameplayBase : public Component {
public:
    // A status reported by a tap step or by an animation event.
    virtual void Notify(int /*status*/) {}
    // Just before an end route destroys the game's object: for what it made outside its own tree.
    virtual void FreeMemory() {}

    // All of it, from the start. A game that shows a part of the HUD holds less.
    HudHold Hud;
};

}  // namespace game
