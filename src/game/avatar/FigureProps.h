#pragma once

#include "engine/render/Sprite.h"
#include "game/avatar/AnimationState.h"
#include "game/frame/Game.h"

namespace game {

class Character;

// Gives a figure what that pose is done with, in the hand and at the place that its clip expects: a cigarette, a phone,
// a drink or a necklace. `instead` takes its place, as a bottle can a glass's. Nothing happens for a pose without a
// prop.
void GiveHandProp(Character& figure, EAnimationState pose, const Sprite& instead = {});

// The police, nurse's or hard hat of `StringLibrary::Props`. A police hat or a hard hat brings its uniform with it.
void PutOnHat(Character& figure, std::string_view hat, Color color = {});

}  // namespace game
