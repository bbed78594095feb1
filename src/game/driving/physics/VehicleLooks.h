#pragma once

#include <vector>

#include "engine/physics/RigidBody.h"
#include "engine/render/ParticleSystem.h"
#include "engine/render/SpriteRenderer.h"
#include "game/frame/Game.h"

namespace game {

class VehiclePhysics;

// Lets the player read a vehicle on the road: its tail lights draw out with speed, its brakes light up and leave
// rubber, a crash throws sparks and glass, and it smokes before it is a wreck, which goes dark.
class VehicleLooks : public Component, public ICollisionHandler {
public:
    // The player and the rival each glow in a color of their own.
    void Mark(Color color);
    // Traffic wears other paint than the model does for its owner.
    void RepaintAsTraffic();

    void OnCollisionEnter(const Collision& collision) override;
    void Describe(Fields& fields) override;

private:
    void OnFrame() override;
    void ShowLights(float speedKPH) const;

    Ref<VehiclePhysics> Car;
    Ref<SpriteRenderer> Paint;
    Held<SpriteSet> TrafficPaints;
    Ref<SpriteRenderer> Underglow;
    Ref<SpriteRenderer> Beams;
    Ref<SpriteRenderer> TailLights;
    Ref<SpriteRenderer> Trail;
    Ref<ParticleSystem> SkidMarks;
    Ref<ParticleSystem> Smoke;
    Ref<Object> Impact;
    Ref<ParticleSystem> Flash;
    std::vector<Ref<ParticleSystem>> Debris;
};

}  // namespace game
