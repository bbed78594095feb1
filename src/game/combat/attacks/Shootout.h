#pragma once

#include "engine/animation/Animator.h"
#include "game/frame/Game.h"
#include "rules/combat/Attacks.h"

namespace game {

// The fight that the server has settled, as it is heard, and as much of it as shows on a window blind.
class Shootout : public Component {
public:
    // Cuts to the window, and ends with the sound. The last picture stays. In a brawl nobody fires.
    Routine Play(EAttackResult result, bool bIsBrawl);

    void Describe(Fields& fields) override;

private:
    Ref<Animator> Clips;
    Ref<Object> Shadows;
};

}  // namespace game
