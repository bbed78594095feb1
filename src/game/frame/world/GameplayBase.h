#pragma once

#include "game/frame/Game.h"

namespace game {

// The base of the mini-games. While one is `GameManager::CurrentGameplay` it reads the touches itself.
class GameplayBase : public Component {
public:
    // A status reported by a tap step or by an animation event.
    virtual void Notify(int /*status*/) {}
    // Just before an end route destroys the game's object: for what it made outside its own tree.
    virtual void FreeMemory() {}
};

}  // namespace game
