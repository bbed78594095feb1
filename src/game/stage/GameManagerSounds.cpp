// The music of places and activities, and the sounds that the game waits for.

#include "game/account/AccountManager.h"
#include "game/avatar/IngameVehicle.h"
#include "game/avatar/VehicleEngine.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr int WALKING_STEPS = 3;
constexpr int RUNNING_STEPS = 4;
// The share of a footstep's sound that passes before the next one.
constexpr float WALKING_PACE = 1;
// With a step sound of 0.4 s, the next step comes after 0.2 s, so a run of four takes 0.8 s and a
// walk of three 1.2 s.
constexpr float RUNNING_PACE = 0.5f;
// The travel effect can outlast the loading by up to this many seconds.
constexpr float PLACE_POLL_TIME = 0.5f;

}  // namespace

std::string_view GameManager::RunAwaySound() {
    return Account().ForGender(Sounds::MaleRunAway, Sounds::FemaleRunAway);
}

// Music chosen for the place comes first, and its default is used if there is no choice or
// PlayChosenMusic returns false. With both keys empty nothing is started. CurrentPlace must be
// set.
void GameManager::DefaultMusic() {
    const Place::MusicSelection& music = CurrentPlace->Music;
    if (!music.Key.empty() && SoundManager::PlayChosenMusic(music.Key)) return;
    if (!music.Default.Key.empty()) SoundManager::PlayMusic(music.Default);
}

void GameManager::ChangeMusic(SoundManager::EMusicContext id, std::span<const std::string_view> randomMusics) {
    SoundManager::PlayMusicFor(id, randomMusics);
}

void GameManager::PlaySFXCallback(std::string_view sound, bool bIsOneShot, Action onSoundEnd) {
    StartRoutine(PlaySFX(std::string(sound), bIsOneShot, std::move(onSoundEnd)));
}

// Takes the sound by value because a routine outlives the call that started it, and a view could
// then point at freed text.
Routine GameManager::PlaySFX(std::string sound, bool bIsOneShot, Action onSoundEnd) {
    if (bIsOneShot) {
        SoundManager::PlayOneShotSFX(sound);
    } else {
        SoundManager::PlaySFX(sound);
    }
    // A sound without a length is not waited for, so `onSoundEnd` is called all the same.
    if (const float length = SoundManager::GetLength(sound); length > 0) co_await Seconds(length);
    Invoke(onSoundEnd);
}

void GameManager::FootstepsSFX(bool bFadeOut, Action onSoundEnd) {
    StartRoutine(PlaySteps(WALKING_STEPS, WALKING_PACE, bFadeOut, std::move(onSoundEnd)));
}

void GameManager::RunSFX(bool bFadeOut, Action onSoundEnd) {
    StartRoutine(PlaySteps(RUNNING_STEPS, RUNNING_PACE, bFadeOut, std::move(onSoundEnd)));
}

// Each step is picked anew and waited for by its own length. The wait follows the last step too,
// so the reveal and `onSoundEnd` come after the whole series.
Routine GameManager::PlaySteps(int count, float pace, bool bFadeOut, Action onSoundEnd) {
    const auto footsteps = Account().ForGender(Sounds::MaleFootsteps, Sounds::FemaleFootsteps);
    for (int i = 0; i < count; ++i) {
        const std::string_view step = Random::Looks().Pick(footsteps);
        SoundManager::PlayOneShotSFX(step);
        co_await Seconds(SoundManager::GetLength(step) * pace);
    }
    if (bFadeOut) UIManager::StartFadeOutScreen();
    Invoke(onSoundEnd);
}

void GameManager::TravelFX() {
    StartRoutine(PlayTravelFX());
}

// It waits at least a frame, however short the sound, so the change of place has begun by the time it is asked about.
Routine GameManager::PlayTravelFX() {
    // The engine's own sound stands for the journey if there is one; otherwise the player's gender
    // decides.
    if (CurrentVehicle && CurrentVehicle->Engine) {
        CurrentVehicle->Engine->PassBy();
        co_await Seconds(CurrentVehicle->Engine->GetPassByLength());
    } else {
        const std::string_view sound = Account().ForGender(Sounds::MaleNoVehicle, Sounds::FemaleNoVehicle);
        SoundManager::PlayOneShotSFX(sound);
        co_await Seconds(SoundManager::GetLength(sound));
    }
    while (bIsLoadingPlace) co_await Seconds(PLACE_POLL_TIME);
    // Reached only when the sound is over and no place is loading, whichever takes longer.
    UIManager::HideTravelEffect();
}

}  // namespace game
