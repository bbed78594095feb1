/*
 * Opens an OpenAL device with one context and one effect slot, and makes the channels that play
 * through them. Long clips are streamed, while short ones are decoded once and shared between
 * playings. Channels send to the slot, so changing its effect changes the reverb of sounds that
 * are already playing. Sources are moved, started and refilled only when the channels are fed,
 * which must therefore happen regularly.
 */
#include "engine/audio/AudioDevice.h"

#include <utility>

#define AL_ALEXT_PROTOTYPES
#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <AL/efx-presets.h>

#include <utility>

#include "engine/audio/SoundClip.h"
#include "engine/audio/desktop/AlChannel.h"

namespace engine {

namespace {

// In seconds. Anything longer is streamed.
constexpr float LONGEST_DECODED_CLIP = 4.5f;

// The type is set first, because the parameters that follow exist only for an effect of that type.
void Configure(ALuint effect, const EFXEAXREVERBPROPERTIES& room) {
    alEffecti(effect, AL_EFFECT_TYPE, AL_EFFECT_EAXREVERB);
    const std::pair<ALenum, float> values[] = {{AL_EAXREVERB_DENSITY, room.flDensity},
                                               {AL_EAXREVERB_DIFFUSION, room.flDiffusion},
                                               {AL_EAXREVERB_GAIN, room.flGain},
                                               {AL_EAXREVERB_GAINHF, room.flGainHF},
                                               {AL_EAXREVERB_DECAY_TIME, room.flDecayTime},
                                               {AL_EAXREVERB_DECAY_HFRATIO, room.flDecayHFRatio},
                                               {AL_EAXREVERB_REFLECTIONS_GAIN, room.flReflectionsGain},
                                               {AL_EAXREVERB_REFLECTIONS_DELAY, room.flReflectionsDelay},
                                               {AL_EAXREVERB_LATE_REVERB_GAIN, room.flLateReverbGain},
                                               {AL_EAXREVERB_LATE_REVERB_DELAY, room.flLateReverbDelay}};
    for (const auto& [name, value] : values) alEffectf(effect, name, value);
}

}  // namespace

// What OpenAL has handed out, which is given back together.
struct AudioDevice::Handles {
    // Takes the device over. Null when it is null or cannot be used.
    static std::unique_ptr<Handles> Open(ALCdevice* device, std::vector<ALCint> attributes) {
        if (!device) return nullptr;
        // From here on the handles own the device, so the early return below closes it too.
        auto handles = std::make_unique<Handles>(device);
        // The limiter keeps a crowded mix from clipping.
        attributes.insert(attributes.end(), {ALC_HRTF_SOFT, ALC_FALSE, ALC_OUTPUT_LIMITER_SOFT, ALC_TRUE, 0});
        // OpenAL reads names and values in pairs up to the 0 appended above, so further attributes
        // must go before it.
        handles->Context = alcCreateContext(device, attributes.data());
        if (!handles->Context) return nullptr;

        // The calls below, like all al calls, act on the current context and would have nothing to
        // work on before this.
        alcMakeContextCurrent(handles->Context);
        // The audio source has already worked distance into the gain. OpenAL must not weaken the
        // sound a second time.
        alDistanceModel(AL_NONE);
        alGenAuxiliaryEffectSlots(1, &handles->ReverbSlot);
        alGenEffects(1, &handles->SewerPipe);
        Configure(handles->SewerPipe, EFX_REVERB_PRESET_SEWERPIPE);
        return handles;
    }

    ~Handles() {
        // If no context could be made, no slot or effect exists and only the device has to be
        // closed.
        if (Context) {
            // The order matters: the slot and effect need the context to be current, a context
            // should not be current when destroyed, and a device cannot be closed while it has
            // one.
            alDeleteAuxiliaryEffectSlots(1, &ReverbSlot);
            alDeleteEffects(1, &SewerPipe);
            alcMakeContextCurrent(nullptr);
            alcDestroyContext(Context);
        }
        alcCloseDevice(Device);
    }

