#pragma once

#include <array>
#include <vector>

#include "engine/physics/Trigger.h"
#include "game/driving/run/SmearedSprite.h"

namespace game {

// How one stretch of the road looks.
struct District {
    Held<SpriteSet> Surface;
    // The blocks above the road and below it.
    std::array<Held<SpriteSet>, 2> Sides;
    Color Lamps;

    void Describe(Fields& fields);
};

// One tile of the road with a city block on either side. Its trigger has the road laid anew as the player gets to it.
class DriveRoadPart : public Component, public ITriggerHandler {
public:
    static constexpr float LENGTH = 20.48f;

    // Tiles are numbered along the road, 0 being the one at the start. A junction hides where a district begins.
    void LayAt(int number, const District& district, bool bHasJunction);
    int GetNumber() const { return Number; }

    void OnTriggerEnter(RigidBody& body) override;
    void Describe(Fields& fields) override;

private:
    Ref<SmearedSprite> Surface;
    Ref<SmearedSprite> Marks;
    std::vector<Ref<SmearedSprite>> Roadsides;
    std::vector<Ref<SpriteRenderer>> Lights;
    Ref<Object> Junction;
    int Number = 0;
};

// A road without end, through one district after another: a few tiles that leapfrog the player, and two barriers that
// travel along.
class DriveRoad : public Component {
public:
    void ShiftRoadParts(const DriveRoadPart& current);
    void MoveBarriersTo(float x);
    // Blurs the scenery as befits the speed at which it goes by.
    void SetPace(float speedKPH);

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void Lay(DriveRoadPart& part, int number) const;

    std::vector<Ref<DriveRoadPart>> RoadParts;
    std::vector<Ref<RigidBody>> Colliders;
    std::vector<District> Districts;
    int TilesPerDistrict = 1;
    // Where each degree of blur sets in.
    std::array<float, SmearedSprite::DEGREES - 1> SmearSpeeds{};
    int Degree = 0;
};

}  // namespace game
