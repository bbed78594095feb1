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
    // These two are a little higher or lower each time.
    void PlayVaried(const Held<SoundClip>& clip, float volume, float delay = 0);
    void PlayAny(const Clips& clips, float volume, float delay = 0);
    // When the case of a shot that is fired now reaches the floor.
    void DropShell(const Clips& clips);
};

}  // namespace game
