/*
 * Records what the game plays and judges it by its levels in decibels. One step starts the
 * recording and the other takes what has been captured, measures it and fails on a bad level, so a
 * script has to listen before it asks what was heard.
 */
#include "engine/audio/Audio.h"
#include "engine/audio/Levels.h"
#include "game/frame/Configurations.h"
#include "game/frame/sound/SoundManager.h"
#include "playtest/driver/Step.h"

namespace playtest {
namespace {

using namespace engine;

// In decibels below full scale, which a peak must not pass.
constexpr float FULL_SCALE = 0;
// Both ends are allowed: a usual level of -20 passes, while -31 and -16 fail.
constexpr float QUIETEST_MUSIC = -30;
constexpr float LOUDEST_MUSIC = -17;
constexpr float QUIETEST_EFFECT = -26;

}  // namespace

PLAYTEST_STEP(Listen, "listen [effects]", "Starts to record the sound, or only the effects, muting the music.") {
    Audio::Get().StartRecording();
    if (!args.Take("effects")) return;
    game::Configurations::bMuteMusics = true;
    game::SoundManager::StopMusic(true);
}

PLAYTEST_STEP(Heard, "heard [music|effects]",
              "Prints the sound's levels so far, and fails if it clips or lacks what is named.") {
    const Levels mix = Levels::Of(Audio::Get().TakeRecording());
    // Printed before the checks, so a failing run still shows its figures.
    fmt::print("heard: usually {:.1f} dB, loudest moment {:.1f} dB, peak {:.1f} dB\n", mix.Usual, mix.Loudest,
               mix.Peak);

    if (mix.Peak > FULL_SCALE) throw Failure("the mix clips");
    if (args.Take("music") && (mix.Usual < QUIETEST_MUSIC || mix.Usual > LOUDEST_MUSIC)) {
        throw Failure("there is no music at its usual level");
    }
    // This looks at the loudest moment of the whole mix, music included, so it singles out effects
    // only when the music was muted.
    if (args.Take("effects") && mix.Loudest < QUIETEST_EFFECT) throw Failure("there was no effect");
}

}  // namespace playtest
