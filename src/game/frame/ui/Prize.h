#pragma once

#include "engine/render/Sprite.h"
#include "game/frame/Game.h"
#include "strings/Headlines.h"

namespace game {

namespace Headlines = StringLibrary::Headlines;

// Something that the player has won, bought or unlocked, as a popup shows it off.
struct Prize {
    StringLibrary::MessageKey Headline;
    Sprite Picture;
};

}  // namespace game
