#pragma once

#include "engine/physics/RigidBody.h"
#include "engine/render/ParticleSystem.h"
#include "engine/render/SpriteRenderer.h"
#include "game/frame/Game.h"

namespace game {

class VehiclePhysics;

// Lets the player read a vehicle on the road: its brake lights come on, a crash throws sparks, and a wreck goes dark
// and smokes.
class VehicleLooks : public Component, public ICollisionHandler {
public:
    void OnCollisionEnter(const Collision& collision) override;
    void Describe(Fields& fields) override;

private:
    void OnFrame() override;

    Ref<VehiclePhysics> Car;
    Ref<SpriteRenderer> Paint;
    Ref<SpriteRenderer> Beams;
    Ref<SpriteRenderer> TailLights;
    Ref<ParticleSystem> Sparks;
    Ref<Object> Smoke;
};

}  // namespace game
