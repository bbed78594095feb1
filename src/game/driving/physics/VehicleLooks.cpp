#include "game/driving/physics/VehicleLooks.h"

#include "engine/core/Random.h"
#include "engine/templates/Fields.h"
#include "game/driving/Road.h"
#include "game/driving/physics/VehiclePhysics.h"

namespace game {
namespace {

constexpr Color BURNT_OUT = Color::FromHex(0x77718a);
constexpr float IDLE_TAIL_LIGHTS = 0.35f;
// The speed at which the trail is as long as it is drawn.
constexpr float FULL_TRAIL_SPEED = 200;
constexpr float SKIDDING_SPEED = 25;
constexpr float SMOKING_ARMOR_SHARE = 0.3f;

// For each unit a second by which a crash changes its velocity.
constexpr float PIECES_PER_BLOW = 2.5f;
constexpr float MOST_PIECES = 12;
constexpr int PIECES_FOR_A_FLASH = 6;

void Run(ParticleSystem& effect, bool bIsOn) {
    bIsOn ? effect.Play() : effect.Stop();
}

}  // namespace

REGISTER_COMPONENT(VehicleLooks);

void VehicleLooks::Describe(Fields& fields) {
    FIELDS(Car, Paint, TrafficPaints, Underglow, Beams, TailLights, Trail, SkidMarks, Smoke, Impact, Flash, Debris);
}

void VehicleLooks::Mark(Color color) {
    Underglow->SetColor(color);
    Underglow->Owner().SetActive(true);
    Trail->SetColor(color);
}

void VehicleLooks::RepaintAsTraffic() {
    if (TrafficPaints) Paint->SetSprite(Random::Looks().Pick(TrafficPaints->All()));
}

void VehicleLooks::OnFrame() {
    const float speed = Car->GetCurrentSpeedKPH();
    Paint->SetColor(Car->IsWrecked() ? BURNT_OUT : Color());
    ShowLights(speed);
    // Rubber lies along the way a vehicle slides, wherever its nose points.
    SkidMarks->Owner().SetRotation({0, 0, Car->CarBody->Velocity().Angle()});
    Run(*SkidMarks, Car->IsBraking() && speed > SKIDDING_SPEED);
    Run(*Smoke, Car->GetArmorShare() < SMOKING_ARMOR_SHARE);
}

void VehicleLooks::ShowLights(float speedKPH) const {
    for (const auto& light : {Beams, TailLights, Trail}) light->SetEnabled(!Car->IsWrecked());
    TailLights->SetOpacity(Car->IsBraking() || Car->IsStanding() ? 1 : IDLE_TAIL_LIGHTS);
    const float pace = Car->IsReversing() ? 0 : speedKPH / FULL_TRAIL_SPEED;
    Trail->Owner().SetLocalScale({pace * pace, Trail->Owner().LocalScale().y, 1});
}

void VehicleLooks::OnCollisionEnter(const Collision& collision) {
    if (collision.Other.Owner().Layer() == DriveLayers::Cone) return;
    const float blow = collision.NormalImpulse / Car->CarBody->GetMass();
    const auto pieces = static_cast<int>(std::min(blow * PIECES_PER_BLOW, MOST_PIECES));
    Impact->SetPosition(collision.Point);
    for (const auto& debris : Debris) debris->Emit(pieces);
    if (pieces >= PIECES_FOR_A_FLASH) Flash->Emit(1);
}

}  // namespace game
