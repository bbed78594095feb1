#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>
#include <vector>

struct OggVorbis_File;

namespace engine {

// Decodes an Ogg Vorbis file, a piece at a time.
class VorbisReader {
public:
    // Throws when the file is unusable.
    explicit VorbisReader(const std::filesystem::path& path);
    ~VorbisReader();

    int Channels() const;
    int Rate() const;
    size_t FrameCount() const;

    void Seek(float seconds);
    // The interleaved samples of so many frames. There are fewer at the end, unless it goes on from the beginning.
    std::vector<int16_t> Read(size_t frames, bool bWraps = false);

private:
    std::unique_ptr<OggVorbis_File> File;
};

}  // namespace engine
