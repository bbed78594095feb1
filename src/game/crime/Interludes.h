#pragma once

#include "game/stage/ui/Interlude.h"

namespace game {

inline constexpr std::string_view THEFT_STAGE = "TheftStage";
inline constexpr std::string_view ROAD_STAGE = "DeliveryStage";

inline void PlayGetaway() {
    Interlude::Play("GetawayStage", "interlude_getaway");
}

// On foot, and with nothing to carry.
inline void PlayFlight() {
    Interlude::Play("FlightStage", "interlude_getaway");
}

inline void PlayMuseumExit(int lootIndex) {
    Interlude::Play("MuseumStage", "interlude_museum", Sprite::Named(fmt::format("museum-props#{}", lootIndex)));
}

inline void PlayVehicleTheft(std::string_view vehicleID) {
    Sprite vehicle = Sprite::Named(fmt::format("{}-parked", vehicleID));
    // However long it is, the thief has just reached its front as the engine starts.
    vehicle.Pivot.x = 0;
    Interlude::Play(THEFT_STAGE, "interlude_theft", vehicle);
}

inline void PlayDriveHome(const Sprite& vehicle) {
    Interlude::Play(ROAD_STAGE, "interlude_delivery", vehicle);
}

inline void PlayDriveToRace(const Sprite& vehicle) {
    Interlude::Play(ROAD_STAGE, "interlude_race", vehicle);
}

inline void PlayJailbreak() {
    Interlude::Play("JailbreakStage", "interlude_jailbreak");
}

}  // namespace game
