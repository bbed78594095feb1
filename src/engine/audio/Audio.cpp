/*
 * Moves the sources on by real time each step, then passes what they sound like to the device if
 * there is one. A device is either the speakers, opened at construction, or a loopback, opened
 * when recording starts. Recorded samples gather until they are taken.
 */
#include "engine/audio/Audio.h"

#include "engine/audio/AudioDevice.h"
#include "engine/audio/AudioListener.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/ReverbZone.h"
#include "engine/core/Time.h"
#include "engine/scene/Roster.h"

namespace engine {

Audio::Audio(bool bUsesSpeakers) : Device(bUsesSpeakers ? AudioDevice::OpenSpeakers() : nullptr) {
    if (bUsesSpeakers && !Device) Log::Warning("There is no sound device; playing without sound");
}

Audio::~Audio() = default;

void Audio::Step() {
    // Slow motion does not slow the sound.
    const float seconds = Time::UnscaledDelta();
    // This comes before the sources move, so the time that has just passed is mixed with the
    // settings of the last step.
    if (Recording) Record(seconds);
    for (AudioSource* source : Roster<AudioSource>::All()) source->Advance(seconds);
    if (!Device) return;

    const std::optional<Vec2> listener = AudioListener::Position();
    for (AudioSource* source : Roster<AudioSource>::All()) {
        source->Guard("playing", [&] { source->SoundOn(*Device, listener); });
    }
    Device->SetVolume(Volume);
    Device->SetReverb(listener ? ReverbZone::PresetAt(*listener) : EReverbPreset::Off);
    // Comes last, because a desktop channel begins to sound only when fed, and by then its gain
    // and pan are set.
    Device->FeedChannels();
}

void Audio::StartRecording() {
    if (!Recording) {
        // A device without a recording can only be the speakers, since the loopback is opened
        // together with the first recording.
        if (Device) throw std::logic_error("the speakers cannot be recorded");
        Device = AudioDevice::OpenLoopback();
        if (!Device) throw std::runtime_error("there is no loopback sound device");
    }
    Recording.emplace();
}

std::vector<float> Audio::TakeRecording() {
    return Recording ? std::exchange(*Recording, {}) : std::vector<float>();
}

void Audio::Record(float seconds) {
    // The fraction of a frame is carried over, so that rounding does not shorten the recording. A
    // step of 1/144 s is 306.25 frames: 306 are mixed, and about every fourth step mixes 307.
    UnrecordedFrames += static_cast<double>(seconds) * AudioDevice::LOOPBACK_RATE;
    const auto frames = static_cast<size_t>(UnrecordedFrames);
    UnrecordedFrames -= static_cast<double>(frames);
    Recording->resize(Recording->size() + 2 * frames);
    Device->Render(std::span(*Recording).last(2 * frames));
}

}  // namespace engine
