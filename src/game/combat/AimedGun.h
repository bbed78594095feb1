#pragma once

#include "engine/render/ParticleSystem.h"
#include "game/avatar/pieces/MuzzleFlash.h"

namespace game {

// What the player sees of their top when they aim. Clear if it leaves the forearms bare.
Color MySleeves();

// The gun in the player's hands while the camera looks through their eyes. It swings towards
// each shot, kicks and flashes. Its object is the middle of the view, and is mirrored for the left hand.
class AimedGun : public Component {
public:
    // The second half of the pictures are the sleeves that go with the first. `side` is -1 for the left of the view and
    // 1 for the right.
    void Raise(const SpriteSet& pictures, int index, Vec2 viewCenter, float side);
    void Lower() { Owner().SetActive(false); }
    void Fire(Vec2 worldPoint);

    void Describe(Fields& fields) override;

private:
    void OnCreated() override;
    void OnLateFrame() override;
    void Pose();

    // Its origin is the muzzle.
    Ref<SpriteRenderer> Gun, Sleeves;
    Ref<MuzzleFlash> Flash;
    // A unit long, along x.
    Ref<SpriteRenderer> Tracer;
    std::vector<Ref<ParticleSystem>> Ejecta;
    // Where the barrel points in the pictures, and how far it may turn from there without showing where the arms end.
    float DrawnAngle = 159;
    float MostTurnUp = -34;
    float MostTurnDown = 2;
    // The share of the way to the aim that the hands go.
    Vec2 Follow{0.22f, 0.1f};

    Vec2 Rest;
    Vec2 Aim;
    float SinceRaised = 0;
    float SinceShot = 0;
};

}  // namespace game
