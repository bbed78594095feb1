#pragma once

#include <cstdint>
#include <deque>
#include <memory>
#include <span>

#include "engine/audio/Channel.h"
#include "engine/audio/desktop/VorbisReader.h"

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

class AlChannel final : public Channel {
public:
    // Each begins so many seconds into the sound, at the next `Feed`. `reverb` is the device's effect slot.
    AlChannel(std::shared_ptr<SoundBuffer> whole, float from, unsigned reverb);
    AlChannel(std::unique_ptr<VorbisReader> stream, float from, unsigned reverb);
    ~AlChannel() override;
    AlChannel(const AlChannel&) = delete;
    AlChannel& operator=(const AlChannel&) = delete;

    void Apply(const ChannelSettings& settings) override;
    void Stop() override;
    bool Feed() override;

private:
    AlChannel(bool bStereo, unsigned reverb);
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
