#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "engine/core/Service.h"

namespace engine {

class AudioDevice;

// Moves every audio source on with the engine's clock, and has them heard if there is a device. Nothing that the game
// can observe depends on the device.
class Audio : public Service<Audio> {
public:
    // Speakers that cannot be opened are a warning, and the game runs on in silence.
    explicit Audio(bool bUsesSpeakers);
    ~Audio();

    void Step();

    // From now on the mix is kept, for an engine that has no speakers. Throws if that cannot be done.
    void StartRecording();
    // The interleaved stereo samples since the last call, at `AudioDevice::LOOPBACK_RATE`.
    std::vector<float> TakeRecording();

private:
    friend class AudioListener;

    void Record(float seconds);

    std::unique_ptr<AudioDevice> Device;
    float Volume = 1;
    std::optional<std::vector<float>> Recording;
    double UnrecordedFrames = 0;
};

}  // namespace engine
