/*
 * Colors the floor plan's rooms and moves its marker, both by room index; each list needs an entry
 * for every room, since at() throws on a missing one.
 */
#include "game/combat/raid/RaidMap.h"

#include "engine/templates/Fields.h"
#include "game/frame/ColorLibrary.h"

namespace game {

void RaidMap::Initialize(const RaidPlan& plan) {
    for (int room = 0; room < RaidPlan::NUM_OF_ROOMS; ++room) {
        if (!plan.Uses(room)) RoomImages.at(room)->SetColor(ColorLibrary::UIBlackNoAlpha);
    }
    OnMove(RaidPlan::ENTRANCE);
}

void RaidMap::OnMove(int roomIndex) {
    // Also switches off the marker of the room just left, so no earlier position is kept.
    for (int room = 0; room < RaidPlan::NUM_OF_ROOMS; ++room) YouAreHere.at(room)->SetActive(room == roomIndex);
}

void RaidMap::OnRoomCleared(int roomIndex) {
    RoomImages.at(roomIndex)->SetColor(ColorLibrary::GreenTextColor);
}

void RaidMap::Describe(Fields& fields) {
    FIELDS(RoomImages, YouAreHere);
}
REGISTER_COMPONENT(RaidMap);

}  // namespace game
