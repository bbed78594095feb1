#include "game/driving/physics/VehicleLooks.h"

#include "engine/templates/Fields.h"
#include "game/driving/Road.h"
#include "game/driving/physics/VehiclePhysics.h"

namespace game {
namespace {

constexpr Color BURNT_OUT = Color::FromHex(0x77718a);
constexpr float IDLE_TAIL_LIGHTS = 0.35f;
constexpr float IMPULSE_PER_SPARK = 300;
constexpr float MOST_SPARKS = 24;

}  // namespace

REGISTER_COMPONENT(VehicleLooks);

void VehicleLooks::Describe(Fields& fields) {
    FIELDS(Car, Paint, Beams, TailLights, Sparks, Smoke);
}

void VehicleLooks::OnFrame() {
    const bool bIsWrecked = Car->IsWrecked();
    Paint->SetColor(bIsWrecked ? BURNT_OUT : Color());
    Smoke->SetActive(bIsWrecked);
    Beams->SetEnabled(!bIsWrecked);
    TailLights->SetEnabled(!bIsWrecked);
    TailLights->SetOpacity(Car->IsBraking() || Car->IsStanding() ? 1 : IDLE_TAIL_LIGHTS);
}

void VehicleLooks::OnCollisionEnter(const Collision& collision) {
    if (collision.Other.Owner().Layer() == DriveLayers::Cone) return;
    Sparks->Owner().SetPosition(collision.Point);
    Sparks->Emit(static_cast<int>(std::min(collision.NormalImpulse / IMPULSE_PER_SPARK, MOST_SPARKS)));
}

}  // namespace game
