#include "game/driving/run/DriveRoad.h"

#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/templates/Fields.h"
#include "game/driving/Road.h"
#include "game/driving/run/DriveGameplay.h"

namespace game {
namespace {

constexpr int TILES_TO_THE_WEST = 2;

}  // namespace

REGISTER_COMPONENT(DriveRoadPart);
REGISTER_COMPONENT(DriveRoad);

void DriveRoadPart::Describe(Fields& fields) {
    FIELDS(Blocks, Roadsides);
}

void DriveRoadPart::LayAt(int number) {
    Number = number;
    Owner().SetLocalPosition({static_cast<float>(number) * LENGTH, 0});
    // The tiles swap places as they are laid, so the blocks go by the place and not by the tile.
    Random city(static_cast<uint64_t>(number));
    for (const auto& side : Roadsides) side->SetSprite(city.Pick(Blocks->All()));
}

void DriveRoadPart::OnTriggerEnter(RigidBody& body) {
    if (Owner().FindInParents<DriveGameplay>()->IsPlayer(body.Owner())) {
        Owner().FindInParents<DriveRoad>()->ShiftRoadParts(*this);
    }
}

void DriveRoad::Describe(Fields& fields) {
    FIELDS(RoadParts, Colliders);
}

void DriveRoad::OnCreated() {
    using namespace DriveLayers;
    Physics& physics = Physics::Get();
    for (const int solid : {Car, CopCar, Roadblock, Cone})
        physics.LetTouch(solid, VEHICLES | Mask(DriveLayers::Road, Cone));
    physics.LetTouch(Car, Mask(Marker, SpikeStrip));
    physics.LetTouch(CopCar, Mask(Detector));

    RoadParts.front()->LayAt(0);
    ShiftRoadParts(*RoadParts.front());
}

void DriveRoad::ShiftRoadParts(const DriveRoadPart& current) {
    int offset = -TILES_TO_THE_WEST;
    for (const auto& part : RoadParts) {
        if (part == &current) continue;
        if (offset == 0) ++offset;
        part->LayAt(current.GetNumber() + offset++);
    }
}

void DriveRoad::MoveBarriersTo(float x) {
    for (const auto& barrier : Colliders) barrier->Place({x, barrier->Position().y}, 0);
}

}  // namespace game
