#pragma once

#include <filesystem>
#include <memory>
#include <string_view>

#include "engine/assets/Held.h"

namespace engine {

class SoundBuffer;

// An effect or a piece of music. Its length comes from the index, and its file is opened only if it is to be heard.
class SoundClip : public Asset {
public:
    static constexpr std::string_view KIND = "sound";

    explicit SoundClip(const AssetInfo& info);

    // In seconds.
    float Length() const { return Seconds; }

private:
    friend class AudioDevice;

    std::filesystem::path File;
    float Seconds;
    // A short clip is decoded whole when it first plays.
    mutable std::shared_ptr<SoundBuffer> Decoded;
};

}  // namespace engine
