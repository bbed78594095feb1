#pragma once

#include <vector>

#include "engine/ui/Image.h"
#include "game/frame/Game.h"
#include "rules/combat/RaidPlan.h"

namespace game {

// The floor plan on the raid's screen: where the player is, and which rooms are clear.
class RaidMap : public Component {
public:
    void Initialize(const RaidPlan& plan);
    void OnMove(int roomIndex);
    void OnRoomCleared(int roomIndex);

    void Describe(Fields& fields) override;

private:
    // By room.
    std::vector<Ref<Image>> RoomImages;
    std::vector<Ref<Object>> YouAreHere;
};

}  // namespace game
