#pragma once

#include "game/frame/Singleton.h"

namespace game {

// Directs the "MainMenu" scene.
class MainMenuManager : public SceneDirector<MainMenuManager> {
public:
    // Reopens character creation for an account whose character is incomplete.
    void ReinitializeCharacter(bool /*bIsFullInitialization*/) {}
};

}  // namespace game
