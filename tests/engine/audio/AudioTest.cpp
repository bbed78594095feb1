/*
 * Checks how long sources play and what can be heard of them. Record starts a recording on the
 * audio system, runs the game for a while and takes the mixed samples back; Hear boils them down
 * to Levels, which the tests compare in decibels. Fades, moves and changes of volume need time to
 * reach the output, so tests often let a moment pass before they measure.
 */
#include "engine/audio/Audio.h"

#include "engine/assets/Assets.h"
#include "engine/audio/AudioListener.h"
#include "engine/audio/AudioSource.h"
#include "engine/audio/Levels.h"
#include "engine/audio/ReverbZone.h"
#include "support/engine/EngineTest.h"

namespace engine {
namespace {

constexpr std::string_view STEPS = "MaleNoVehicleSFX";
// Length of STEPS at normal pitch, which the timing tests measure against.
constexpr float STEPS_SECONDS = 1.5f;
constexpr std::string_view SIREN = "PoliceSiren2SFX";
constexpr std::string_view MUSIC = "Browsing";
// In decibels. A peak below this counts as silence.
constexpr float INAUDIBLE = -80;

class AudioTest : public EngineTest {
protected:
    // Has the clip ready on return, unlike Assets::Hold, whose clip may still be on its way.
    static Held<SoundClip> Clip(std::string_view key) { return Assets::HoldNow<SoundClip>(key); }

    AudioSource& Source(std::string_view key, std::string_view attributes = "") {
        return *SpawnXml(fmt::format(R"(<Object component="AudioSource" clip="{}" {}/>)", key, attributes))
                    .FindInChildren<AudioSource>();
    }

    // Steps until it has stopped, or for at most ten seconds.
    float SecondsPlaying(const AudioSource& source) {
        int frames = 0;
        for (; source.IsPlaying() && frames * FRAME < 10; ++frames) Step();
        // A source that never ends gives about 10, which the case with a pitch of zero expects.
        return frames * FRAME;
    }

    // Left and right samples take turns in the result.
    std::vector<float> Record(float seconds) {
        Audio::Get().StartRecording();
        Run(seconds);
        return Audio::Get().TakeRecording();
    }

