#include "engine/audio/desktop/AlChannel.h"

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alext.h>

#include <algorithm>
#include <cmath>

namespace engine {

namespace {

// Streams are fed by the main thread, so about two seconds are queued to outlast a slow frame.
constexpr size_t STREAM_BUFFER_FRAMES = 4096;
constexpr size_t STREAM_BUFFER_COUNT = 16;
// A mono sound in the middle is shared between the speakers. This brings each back to the level of the file.
constexpr float MONO_GAIN = 1.67f;
// The sine of the speakers' angle from straight ahead.
constexpr float FULL_PAN = 0.5f;
// Resamplers are listed from the cheapest up; this one keeps engines clean at any pitch.
constexpr int PREFERRED_RESAMPLER = 3;

int SourceValue(unsigned source, ALenum name) {
    ALint value = 0;
    alGetSourcei(source, name, &value);
    return value;
}

}  // namespace

SoundBuffer::SoundBuffer(std::span<const int16_t> samples, const VorbisReader& origin)
    : bIsStereo(origin.Channels() > 1) {
    alGenBuffers(1, &Buffer);
    alBufferData(Buffer, bIsStereo ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.data(),
                 static_cast<ALsizei>(samples.size_bytes()), origin.Rate());
}

SoundBuffer::~SoundBuffer() {
    alDeleteBuffers(1, &Buffer);
}

AlChannel::AlChannel(bool bStereo, unsigned reverb) : bIsStereo(bStereo) {
    alGenSources(1, &Source);
    alSourcei(Source, AL_SOURCE_RELATIVE, AL_TRUE);
    alSourcef(Source, AL_MAX_GAIN, MONO_GAIN);
    alSourcei(Source, AL_DIRECT_CHANNELS_SOFT, bIsStereo);
    alSourcei(Source, AL_SOURCE_RESAMPLER_SOFT,
              std::min(PREFERRED_RESAMPLER, alGetInteger(AL_NUM_RESAMPLERS_SOFT) - 1));
    if (!bIsStereo) alSource3i(Source, AL_AUXILIARY_SEND_FILTER, static_cast<ALint>(reverb), 0, AL_FILTER_NULL);
}

AlChannel::AlChannel(std::shared_ptr<SoundBuffer> whole, float from, unsigned reverb)
    : AlChannel(whole->IsStereo(), reverb) {
    alSourcei(Source, AL_BUFFER, static_cast<ALint>(whole->Handle()));
    alSourcef(Source, AL_SEC_OFFSET, from);
    Queue.push_back(std::move(whole));
}

AlChannel::AlChannel(std::unique_ptr<VorbisReader> stream, float from, unsigned reverb)
    : AlChannel(stream->Channels() > 1, reverb) {
    Stream = std::move(stream);
    Stream->Seek(from);
}

AlChannel::~AlChannel() {
    alDeleteSources(1, &Source);
}

void AlChannel::Apply(const ChannelSettings& settings) {
    bLoops = settings.bLoops;
    const float side = settings.Pan * FULL_PAN;
    alSource3f(Source, AL_POSITION, side, 0, -std::sqrt(1 - side * side));
    alSourcef(Source, AL_GAIN, settings.Gain * (bIsStereo ? 1 : MONO_GAIN));
    alSourcef(Source, AL_PITCH, settings.Pitch);
    alSourcei(Source, AL_LOOPING, bLoops && !Stream);
}

void AlChannel::Stop() {
    alSourceStop(Source);
    bIsStopped = true;
}

bool AlChannel::Feed() {
    if (bIsStopped) return false;
    const int state = SourceValue(Source, AL_SOURCE_STATE);
    // A stream that has stopped may only have run dry.
    const bool bHasMore = Stream ? RefillQueue() : state != AL_STOPPED;
    if (bHasMore && state != AL_PLAYING) alSourcePlay(Source);
    return bHasMore;
}

bool AlChannel::RefillQueue() {
    for (int played = SourceValue(Source, AL_BUFFERS_PROCESSED); played > 0; --played) {
        ALuint buffer = 0;
        alSourceUnqueueBuffers(Source, 1, &buffer);
        Queue.pop_front();
    }
    while (Queue.size() < STREAM_BUFFER_COUNT) {
        const auto samples = Stream->Read(STREAM_BUFFER_FRAMES, bLoops);
        if (samples.empty()) break;
        const ALuint buffer = Queue.emplace_back(std::make_shared<SoundBuffer>(samples, *Stream))->Handle();
        alSourceQueueBuffers(Source, 1, &buffer);
    }
    return !Queue.empty();
}

}  // namespace engine
