/*
 * Starts a hitman's job and keeps its deadline. Spawn picks the gameplay by difficulty and hands
 * over the message; Begin then reveals the scene and runs the countdown to Message.EndTime, and
 * End stops it.
 */
#include "game/combat/jobs/HitmanJobGameplay.h"

#include "game/frame/Utility.h"
#include "game/frame/text/Countdown.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Gameplay.h"

namespace game {
namespace {

// Far below the place.
constexpr Vec3 GAMEPLAY_LOCATION{0, -100};

}  // namespace

void HitmanJobGameplay::Spawn(const Message_Json& job) {
    const bool bIsSniper = job.Difficulty == EDifficulty::Easy;
    const std::string_view key =
        bIsSniper ? GameplayKeys::HitmanJobSniperGameplay : GameplayKeys::HitmanJobRaidGameplay;
    GameManager::Instance->StartGameplay<HitmanJobGameplay>(key, [job](HitmanJobGameplay& game) {
        game.Owner().SetPosition(GAMEPLAY_LOCATION);
        // Has to precede InitializeGameplay, as Begin reads EndTime from it.
        game.Message = job;
        game.StartRoutine(game.InitializeGameplay());
    });
}

void HitmanJobGameplay::Begin(Countdown& timer, Action onTimeUp, ETutorialType tutorial,
                              SoundManager::EMusicContext music, std::span<const std::string_view> tracks) {
    bIsStarted = true;
    UIManager::HideLoading();
    UIManager::StartFadeOutScreen();
    UIManager::ShowTutorial(tutorial);
    GameManager::Instance->ChangeMusic(music, tracks);

    Timer = &timer;
    // With 90 minutes left the display gets hours; with 59 it keeps the timer's own style.
    if (Utility::TimeUntil(Message.EndTime) >= 1h) timer.Style = ECountdownStyle::HoursMinutesSeconds;
    timer.Start(Message.EndTime, std::move(onTimeUp));
}

bool HitmanJobGameplay::End() {
    if (Timer) Timer->Stop();
    // True only for the first call after Begin, so a caller can tell a second ending from the
    // first.
    return std::exchange(bIsStarted, false);
}

}  // namespace game
