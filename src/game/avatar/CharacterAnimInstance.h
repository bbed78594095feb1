#pragma once

#include "game/frame/Game.h"

namespace game {

enum class EAnimationState { Idle = 0, Jail = 22 };

// Drives a figure's animation.
class CharacterAnimInstance : public Component {
public:
    void UpdateAnimationState(EAnimationState) {}
    void ResetControllerOnDeactivate(bool) {}
};

}  // namespace game
