#pragma once

#include <array>
#include <string>

#include "engine/audio/AudioSource.h"
#include "engine/render/SpriteRenderer.h"
#include "game/frame/Game.h"

namespace game {

// A police vehicle's light bar and siren, which run while this is enabled. Both change their pattern now and then.
class PoliceLights : public Component {
public:
    void Describe(Fields& fields) override;

private:
    void OnCreated() override { SetEnabled(false); }
    void OnEnabled() override { CurrentLightTime = CurrentSirenTime = 0; }
    void OnDisabled() override;
    void OnFrame() override;

    void Show(char light);

    Ref<SpriteRenderer> RedLight;
    Ref<SpriteRenderer> BlueLight;
    Ref<SpriteRenderer> WhiteLight;
    Ref<AudioSource> Siren;
    std::array<Held<SoundClip>, 2> SirenSounds;
    // A letter for each beat: R, B or W for the light that is on, and anything else for none.
    std::array<std::string, 2> Sequences;
    float BeatsPerSecond = 1;

    std::string_view Sequence;
    float CurrentLightTime = 0;
    float CurrentSirenTime = 0;
};

}  // namespace game
