#pragma once

#include <optional>

#include "engine/animation/Animator.h"
#include "engine/animation/Flipbook.h"
#include "game/frame/Game.h"
#include "rules/combat/Attacks.h"

namespace game {

// A fight in which nobody fires. Whoever has brought nothing to hit with uses their fists.
struct Brawl {
    bool bIsPlayerArmed = false;
    bool bIsOtherArmed = false;
};

// The fight that the server has settled, as it is heard, and as much of it as shows on a window blind.
class Shootout : public Component {
public:
    // Cuts to the window, and ends with the sound. The last picture stays.
    Routine Play(EAttackResult result, std::optional<Brawl> brawl);

    void Describe(Fields& fields) override;

private:
    Ref<Animator> Clips;
    Ref<Object> Shadows;
    // The first is whoever strikes last.
    Ref<Flipbook> First, Second;
    Held<SpriteSet> Fists;
};

}  // namespace game
