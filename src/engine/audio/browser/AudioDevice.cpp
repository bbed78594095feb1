/*
 * Passes sounds to the page's script, which knows each by a number. Starting one wraps its number
 * in a channel, shared by the device and the voice that plays it. The device drops its share once
 * the script reports that the sound no longer plays.
 */
#include "engine/audio/AudioDevice.h"

#include <utility>

#include "engine/audio/Channel.h"
#include "engine/audio/SoundClip.h"

// In Sounds.js
extern "C" {
bool SoundOpen();
int SoundStart(const char* path, float from);
void SoundApply(int sound, float gain, float pitch, float pan, bool bLoops);
void SoundStop(int sound);
bool SoundIsPlaying(int sound);
void SoundSetVolume(float volume);
void SoundSetEcho(bool bIsOn);
}

namespace engine {
namespace {

// The browser mixes on a thread of its own, so nothing has to be fed.
class BrowserChannel final : public Channel {
public:
    explicit BrowserChannel(int sound) : Sound(sound) {}
    // Runs when both the device and the voice have let go, so a sound may be stopped a second time
    // here.
    ~BrowserChannel() override { SoundStop(Sound); }

    void Apply(const ChannelSettings& settings) override {
        SoundApply(Sound, settings.Gain, settings.Pitch, settings.Pan, settings.bLoops);
    }
    void Stop() override { SoundStop(Sound); }
    bool Feed() override { return SoundIsPlaying(Sound); }

private:
    const int Sound;
};

}  // namespace

// There is nothing native to keep, but the type must be complete for the device's unique_ptr to be
// destroyed.
struct AudioDevice::Handles {};

std::unique_ptr<AudioDevice> AudioDevice::OpenSpeakers() {
    return std::unique_ptr<AudioDevice>(SoundOpen() ? new AudioDevice(nullptr) : nullptr);
}

// Without a loopback, starting to record throws in the browser.
std::unique_ptr<AudioDevice> AudioDevice::OpenLoopback() {
    return nullptr;
}

AudioDevice::AudioDevice(std::unique_ptr<Handles> handles) : Native(std::move(handles)) {}

AudioDevice::~AudioDevice() = default;

std::shared_ptr<Channel> AudioDevice::Start(const SoundClip& clip, float from) {
    // Ended channels count towards the limit until the next feeding removes them.
    if (Channels.size() >= CHANNEL_LIMIT) return {};
    const int sound = SoundStart(clip.File.c_str(), from);
    // A number that is not positive means that nothing was started, and the voice gets no channel.
    return sound > 0 ? Channels.emplace_back(std::make_shared<BrowserChannel>(sound)) : nullptr;
}

void AudioDevice::FeedChannels() {
    std::erase_if(Channels, [](const auto& channel) { return !channel->Feed(); });
}

void AudioDevice::SetVolume(float volume) {
    SoundSetVolume(volume);
}

void AudioDevice::SetReverb(EReverbPreset preset) {
    // The script is called only when the preset changes, though this is set at every step.
    if (std::exchange(Reverb, preset) != preset) SoundSetEcho(preset == EReverbPreset::SewerPipe);
}

void AudioDevice::Render(std::span<float>) {}

}  // namespace engine
