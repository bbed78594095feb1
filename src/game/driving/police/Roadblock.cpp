/*
 * Builds a roadblock from three police cars, cones and, for some types, a spike strip, and reuses
 * the same objects each time. `Initialize` asks for the cars, which arrive through callbacks, and
 * `Setup` may run only once `IsInitialized` is true, because it indexes them. `Setup` picks a
 * random layout with two open lanes, and `Remove` clears the road for the next one.
 */
#include "game/driving/police/Roadblock.h"

#include "engine/templates/Fields.h"
#include "game/avatar/IngameVehicle.h"
#include "game/driving/Road.h"
#include "game/driving/ai/AIPoliceController.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/frame/Utility.h"
#include "game/frame/assets/SpawnHelper.h"
#include "game/frame/sound/SoundManager.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr size_t NUMBER_OF_CARS = 3;
// Across the road, but not too neatly.
constexpr float CAR_ROTATION = 88;

// How far from the centre line the first two cars stand, and the first of the two lanes that this leaves open.
struct Layout {
    std::array<float, 2> CarOffsets;
    // The two face the player, and the third car stands across the middle.
    bool bUsesThirdCar;
    int OpenLane;
};
// The first layout puts its cars 1.58 above and 3.16 below the centre line, and opens lane 0 and
// the lane `LANES_EACH_WAY` further on. For each entry, that second index must still lie within
// `LANE_LOCATIONS_Y`.
constexpr std::array<Layout, 3> LAYOUTS{
    {{{1.58f, -3.16f}, false, 0}, {{3.95f, -3.95f}, true, 1}, {{3.16f, -1.58f}, false, 2}}};

}  // namespace

REGISTER_COMPONENT(RoadblockCones);
REGISTER_COMPONENT(SpikeStrip);
REGISTER_COMPONENT(Roadblock);

void RoadblockCones::Describe(Fields& fields) {
    FIELDS(ConeBodies);
}

void RoadblockCones::OnCreated() {
    // Noted once at the start, since cones are bodies that can be pushed away. `Begin` puts each
    // back by this offset, turned to 0.
    for (const auto& cone : ConeBodies) InitialLocations.push_back(cone->Owner().LocalPosition().XY());
}

void RoadblockCones::Begin(Vec2 location) {
    Owner().SetPosition(location);
    for (size_t i = 0; i < ConeBodies.size(); ++i) ConeBodies[i]->Place(location + InitialLocations[i], 0);
    Owner().SetActive(true);
}

void SpikeStrip::OnTriggerEnter(RigidBody& body) {
    // The strip has to stand beneath the run's object. Bodies that are no contestants pass over it
    // without effect.
    const DriveGameplay& run = *Owner().FindInParents<DriveGameplay>();
    if (!run.IsContestant(body.Owner())) return;
    VehiclePhysics& victim = *body.Owner().Find<VehiclePhysics>();
    // Full lock to a random side, which `HitSpike` then holds against the steering buttons.
    victim.HitSpike(Utility::GetRandomBoolean() ? 1.f : -1.f);
    if (&victim == &run.Player()) SoundManager::PlayOneShotSFX(Sounds::SpikeStrip);
}

void Roadblock::Describe(Fields& fields) {
    FIELDS(Cones, Spike);
}

void Roadblock::Initialize(DriveGameplay& run, ERoadblockType type, int speedPoints) {
    Controller = &run;
    // Each type but `ChromeSunset` lays a strip, so `None` must be sorted out before the call, as
    // `PoliceDispatch` does.
    bSpike = type != ERoadblockType::ChromeSunset;
    const std::string_view model = type == ERoadblockType::CarbonAV500WithSpike ? CARBON_AV500 : CHROME_SUNSET;
    for (size_t i = 0; i < NUMBER_OF_CARS; ++i) {
        SpawnHelper::Spawn<IngameVehicle>(
            model, &Owner(), Bound(this, [this, model, speedPoints](IngameVehicle* car) {
                // A car that does not arrive keeps the count below three, and `PoliceDispatch`
                // then never sets this block up.
                if (!car) return;
                Cars.push_back(&AIController::Seat<AIRoadblockController>(*Controller, *car, model));
                Cars.back()->SpeedPoints = speedPoints;
            }));
    }
}

bool Roadblock::IsInitialized() const {
    return Cars.size() == NUMBER_OF_CARS;
}

void Roadblock::Setup(float x) {
    const Vec2 middle{x, Road::CENTER_Y};
    Owner().SetPosition(middle);
    const Layout& layout = Random::Play().Pick(LAYOUTS);
    const float facingPlayer = Controller->Player().Heading() < 0 ? Road::OPPOSITE_LANE_ROTATION : 0;
    for (size_t i = 0; i < layout.CarOffsets.size(); ++i) {
        Cars[i]->Begin(middle + Vec2{0, layout.CarOffsets[i]}, layout.bUsesThirdCar ? facingPlayer : CAR_ROTATION);
    }
    // In the other layouts the third car is not placed.
    if (layout.bUsesThirdCar) Cars.back()->Begin(middle, CAR_ROTATION);

    Vec2 first{x, Road::LANE_LOCATIONS_Y[layout.OpenLane]};
    Vec2 second{x, Road::LANE_LOCATIONS_Y[layout.OpenLane + Road::LANES_EACH_WAY]};
    if (bSpike) {
        // Swapped before either is used, so the strip lies in a random one of the two gaps and the
        // cones stand in the other. Without a strip, cones mark both.
        if (Utility::GetRandomBoolean()) std::swap(first, second);
        Spike->Owner().SetPosition(second);
        Spike->Owner().SetActive(true);
    } else {
        Cones[1]->Begin(second);
    }
    Cones[0]->Begin(first);
    bIsInUse = true;
}

void Roadblock::Remove() {
    for (const auto& car : Cars) car->End();
    for (const auto& cones : Cones) cones->Owner().SetActive(false);
    Spike->Owner().SetActive(false);
    bIsInUse = false;
}

// Goes by the cones, so a block with a strip has one space, one without has two, and after
// `Remove` there are none.
std::vector<Vec2> Roadblock::GetRoadblockSpaceLocations() const {
    std::vector<Vec2> spaces;
    for (const auto& cones : Cones) {
        if (cones->IsRunning()) spaces.push_back(cones->Owner().Position().XY());
    }
    return spaces;
}

std::optional<Vec2> Roadblock::GetSpikeStripLocation() const {
    return Spike->IsRunning() ? std::optional(Spike->Owner().Position().XY()) : std::nullopt;
}

}  // namespace game
