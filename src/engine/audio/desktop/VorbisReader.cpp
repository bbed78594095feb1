/*
 * Decodes 16-bit interleaved samples from one Ogg Vorbis file through vorbisfile. The constructor
 * opens the handle that the other methods share, and the destructor clears it. Seek sets the
 * handle's read position and Read moves it on, so a Read continues where the last of these calls
 * left off.
 */
#include "engine/audio/desktop/VorbisReader.h"

#define OV_EXCLUDE_STATIC_CALLBACKS
#include <vorbis/vorbisfile.h>

#include <bit>
#include <span>
#include <stdexcept>

namespace engine {

namespace {

constexpr int CURRENT_STREAM = -1;
constexpr int BIG_ENDIAN_SAMPLES = std::endian::native == std::endian::big;
constexpr int SIGNED_SAMPLES = 1;

}  // namespace

VorbisReader::VorbisReader(const std::filesystem::path& path) : File(std::make_unique<OggVorbis_File>()) {
    if (ov_fopen(path.c_str(), File.get()) != 0) throw std::runtime_error("cannot decode " + path.string());
}

VorbisReader::~VorbisReader() {
    ov_clear(File.get());
}

int VorbisReader::Channels() const {
    return ov_info(File.get(), CURRENT_STREAM)->channels;
}

int VorbisReader::Rate() const {
    return static_cast<int>(ov_info(File.get(), CURRENT_STREAM)->rate);
}

size_t VorbisReader::FrameCount() const {
    return static_cast<size_t>(ov_pcm_total(File.get(), CURRENT_STREAM));
}

void VorbisReader::Seek(float seconds) {
    ov_time_seek(File.get(), seconds);
}

std::vector<int16_t> VorbisReader::Read(size_t frames, bool bWraps) {
    std::vector<int16_t> samples(frames * Channels());
    std::span<int16_t> unfilled = samples;
    while (!unfilled.empty()) {
        // One call decodes only a small piece, so the loop repeats it on what is still unfilled.
        const long bytes =
            ov_read(File.get(), reinterpret_cast<char*>(unfilled.data()), static_cast<int>(unfilled.size_bytes()),
                    BIG_ENDIAN_SAMPLES, sizeof(int16_t), SIGNED_SAMPLES, nullptr);
        // Zero means the end of the file. Wrapping stops when the position is still 0, since a
        // file without samples would loop here for ever.
        if (bytes > 0) {
            unfilled = unfilled.subspan(bytes / sizeof(int16_t));
        } else if (bytes < 0 || !bWraps || ov_pcm_tell(File.get()) == 0 || ov_pcm_seek(File.get(), 0) != 0) {
            break;
        }
    }
    samples.resize(samples.size() - unfilled.size());
    return samples;
}

}  // namespace engine
