#pragma once

#include <vector>

#include "engine/audio/AudioSource.h"
#include "engine/render/ParticleSystem.h"
#include "engine/render/SpriteRenderer.h"
#include "game/frame/Game.h"

namespace game {

class DriveGameplay;
class VehiclePhysics;

// What lets the player feel a run without reading the instruments: the wind of speed, the red of a crash, the glare of
// the nearest police lights, and name tags that say who is who while the cars are slow.
class DriveEffects : public Component {
public:
    void Update(const DriveGameplay& run, float jolt);

    void Describe(Fields& fields) override;

private:
    void OnSetUp() override { WindSound->Play(); }

    void ShowWind(const VehiclePhysics& player) const;
    void ShowSirens(const DriveGameplay& run);
    void ShowTags(const DriveGameplay& run);

    Ref<Object> Wind;
    std::vector<Ref<ParticleSystem>> Gusts;
    Ref<AudioSource> WindSound;
    Ref<SpriteRenderer> CrashGlow;
    // At the picture's east edge, and mirrored when the police are to the west.
    Ref<Object> Sirens;
    Ref<SpriteRenderer> RedGlare;
    Ref<SpriteRenderer> BlueGlare;
    Ref<Object> PlayerTag;
    Ref<Object> RivalTag;

    // From -1, the police right in front at the west edge, to 1.
    float Glare = 0;
    float TagSize = 1;
};

}  // namespace game
