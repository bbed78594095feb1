#pragma once

#include <cstdint>
#include <deque>
#include <memory>
#include <span>

#include "engine/audio/VorbisReader.h"

namespace engine {

// Decoded samples, in the device's memory.
class SoundBuffer {
public:
    // `origin` says what form the samples have.
    SoundBuffer(std::span<const int16_t> samples, const VorbisReader& origin);
    ~SoundBuffer();
    SoundBuffer(const SoundBuffer&) = delete;
    SoundBuffer& operator=(const SoundBuffer&) = delete;

    unsigned Handle() const { return Buffer; }
    bool IsStereo() const { return bIsStereo; }

private:
    unsigned Buffer = 0;
    bool bIsStereo;
};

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
    // Each begins so many seconds into the sound, at the next `Feed`. `reverb` is the device's effect slot.
    Channel(std::shared_ptr<SoundBuffer> whole, float from, unsigned reverb);
    Channel(std::unique_ptr<VorbisReader> stream, float from, unsigned reverb);
    ~Channel();
    Channel(const Channel&) = delete;
    Channel& operator=(const Channel&) = delete;

    void Apply(const ChannelSettings& settings);
    void Stop();
    // Keeps it sounding, once a frame. False when it has ended.
    bool Feed();

private:
    Channel(bool bStereo, unsigned reverb);
    bool RefillQueue();

    unsigned Source = 0;
    std::deque<std::shared_ptr<SoundBuffer>> Queue;
    // Null for a sound that is in memory whole.
    std::unique_ptr<VorbisReader> Stream;
    bool bIsStereo;
    bool bLoops = false;
    bool bIsStopped = false;
};

}  // namespace engine
