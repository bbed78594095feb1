#pragma once

#include "game/stage/ui/Interlude.h"

namespace game {

inline void PlayGetaway() {
    Interlude::Play("GetawayStage", "interlude_getaway");
}

inline void PlayMuseumExit(int lootIndex) {
    Interlude::Play("MuseumStage", "interlude_museum", Sprite::Named(fmt::format("museum-props#{}", lootIndex)));
}

inline void PlayVehicleTheft(std::string_view vehicleID) {
    Interlude::Play("TheftStage", "interlude_theft", Sprite::Named(fmt::format("{}-parked", vehicleID)));
}

inline void PlayJailbreak() {
    Interlude::Play("JailbreakStage", "interlude_jailbreak");
}

}  // namespace game
