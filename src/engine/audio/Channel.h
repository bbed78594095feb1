#pragma once

namespace engine {

// How a sound reaches the listener at this moment.
struct ChannelSettings {
    float Gain = 1;
    float Pitch = 1;
    // From -1, left, to 1.
    float Pan = 0;
    bool bLoops = false;
};

// One sound on its way through the device. Mono is panned and reverberates; stereo is music, and goes out as it is.
class Channel {
public:
    virtual ~Channel() = default;

    virtual void Apply(const ChannelSettings& settings) = 0;
    virtual void Stop() = 0;
    // Keeps it sounding, once a frame. False when it has ended.
    virtual bool Feed() = 0;
};

}  // namespace engine
