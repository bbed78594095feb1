#pragma once

#include "game/frame/Game.h"

namespace game {

// The overlay that counts down a stay in jail or hospital.
class Penalty : public Component {
public:
    void Check() {}
    void Hide() {}
};

}  // namespace game
