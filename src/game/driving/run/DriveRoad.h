#pragma once

#include <vector>

#include "engine/physics/Trigger.h"
#include "engine/render/SpriteRenderer.h"
#include "game/frame/Game.h"

namespace game {

// One tile of the road with a city block on either side. Its trigger has the road laid anew as the player gets to it.
class DriveRoadPart : public Component, public ITriggerHandler {
public:
    static constexpr float LENGTH = 20.48f;

    // Tiles are numbered along the road, 0 being the one at the start.
    void LayAt(int number);
    int GetNumber() const { return Number; }

    void OnTriggerEnter(RigidBody& body) override;
    void Describe(Fields& fields) override;

private:
    Held<SpriteSet> Blocks;
    std::vector<Ref<SpriteRenderer>> Roadsides;
    int Number = 0;
};

// A road without end: a few tiles that leapfrog the player, and two barriers that travel along.
class DriveRoad : public Component {
public:
    void ShiftRoadParts(const DriveRoadPart& current);
    void MoveBarriersTo(float x);

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;

    std::vector<Ref<DriveRoadPart>> RoadParts;
    std::vector<Ref<RigidBody>> Colliders;
};

}  // namespace game
