#pragma once

#include <array>
#include <map>
#include <string>

#include "engine/audio/AudioSource.h"
#include "game/frame/Singleton.h"

namespace game {

// The game's two channels: music, which changes with a fade, and effects. Sounds are named by key and held only while
// they play. One that is played again and again is spared its decoding by a <Preload> in the asker's template.
class SoundManager : public GameService<SoundManager> {
public:
    // What music can be chosen for. These index `DefaultMusics` and `PlayerPreferences::CustomMusic`.
    enum EMusicContext {
        MAIN_MENU,
        SAFEHOUSE,
        COMPUTER,
        ARMORY,
        GARAGE,
        STREET_RACE,
        VEHICLE_THEFT,
        SHOPPING,
        BUY_VEHICLE,
        SHOOTING_RANGE,
        CASINO,
        HOSPITAL_ROOM,
        JAIL,
        GANG,
        WAREHOUSE,
        HITMAN_JOB_SNIPER,
        HITMAN_JOB_RAID,
        HEIST,
        HEIST_RESULT
    };
    // Indexes into `Sounds::AllMusicNames`, where 0 stands for a random pick.
    static constexpr std::array DefaultMusics{1, 2, 3, 7, 21, 0, 0, 4, 5, 19, 16, 17, 18, 20, 23, 0, 0, 8, 9};

    // The latest request wins. The old track fades out under the new one, which goes on from where it was left. Music
    // is streamed, so the switch is decided, and the callback run, inside the call.
    static void PlayMusic(std::string_view key, Action onMusicLoaded = {});
    // The player's choice for the context, or its default. A random pick is from `randomMusics`, if there are any.
    static void PlayMusicFor(EMusicContext context, std::span<const std::string_view> randomMusics = {});
    // The player's choice that is stored under a preference key. False when there is none.
    static bool PlayChosenMusic(std::string_view preference, std::span<const std::string_view> randomMusics = {});
    static void StopMusic(bool bIsImmediate);
    static bool IsPlayingMusic();
    // Makes way for a shot. The music comes back by itself.
    static void DuckMusic();

    // Replaces what the effects channel plays.
    static void PlaySFX(std::string_view key, bool bLoop = false, float pitch = 1);
    // Plays over whatever else is sounding.
    static void PlayOneShotSFX(std::string_view key, float volume = 1);
    // The click of an arrow that steps through choices.
    static void PlayBrowseSFX(int step);
    // Ends what `PlaySFX` began. At once, and one-shots ring on; or with a fade of all that sounds.
    static void StopSFX(bool bIsImmediate);
    // In seconds; 0 for an unknown key.
    static float GetLength(std::string_view key);

    // A jingle that is loaded ahead of its moment, silences the music, and gives it back when it ends.
    static void LoadOneShotMusic(std::string_view musicKey);
    static void PlayOneShotMusic();
    static void ReleaseOneShotMusic();
    // A jingle lasts no longer than the scene's director, who gives the scene its music back.
    static void SetDirector(Component& director, Action defaultMusic);

    void Describe(Fields& fields) override;

private:
    void OnFrame() override;
    void LeaveMusic();
    Routine PlayJingle();

    Ref<AudioSource> Music;
    Ref<AudioSource> SFX;
    float FadeSpeed = 1;

    // Seconds into each track that has played.
    std::map<std::string, float> LeftOffAt;
    Held<SoundClip> OneShotMusic;
    Ref<Component> Director;
    Action DefaultMusic;
    // The director of the scene in which a jingle plays. Music cannot change until the jingle, or that scene, has
    // ended.
    Ref<Component> JingleScene;
};

}  // namespace game
