/*
 * Sorts the police inside a trigger circle by their distance from the player. `BeginChase` narrows
 * the circle from 100 to 50, and with it the distance at which they count as out of sight.
 */
#include "game/driving/police/CopCarDetector.h"

#include "engine/templates/Fields.h"
#include "game/driving/physics/VehiclePhysics.h"

namespace game {
namespace {

constexpr float INNER_RADIUS = 35;
constexpr float BUSTED_RADIUS = 5.5f;

}  // namespace

REGISTER_COMPONENT(CopCarDetector, .Needs = "Trigger");

void CopCarDetector::OnCreated() {
    Collider = Owner().Find<Trigger>();
    Collider->Radius = NO_CHASE_RADIUS;
}

void CopCarDetector::BeginChase() {
    Collider->Radius = CHASE_RADIUS;
}

bool CopCarDetector::IsCopAlongside() const {
    return std::ranges::any_of(Collider->Inside(), [this](const Ref<RigidBody>& cop) {
        // Wrecked ones count here, unlike in `FindNearest`.
        return std::abs(cop->Owner().Position().x - Owner().Position().x) < BUSTED_RADIUS;
    });
}

std::optional<Vec2> CopCarDetector::FindNearest() const {
    std::optional<Vec2> nearest;
    for (const Ref<RigidBody>& cop : Collider->Inside()) {
        // Whatever the trigger lets in must carry a `VehiclePhysics`.
        if (cop->Owner().Find<VehiclePhysics>()->IsWrecked()) continue;
        const Vec2 way = (cop->Owner().Position() - Owner().Position()).XY();
        if (!nearest || way.Length() < nearest->Length()) nearest = way;
    }
    return nearest;
}

// During a chase, a nearest one 5 units away gives `Busted`, 30 `Neutral` and 45 `Evade`. Wrecks
// alone in the circle give `OutOfSight`.
EPoliceRange CopCarDetector::CheckDistances() const {
    const auto nearest = FindNearest();
    if (!nearest) return EPoliceRange::OutOfSight;
    if (nearest->Length() <= BUSTED_RADIUS) return EPoliceRange::Busted;
    return nearest->Length() <= INNER_RADIUS ? EPoliceRange::Neutral : EPoliceRange::Evade;
}

const RigidBody* CopCarDetector::GetCopCar() const {
    return Collider->Inside().empty() ? nullptr : Collider->Inside().front().Get();
}

}  // namespace game
