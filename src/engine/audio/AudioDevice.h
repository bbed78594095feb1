#pragma once

#include <memory>
#include <span>
#include <vector>

namespace engine {

class Channel;
class SoundClip;

enum class EReverbPreset { Off, SewerPipe };

// Where sound is mixed: the system's output, or a loopback that mixes only when it is asked to.
class AudioDevice {
public:
    static constexpr size_t CHANNEL_LIMIT = 64;
    static constexpr int LOOPBACK_RATE = 44100;

    // Each is null when there is no such device.
    static std::unique_ptr<AudioDevice> OpenSpeakers();
    static std::unique_ptr<AudioDevice> OpenLoopback();
    ~AudioDevice();

    // Null when all channels are busy. The device keeps the channel until it has ended.
    std::shared_ptr<Channel> Start(const SoundClip& clip, float from);
    void FeedChannels();
    void SetVolume(float volume);
    void SetReverb(EReverbPreset preset);

    // Mixes the loopback's next stereo frames.
    void Render(std::span<float> samples);

private:
    struct Handles;

    explicit AudioDevice(std::unique_ptr<Handles> handles);

    std::unique_ptr<Handles> Native;
    std::vector<std::shared_ptr<Channel>> Channels;
    EReverbPreset Reverb = EReverbPreset::Off;
};

}  // namespace engine
