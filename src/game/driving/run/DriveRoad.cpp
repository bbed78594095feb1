/*
 * Keeps a fixed set of road tiles round the player by moving and renumbering them, so none are
 * made during a run. When the player enters a tile's trigger, that tile becomes the centre and
 * ShiftRoadParts lays the others about it. Lay turns a tile's number into its district and
 * junction, and LayAt dresses the tile to match. The blur runs apart from this: SetPace hands one
 * degree to the scenery, and a tile laid later keeps the degree it had.
 */
#include "game/driving/run/DriveRoad.h"

#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/templates/Fields.h"
#include "game/driving/Road.h"
#include "game/driving/run/DriveGameplay.h"

namespace game {
namespace {

constexpr int TILES_TO_THE_WEST = 2;
// How far into the first district the start lies.
constexpr int TILES_BEHIND_THE_START = 4;

}  // namespace

REGISTER_COMPONENT(DriveRoadPart);
REGISTER_COMPONENT(DriveRoad);

void District::Describe(Fields& fields) {
    FIELDS(Surface, Sides, Lamps);
}

void DriveRoadPart::Describe(Fields& fields) {
    FIELDS(Surface, Marks, Roadsides, Lights, Junction);
}

void DriveRoadPart::LayAt(int number, const District& district, bool bHasJunction) {
    Number = number;
    Owner().SetLocalPosition({static_cast<float>(number) * LENGTH, 0});
    // The tiles swap places as they are laid, so the blocks go by the place and not by the tile.
    Random city(static_cast<uint64_t>(number));
    // The lower side draws one number behind the upper, so tile 7 asks for drawings 7 and 6 and
    // the two blocks differ even if both sides share a set.
    for (int side = 0; side < std::ssize(Roadsides); ++side)
        Roadsides[side]->Show(*district.Sides.at(side), number - side, city.Chance(50));
    Surface->Show(*district.Surface, 0);
    Marks->Show(number);
    // Only the hue comes from the district; each light keeps its own alpha.
    for (const auto& light : Lights) light->SetColor(district.Lamps.WithAlpha(light->GetColor().a));
    Junction->SetActive(bHasJunction);
}

void DriveRoadPart::OnTriggerEnter(RigidBody& body) {
    if (Owner().FindInParents<DriveGameplay>()->IsPlayer(body.Owner())) {
        Owner().FindInParents<DriveRoad>()->ShiftRoadParts(*this);
    }
}

void DriveRoad::Describe(Fields& fields) {
    FIELDS(RoadParts, Colliders, Districts, TilesPerDistrict, SmearSpeeds);
}

void DriveRoad::OnCreated() {
    using namespace DriveLayers;
    Physics& physics = Physics::Get();
    for (const int solid : {Car, CopCar, DriveLayers::Roadblock, Cone})
        physics.LetTouch(solid, VEHICLES | Mask(DriveLayers::Road, Cone));
    physics.LetTouch(Car, Mask(Marker, DriveLayers::SpikeStrip));
    physics.LetTouch(CopCar, Mask(Detector));

    // The first tile needs its number before the shift, which counts from it and leaves it where
    // it is.
    Lay(*RoadParts.front(), 0);
    ShiftRoadParts(*RoadParts.front());
}

// Lays the other tiles in list order at offsets -2, -1, 1, 2 and so on, passing over 0, where the
// current tile lies. With five tiles and current number -5, they get -7, -6, -4 and -3. A tile may
// change places needlessly, but it doesn't show, since the looks follow the number.
void DriveRoad::ShiftRoadParts(const DriveRoadPart& current) {
    int offset = -TILES_TO_THE_WEST;
    for (const auto& part : RoadParts) {
        if (part == &current) continue;
        if (offset == 0) ++offset;
        Lay(*part, current.GetNumber() + offset++);
    }
}

void DriveRoad::Lay(DriveRoadPart& part, int number) const {
    // Whoever turns round finds the first district going on for ever.
    const int along = std::max(TILES_BEHIND_THE_START - number, 0);
    // Numbers fall towards the west, so `along` grows that way and stays 0 from tile 4 eastwards.
    // With 5 tiles per district, tile -6 gives 10: the third district, or round to the first again
    // if there are only two, and a junction because 10 divides evenly. This needs at least one
    // district and a nonzero TilesPerDistrict.
    const District& district = Districts[along / TilesPerDistrict % Districts.size()];
    part.LayAt(number, district, along > 0 && along % TilesPerDistrict == 0);
}

void DriveRoad::SetPace(float speedKPH) {
    // Counts the thresholds at or below the speed, so SmearSpeeds must ascend. With 60, 120 and
    // 180, a speed of 130 gives degree 2.
    const auto degree = static_cast<int>(std::ranges::upper_bound(SmearSpeeds, speedKPH) - SmearSpeeds.begin());
    // The search through the children is worth its cost only when the degree has changed.
    if (std::exchange(Degree, degree) == degree) return;
    for (SmearedSprite* scenery : Owner().FindAllInChildren<SmearedSprite>()) scenery->Smear(degree);
}

void DriveRoad::MoveBarriersTo(float x) {
    for (const auto& barrier : Colliders) barrier->Place({x, barrier->Position().y}, 0);
}

}  // namespace game
