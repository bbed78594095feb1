#pragma once

#include "game/stage/ui/Interlude.h"

namespace game {

inline void PlayGetaway() {
    Interlude::Play("GetawayStage", "interlude_getaway");
}

inline void PlayMuseumExit(int lootIndex) {
    Interlude::Play("MuseumStage", "interlude_museum", Sprite::Named(fmt::format("museum-props#{}", lootIndex)));
}

inline void PlayVehicleTheft() {
    Interlude::Play("TheftStage", "interlude_theft");
}

inline void PlayJailbreak() {
    Interlude::Play("JailbreakStage", "interlude_jailbreak");
}

}  // namespace game
