/*
 * Finds where the scene is heard from, and keeps the overall volume in the audio service, so it
 * outlasts any one listener.
 */
#include "engine/audio/AudioListener.h"

#include "engine/audio/Audio.h"
#include "engine/scene/Roster.h"
#include "engine/templates/Fields.h"

namespace engine {

std::optional<Vec2> AudioListener::Position() {
    const auto& listeners = Roster<AudioListener>::All();
    if (listeners.empty()) return std::nullopt;
    return listeners.back()->Owner().Position().XY();
}

float AudioListener::Volume() {
    return Audio::Get().Volume;
}

void AudioListener::SetVolume(float volume) {
    // A volume of 1.5 becomes 1. The device gets it at the next step of the audio.
    Audio::Get().Volume = std::clamp(volume, 0.f, 1.f);
}

void AudioListener::OnEnabled() {
    Roster<AudioListener>::Join(*this);
}

void AudioListener::OnDisabled() {
    Roster<AudioListener>::Leave(*this);
}

REGISTER_COMPONENT(AudioListener);

}  // namespace engine
