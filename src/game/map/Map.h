#pragma once

#include <string>

#include "game/frame/Game.h"

namespace game {

// The city, from which the player travels.
class Map : public Component {
public:
    void Initialize(Action onInitializeCompleted) { Invoke(onInitializeCompleted); }
    void Open() { bIsOpen = true; }
    // Puts the you-are-here marker on the player's home.
    void DefaultYouAreHere() {}
    void MoveCamToDefaultLocation() {}

    void OnRefreshGangData() {}
    void OnRefreshMarriage() {}
    void RemoveGangTargetIcon(const std::string& /*playerID*/) {}

    bool bIsOpen = false;
};

}  // namespace game
