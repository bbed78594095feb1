#pragma once

#include <span>

namespace engine {

// How loud a stretch of stereo sound is, in decibels below full scale.
struct Levels {
    static constexpr float SILENCE = -120;

    // The samples are interleaved, as `Audio::TakeRecording` gives them.
    static Levels Of(std::span<const float> samples);

    float Peak = SILENCE;
    float Mean = SILENCE;
    // The mean of its median tenth of a second, which in play is the music, and of its loudest, which is an effect.
    float Usual = SILENCE;
    float Loudest = SILENCE;
};

}  // namespace engine