    Levels Hear(float seconds) { return Levels::Of(Record(seconds)); }
};

TEST_F(AudioTest, PlaysForTheSameTimeWithAndWithoutADevice) {
    struct Case {
        float Pitch, Delay, TimeScale, Seconds;
    };
    // Twice the pitch halves the time and a delay adds to it. A slower game clock changes nothing,
    // because sound runs in real time. At pitch zero the clip never gets to its end, so the
    // ten-second limit of SecondsPlaying shows.
    const Case cases[] = {{1, 0, 1, STEPS_SECONDS},
                          {2, 0, 1, STEPS_SECONDS / 2},
                          {1, 0.5f, 1, STEPS_SECONDS + 0.5f},
                          {1, 0, 0.25f, STEPS_SECONDS},
                          {0, 0, 1, 10}};
    AudioSource& source = Source(STEPS);
    for (const bool bHasDevice : {false, true}) {
        // Recording stands in for a device in the second round. The first has none, and sources
        // must still end on time.
        if (bHasDevice) Audio::Get().StartRecording();
        for (const Case& each : cases) {
            Time::SetScale(each.TimeScale);
            source.Pitch = each.Pitch;
            source.PlayDelayed(each.Delay);
            EXPECT_NEAR(SecondsPlaying(source), each.Seconds, 3.5f * FRAME);
        }
    }
}

TEST_F(AudioTest, OneShotsOutliveAChangeOfClipButNotAStop) {
    AudioSource& source = Source(SIREN, R"(loop="true")");
    source.Play();
    source.PlayOneShot(Clip(STEPS));
    // Ends the looping siren, which would otherwise play until the ten-second limit. The one-shot
    // from the same source goes on for its own 1.5 seconds.
    source.ClearClip();
    EXPECT_NEAR(SecondsPlaying(source), STEPS_SECONDS, 3 * FRAME);

    source.PlayOneShot(Clip(STEPS));
    source.Stop();
    EXPECT_FALSE(source.IsPlaying());
}

TEST_F(AudioTest, WhatIsPlayedDuringAFadeOutKeepsItsVolume) {
    AudioSource& source = Source(SIREN, R"(loop="true")");
    source.Play();
    const float full = Hear(3).Mean;
    source.FadeOut(1);
    Run(0.5f);
    // Starts anew halfway through the fade. After another 0.6 seconds the one-second fade is over,
    // and it must have taken only the old playback with it.
    source.Play();
    Run(0.6f);
    EXPECT_NEAR(Hear(3).Mean, full, 1);

    source.FadeOut(1);
    Run(1.2f);
    EXPECT_FALSE(source.IsPlaying());
    EXPECT_LT(Hear(0.2f).Peak, INAUDIBLE);
}

TEST_F(AudioTest, AClipFadesInFromAMomentAndReturnsFromAFadeOut) {
    AudioSource& source = Source(MUSIC, R"(loop="true")");
    // A fade of one second that starts at second 20 of the clip.
    source.FadeIn(1, 20);
    const float rising = Hear(0.3f).Mean;
    Run(1);
    EXPECT_LT(rising, Hear(3).Mean - 3);
    // 20 + 0.3 + 1 + 3 seconds of playing make 24.3.
    EXPECT_NEAR(source.PlayedSeconds(), 24.3f, 0.1f);

    source.FadeOut(1);
    Run(0.5f);
    // A source that is fading out already reports no position, although its sound goes on.
    EXPECT_EQ(source.PlayedSeconds(), 0);
    // Picks up the playback that is still fading out instead of starting at second 3, hence 24.3 +
    // 0.5 = 24.8.
    source.FadeIn(1, 3);
    EXPECT_NEAR(source.PlayedSeconds(), 24.8f, 0.1f);
}

TEST_F(AudioTest, SkipsAClipThatHasNotArrived) {
    AudioSource& source = Source("");
    // Only asks for the clip. No frame passes before Play, so it can't have arrived, and the empty
    // one-shot below is skipped as well.
    source.SetClip(Assets::Hold<SoundClip>(SIREN));
    source.Play();
    source.PlayOneShot({});
    EXPECT_FALSE(source.IsPlaying());
}

TEST_F(AudioTest, TriesAClipThatCannotBeReadOnlyOnce) {
    // Promises one second of sound, but its file doesn't exist. The slot is built by hand so that
    // the source gets a clip whose reading fails later.
    const AssetInfo lost{.Key = "Lost", .File = "lost.ogg", .Properties = {{"length", "1"}}};
    AudioSource& source = Source("");
    source.SetClip(
        Held<SoundClip>(std::shared_ptr<AssetSlot>(new AssetSlot{lost, std::make_unique<SoundClip>(lost), true})));
    source.Play();
    Record(0.5f);
    // One error for half a second of frames means that the read isn't tried again. The source
    // counts as playing all the while, going by the promised length.
    EXPECT_EQ(TakeErrors().size(), 1u);
    EXPECT_TRUE(source.IsPlaying());
    source.ClearClip();
}

TEST_F(AudioTest, EffectsAndStreamedMusicComeOutAtTheirCookedLevelsAndLoop) {
    for (const std::string_view key : {SIREN, MUSIC}) {
        AudioSource& source = Source(key, R"(loop="true")");
        const float cooked = source.Clip().Info()->Number("level");
        source.Play();
        // Over the full length the mean must match the level stored with the asset. The three
        // seconds after that lie beyond the loop point and cover only a part of the clip, hence
        // the wider tolerance.
        EXPECT_NEAR(Hear(source.Clip()->Length()).Mean, cooked, 0.5f) << key;
        EXPECT_NEAR(Hear(3).Mean, cooked, 3) << key;

        source.Owner().Destroy();
        Run(0.2f);
        EXPECT_LT(Hear(0.2f).Peak, INAUDIBLE) << key;
    }
}

TEST_F(AudioTest, AStreamThatDoesNotLoopEnds) {
    AudioSource& source = Source("IntroMusic");
    source.Play();
    EXPECT_NEAR(Hear(source.Clip()->Length() + 0.2f).Mean, source.Clip().Info()->Number("level"), 0.5f);
    EXPECT_FALSE(source.IsPlaying());
    EXPECT_LT(Hear(1).Peak, INAUDIBLE);
}

TEST_F(AudioTest, FollowsVolumeAndPitchWhileItPlays) {
    AudioSource& source = Source(SIREN, R"(loop="true")");
    source.Play();
    const float full = Hear(3).Mean;
    source.Volume = 0.5f;
    AudioListener::SetVolume(0.5f);
    // Half the source's volume times half the listener's is a quarter, and 20 * log10(0.25) is
    // about -12 decibels.
    EXPECT_NEAR(Hear(3).Usual, full - 12, 1);

    // Pitch zero silences the source without stopping it: the sound comes back below with no new
    // call to Play.
    source.Pitch = 0;
    Run(0.2f);
    EXPECT_LT(Hear(0.2f).Peak, INAUDIBLE);
    source.Pitch = 1;
    EXPECT_NEAR(Hear(3).Mean, full - 12, 1);
}

TEST_F(AudioTest, ASpatialSoundFadesWithDistanceAndComesFromItsSide) {
    Object& listener = SpawnXml(R"(<Object component="AudioListener"/>)");
    Source(SIREN, R"(loop="true" spatial="true" minDistance="10" maxDistance="50")").Play();
    const auto recordFrom = [&](float x) {
        listener.SetPosition({x, 0, -10});
        Run(0.2f);
        return Record(3);
    };
    const float near = Levels::Of(recordFrom(0)).Mean;
    // 50 along x, or 51 with the depth of 10 counted in, reaches maxDistance.
    EXPECT_LT(Levels::Of(recordFrom(50)).Peak, INAUDIBLE);

    const auto stereo = recordFrom(-30);
    EXPECT_NEAR(Levels::Of(stereo).Mean, near - 15.5f, 1.5f);
    float sides[2] = {};
    // From x = -30 the source lies to the right, so the odd samples, which are the right channel,
    // must be clearly louder.
    for (size_t i = 0; i < stereo.size(); ++i) sides[i % 2] += std::abs(stereo[i]);
    EXPECT_GT(sides[1], 1.5f * sides[0]);
}

TEST_F(AudioTest, AReverbZoneGivesEffectsATail) {
    auto& zone = *SpawnXml(R"(<Object component="AudioListener ReverbZone"/>)").FindInChildren<ReverbZone>();
    AudioSource& source = Source("PunchSFX");
    const auto tail = [&](EReverbPreset preset) {
        zone.Preset = preset;
        source.Play();
        // Lets the punch itself go by, so that the second recording holds only the tail. Off is
        // tried last, so what remains of the sewer's tail must be gone too.
        Hear(0.5f);
        return Hear(0.3f).Mean;
    };
    EXPECT_GT(tail(EReverbPreset::SewerPipe), -50);
    EXPECT_LT(tail(EReverbPreset::Off), INAUDIBLE);
}

TEST_F(AudioTest, AnEffectStandsClearOfTheMusicAndACrowdOfThemDoesNotClip) {
    Source(MUSIC).Play();
    const Levels music = Hear(4);
    AudioSource& effects = Source("");
    effects.PlayOneShot(Clip("PunchSFX"));
    EXPECT_GT(Hear(1).Loudest, music.Usual + 6);

    // Twice as many sounds as there are channels. The sum must stay at full scale, and the music
    // must be back at its usual level afterwards.
    for (size_t i = 0; i < 2 * AudioDevice::CHANNEL_LIMIT; ++i) effects.PlayOneShot(Clip("CrashBigSFX"));
    EXPECT_LE(Hear(2).Peak, 0.1f);
    EXPECT_NEAR(Hear(4).Mean, music.Mean, 3);
}

}  // namespace
}  // namespace engine
