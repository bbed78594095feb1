#include "game/driving/police/CopCarDetector.h"

#include "engine/templates/Fields.h"
#include "game/driving/physics/VehiclePhysics.h"

namespace game {
namespace {

constexpr float CHASE_RADIUS = 50;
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
        return std::abs(cop->Owner().Position().x - Owner().Position().x) < BUSTED_RADIUS;
    });
}

EPoliceRange CopCarDetector::CheckDistances() const {
    EPoliceRange nearest = EPoliceRange::OutOfSight;
    for (const Ref<RigidBody>& cop : Collider->Inside()) {
        if (cop->Owner().Find<VehiclePhysics>()->IsWrecked()) continue;
        const float distance = (cop->Owner().Position() - Owner().Position()).XY().Length();
        if (distance <= BUSTED_RADIUS) return EPoliceRange::Busted;
        nearest = std::min(nearest, distance <= INNER_RADIUS ? EPoliceRange::Neutral : EPoliceRange::Evade);
    }
    return nearest;
}

const RigidBody* CopCarDetector::GetCopCar() const {
    return Collider->Inside().empty() ? nullptr : Collider->Inside().front().Get();
}

}  // namespace game
