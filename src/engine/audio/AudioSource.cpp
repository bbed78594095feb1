#include "engine/audio/AudioSource.h"

#include <algorithm>
#include <cmath>

#include "engine/audio/AudioDevice.h"
#include "engine/audio/Channel.h"
#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"

namespace engine {

namespace {

// Even a sound far to one side reaches both ears.
constexpr float WIDEST_PAN = 0.8f;

}  // namespace

void AudioSource::Voice::Silence() {
    if (const auto channel = std::exchange(Output, {})) channel->Stop();
}

void AudioSource::SetClip(const Held<SoundClip>& clip) {
    StopClip();
    CurrentClip = clip.Share();
}

void AudioSource::PlayDelayed(float seconds) {
    StopClip();
    if (CurrentClip && IsRunning()) Voices.push_back({.Clip = CurrentClip.Share(), .Delay = seconds});
}

void AudioSource::PlayOneShot(const Held<SoundClip>& clip, float volume) {
    if (clip && IsRunning()) Voices.push_back({.Clip = clip.Share(), .bIsOneShot = true, .Volume = volume});
}

void AudioSource::FadeIn(float seconds, float from) {
    StopClip();
    if (!CurrentClip || !IsRunning()) return;
    // One that is on its way out simply comes back.
    const auto leaving = std::ranges::find_if(
        Voices, [this](const Voice& voice) { return !voice.bIsOneShot && voice.Clip.Key() == CurrentClip.Key(); });
    Voice& voice = leaving != Voices.end()
                       ? *leaving
                       : Voices.emplace_back(Voice{.Clip = CurrentClip.Share(), .Position = from, .Presence = 0});
    voice.Fading = 1 / seconds;
}

void AudioSource::FadeOut(float seconds) {
    for (Voice& voice : Voices) voice.Fading = std::min(voice.Fading, -1 / seconds);
}

float AudioSource::PlayedSeconds() const {
    const auto playing = std::ranges::find_if(Voices, [this](const Voice& voice) { return IsCurrent(voice); });
    return playing == Voices.end() ? 0 : playing->Position.value_or(0);
}

void AudioSource::Stop() {
    std::ranges::for_each(Voices, &Voice::Silence);
    Voices.clear();
}

void AudioSource::StopClip() {
    const auto playing = std::ranges::find_if(Voices, [this](const Voice& voice) { return IsCurrent(voice); });
    if (playing == Voices.end()) return;
    playing->Silence();
    Voices.erase(playing);
}

void AudioSource::Advance(float seconds) {
    for (Voice& voice : Voices) {
        voice.Presence = std::clamp(voice.Presence + voice.Fading * seconds, 0.f, 1.f);
        if (voice.HasFaded()) voice.Silence();
        if (voice.Position) {
            *voice.Position += seconds * std::max(Pitch, 0.f);
            if (Loops(voice)) voice.Position = std::fmod(*voice.Position, voice.Clip->Length());
        } else if (voice.Delay <= 0) {
            voice.Position = 0;
        } else {
            voice.Delay -= seconds;
        }
    }
    // The device runs a little behind, so the channel of a voice that ends is left to ring out.
    std::erase_if(Voices,
                  [](const Voice& voice) { return voice.HasFaded() || voice.Position >= voice.Clip->Length(); });
}

void AudioSource::SoundOn(AudioDevice& device, std::optional<Vec2> listener) {
    if (Voices.empty()) return;
    const auto heard = HeardFrom(listener);
    for (Voice& voice : Voices) {
        if (!heard || !voice.Position) {
            // It gives its channel up, and picks up where it has got to when it can be heard again.
            voice.Silence();
            continue;
        }
        // With no channel free it goes on unheard, and so does a clip that cannot be read: its one attempt throws.
        if (!voice.Output && !std::exchange(voice.bIsUnreadable, true)) {
            voice.Output = device.Start(*voice.Clip, *voice.Position);
            voice.bIsUnreadable = false;
        }
        if (voice.Output) {
            // Of two sounds that cross, neither seems to sink before the other has risen.
            const float gain = heard->Gain * voice.Volume * std::sqrt(voice.Presence);
            voice.Output->Apply({gain, heard->Pitch, heard->Pan, Loops(voice)});
        }
    }
}

std::optional<ChannelSettings> AudioSource::HeardFrom(std::optional<Vec2> listener) const {
    if (Pitch <= 0 || (bSpatial && !listener)) return std::nullopt;
    ChannelSettings heard{.Gain = std::clamp(Volume, 0.f, 1.f), .Pitch = Pitch};
    if (!bSpatial) return heard;

    const Vec2 offset = Owner().Position().XY() - *listener;
    const float distance = std::max(offset.Length(), MinDistance);
    if (distance >= MaxDistance) return std::nullopt;
    // It falls off as in open air, bent so as to reach silence.
    heard.Gain *= MinDistance / distance * (MaxDistance - distance) / (MaxDistance - MinDistance);
    heard.Pan = WIDEST_PAN * offset.x / distance;
    return heard;
}

void AudioSource::OnEnabled() {
    Roster<AudioSource>::Join(*this);
}

void AudioSource::OnDisabled() {
    Stop();
    Roster<AudioSource>::Leave(*this);
}

void AudioSource::Describe(Fields& fields) {
    fields.Add("Clip", CurrentClip);
    FIELDS(Volume, Pitch, bLoop, bSpatial, MinDistance, MaxDistance);
    HANDLERS(Play, Stop);
}
REGISTER_COMPONENT(AudioSource);

}  // namespace engine
