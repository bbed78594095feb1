#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/audio/SoundClip.h"
#include "engine/scene/Component.h"

namespace engine {

class AudioDevice;
class Channel;
struct ChannelSettings;

// Plays one clip at a time, and any number of one-shots over it. It plays only while it runs, and a clip that has not
// arrived is skipped. Its settings may be changed while it plays.
class AudioSource : public Component {
public:
    // From 0 to 1.
    float Volume = 1;
    // The speed of playing. At 0 the sound stands still, silent but not stopped.
    float Pitch = 1;
    bool bLoop = false;
    // A spatial sound comes from its object: at full volume within the one distance, not at all beyond the other.
    bool bSpatial = false;
    float MinDistance = 8;
    float MaxDistance = 60;

    const Held<SoundClip>& Clip() const { return CurrentClip; }
    // Each ends the clip that was playing. The source takes a holding of its own.
    void SetClip(const Held<SoundClip>& clip);
    void ClearClip() { SetClip({}); }

    // Starts the clip from its beginning.
    void Play() { PlayDelayed(0); }
    void PlayDelayed(float seconds);
    void PlayOneShot(const Held<SoundClip>& clip, float volume = 1);
    // Starts the clip at a moment of it, and raises it to its volume.
    void FadeIn(float seconds, float from = 0);
    // Lets whatever sounds now die away, while what is played from now on has its full volume.
    void FadeOut(float seconds);
    // Ends the one-shots too.
    void Stop();
    // Also true while it waits for a delayed start, or has only one-shots.
    bool IsPlaying() const { return !Voices.empty(); }
    // Seconds into the clip; 0 while it does not play.
    float PlayedSeconds() const;

    void Describe(Fields& fields) override;

private:
    friend class Audio;

    // One playing of a clip.
    struct Voice {
        Held<SoundClip> Clip;
        bool bIsOneShot = false;
        float Volume = 1;
        float Delay = 0;
        // Seconds into the clip. Empty until it has begun.
        std::optional<float> Position;
        // The share of its volume that a fade has left it, and by how much that changes in a second.
        float Presence = 1;
        float Fading = 0;
        std::shared_ptr<Channel> Output;
        bool bIsUnreadable = false;

        void Silence();
        bool IsLeaving() const { return Fading < 0; }
        bool HasFaded() const { return IsLeaving() && Presence <= 0; }
    };

    void OnEnabled() override;
    void OnDisabled() override;

    // Whether it plays the clip, and not an earlier one that is on its way out.
    bool IsCurrent(const Voice& voice) const { return !voice.bIsOneShot && !voice.IsLeaving(); }
    void StopClip();
    bool Loops(const Voice& voice) const { return bLoop && !voice.bIsOneShot; }
    void Advance(float seconds);
    void SoundOn(AudioDevice& device, std::optional<Vec2> listener);
    // Empty when it cannot be heard at all.
    std::optional<ChannelSettings> HeardFrom(std::optional<Vec2> listener) const;

    Held<SoundClip> CurrentClip;
    std::vector<Voice> Voices;
};

}  // namespace engine
