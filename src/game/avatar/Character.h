#pragma once

#include "game/avatar/CharacterAnimInstance.h"

namespace game {

// A person on screen.
class Character : public Component {
public:
    void InitializeMyCustomizations() {}
    void InitializeMyClothes() {}
    void UpdatePlacement(std::string_view) {}

    Ref<CharacterAnimInstance> AnimInstance;
};

}  // namespace game
