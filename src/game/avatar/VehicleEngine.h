#pragma once

#include "engine/audio/AudioSource.h"
#include "game/frame/Game.h"

namespace game {

// A vehicle's sounds: the loop whose pitch follows the engine's speed, a rev, and driving by.
class VehicleEngine : public Component {
public:
    void StartEngine();
    void StopEngine();
    // `ratio` is the engine's speed, from 0 at idle to 1 at the red line.
    void UpdatePitch(float ratio);
    // Silences the loop without stopping it.
    void Death();

    void Rev(Action onSoundEnd = {});
    void PassBy(Action onSoundEnd = {});
    // In seconds.
    float GetPassByLength() const;

    void Describe(Fields& fields) override;

private:
    Ref<AudioSource> Source;
    Held<SoundClip> RevSound;
    Held<SoundClip> PassBySound;
    float MinPitch = 0;
    float MaxPitch = 1;
};

}  // namespace game
