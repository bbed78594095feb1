/*
 * Plays each sound on an AudioSource borrowed from the pool. PlayShot, PlayAny and DropShell all
 * end in Play, which sets clip, volume and pitch anew because the source may still hold those of
 * its last sound.
 */
#include "game/combat/SoundPool.h"

#include "engine/core/Random.h"
#include "game/frame/sound/SoundManager.h"
#include "strings/Gameplay.h"

namespace game {

void SoundPool::Initialize(int initialSize, int incrementSize, Object* parent) {
    ObjectPool::Initialize(GameplayKeys::SoundObject, initialSize, incrementSize, parent, ReturnWhenDone<AudioSource>);
}

void SoundPool::Play(const Held<SoundClip>& clip, float volume, float pitch, float delay) {
    AudioSource* source = GetObjectFromPool();
    if (!source) return;
    source->SetClip(clip);
    source->Volume = volume;
    source->Pitch = pitch;
    source->PlayDelayed(delay);
}

void SoundPool::PlayShot(const Held<SoundClip>& clip, float delay) {
    SoundManager::DuckMusic();
    // At most 4% off the true pitch, against 10% in PlayAny.
    Play(clip, 1, Random::Looks().Range(0.96f, 1.04f), delay);
}

void SoundPool::PlayAny(const Clips& clips, float volume, float delay) {
    Play(Random::Looks().Pick(clips), volume, Random::Looks().Range(0.9f, 1.1f), delay);
}

void SoundPool::DropShell(const Clips& clips) {
    // The delay stands for the fall: 0.4 to 0.5 s after the shot.
    PlayAny(clips, 1, Random::Looks().Range(0.4f, 0.5f));
}

}  // namespace game