    ALCdevice* Device;
    ALCcontext* Context = nullptr;
    ALuint ReverbSlot = 0;
    ALuint SewerPipe = 0;
};

std::unique_ptr<AudioDevice> AudioDevice::OpenSpeakers() {
    // A null name asks for the system's default device.
    auto handles = Handles::Open(alcOpenDevice(nullptr), {});
    return std::unique_ptr<AudioDevice>(handles ? new AudioDevice(std::move(handles)) : nullptr);
}

std::unique_ptr<AudioDevice> AudioDevice::OpenLoopback() {
    // A loopback has no hardware to take a format from, so it is stated here. It must agree with
    // what Render is given: interleaved stereo floats at 44100 frames a second.
    auto handles =
        Handles::Open(alcLoopbackOpenDeviceSOFT(nullptr), {ALC_FREQUENCY, LOOPBACK_RATE, ALC_FORMAT_CHANNELS_SOFT,
                                                           ALC_STEREO_SOFT, ALC_FORMAT_TYPE_SOFT, ALC_FLOAT_SOFT});
    return std::unique_ptr<AudioDevice>(handles ? new AudioDevice(std::move(handles)) : nullptr);
}

AudioDevice::AudioDevice(std::unique_ptr<Handles> handles) : Native(std::move(handles)) {}

// Members die in reverse order, so the device lets go of its channels before the handles destroy
// the context.
AudioDevice::~AudioDevice() = default;

std::shared_ptr<Channel> AudioDevice::Start(const SoundClip& clip, float from) {
    if (Channels.size() >= CHANNEL_LIMIT) return {};
    // A clip of exactly 4.5 seconds is still decoded whole; one of 5 seconds is streamed.
    if (clip.Length() > LONGEST_DECODED_CLIP) {
        // Each playing has a reader of its own, since two playings of one clip are at different
        // places in the file.
        auto stream = std::make_unique<VorbisReader>(clip.File);
        return Channels.emplace_back(std::make_shared<AlChannel>(std::move(stream), from, Native->ReverbSlot));
    }
    if (!clip.Decoded) {
        VorbisReader reader(clip.File);
        // The clip keeps the buffer, so later playings skip the decoding. Each channel shares it,
        // so it also outlasts a clip that is released while it sounds.
        clip.Decoded = std::make_shared<SoundBuffer>(reader.Read(reader.FrameCount()), reader);
    }
    return Channels.emplace_back(std::make_shared<AlChannel>(clip.Decoded, from, Native->ReverbSlot));
}

void AudioDevice::FeedChannels() {
    // Feeding is what starts a new channel and refills a stream. One that has ended leaves the
    // list here, and frees its place under the limit.
    std::erase_if(Channels, [](const auto& channel) { return !channel->Feed(); });
}

void AudioDevice::SetVolume(float volume) {
    // The listener's gain scales the whole mix, on top of the gain of each source.
    alListenerf(AL_GAIN, volume);
}

void AudioDevice::SetReverb(EReverbPreset preset) {
    if (std::exchange(Reverb, preset) == preset) return;
    // Any preset but the sewer pipe empties the slot, which leaves the sends of the channels in
    // place but silent.
    const ALuint effect = preset == EReverbPreset::SewerPipe ? Native->SewerPipe : AL_EFFECT_NULL;
    alAuxiliaryEffectSloti(Native->ReverbSlot, AL_EFFECTSLOT_EFFECT, static_cast<ALint>(effect));
}

void AudioDevice::Render(std::span<float> samples) {
    // OpenAL counts frames, not samples: a span of 1470 floats is 735 stereo frames.
    alcRenderSamplesSOFT(Native->Device, samples.data(), static_cast<ALCsizei>(samples.size() / 2));
}

}  // namespace engine
