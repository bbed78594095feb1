#pragma once

#include <vector>

#include "engine/audio/AudioSource.h"
#include "game/frame/assets/ObjectPool.h"

namespace game {

// For shots, which overlap and must not all sound alike. When the pool is dry, the sound is left out.
class SoundPool : public ObjectPool<AudioSource> {
public:
    using Clips = std::vector<Held<SoundClip>>;

    void Initialize(int initialSize, int incrementSize, Object* parent);

    void Play(const Held<SoundClip>& clip, float volume, float pitch, float delay = 0);
    // Hardly varied, since every gun has a voice of its own.
    void PlayShot(const Held<SoundClip>& clip, float delay = 0);
    // A little higher or lower each time.
    void PlayAny(const Clips& clips, float volume, float delay = 0);
    // When the case of a shot that is fired now reaches the floor.
    void DropShell(const Clips& clips);
};

}  // namespace game
