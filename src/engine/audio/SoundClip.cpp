/*
 * Takes a clip's path and length from its index entry, without opening the file.
 */
#include "engine/audio/SoundClip.h"

namespace engine {

SoundClip::SoundClip(const AssetInfo& info) : File(info.File), Seconds(info.Number("length")) {
    // A looping source takes its position modulo the length, so zero cannot be let through.
    if (Seconds <= 0) throw std::runtime_error("the sound '" + info.Key + "' has no length");
}

}  // namespace engine
