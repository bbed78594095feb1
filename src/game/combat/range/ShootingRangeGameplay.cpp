/*
 * Runs one timed practice. Initialize loads the clock and waits for the effects before it opens
 * the screen, and the screen calls StartGame when its countdown is over. From then on each frame
 * reads a tap, runs the clock and raises targets; a tap travels through the touched part back into
 * Shoot, which keeps the score. When the time is up, the result goes both to the screen and to the
 * booth.
 */
#include "game/combat/range/ShootingRangeGameplay.h"

#include "engine/input/Input.h"
#include "engine/physics/TapShape.h"
#include "engine/render/Camera.h"
#include "game/account/AccountManager.h"
#include "game/combat/range/ShootingRangeGameplayUI.h"
#include "game/combat/range/ShootingRangePractice.h"
#include "game/frame/ColorLibrary.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Sounds.h"
#include "strings/UI.h"

namespace game {
namespace {

// What a hit on one part of a target scores, and the colour of that figure.
struct Zone {
    // A pointer to member lets the table be constant while the points are read from the account at
    // each hit.
    int ShootingRangeGameplay_Json::*Points;
    Color TextColor;
};
// By result.
constexpr std::array<Zone, 3> ZONES{{{&ShootingRangeGameplay_Json::HeadshotPoints, ColorLibrary::GreenTextColor},
                                     {&ShootingRangeGameplay_Json::BodyPoints, ColorLibrary::YellowTextColor},
                                     {&ShootingRangeGameplay_Json::LowerBodyPoints, ColorLibrary::BlueTextColor}}};

}  // namespace

void ShootingRangeGameplay::Initialize(ShootingRangePractice& booth) {
    IngameUI = &booth;
    CurrentTime = Account().ShootingRange.GameplayTime;
    Effects->Initialize();
    StartRoutine(OpenScreen());
}

Routine ShootingRangeGameplay::OpenScreen() {
    co_await Until([this] { return Effects->IsReady(); });
    UIManager::OpenScreen<ShootingRangeGameplayUI>(UIKeys::ShootingRange, this, &ShootingRangeGameplay::OnScreenOpened);
}

void ShootingRangeGameplay::OnScreenOpened(ShootingRangeGameplayUI& screen) {
    GameplayUI = &screen;
    screen.Initialize(*this);
    UIManager::ShowTutorial(ETutorialType::ShootingRangeGameplay);
    GameManager::Instance->ChangeMusic(SoundManager::SHOOTING_RANGE);
    IngameUI->MoveCamera();
}

void ShootingRangeGameplay::StartGame() {
    GameplayUI->SetTime(CurrentTime);
    GameplayUI->SetScore(CurrentScore, Accuracy());
    bIsGameStarted = true;
}

void ShootingRangeGameplay::OnFrame() {
    if (!bIsGameStarted) return;
    ReadTouch();
    CurrentTime -= Time::Delta();
    // Checked before the display, so a negative time is never shown.
    if (CurrentTime < 0) return EndGame();
    GameplayUI->SetTime(CurrentTime);
    RaiseTargets();
}

// A shot goes off as the finger comes down.
void ShootingRangeGameplay::ReadTouch() {
    const auto touches = Input::Touches();
    // Only the first finger counts, and only as it lands, so holding it down does not fire again.
    if (touches.empty() || touches.front().Phase != ETouchPhase::Began) return;
    const Vec2 point = Camera::Main()->ScreenToWorld(touches.front().Position);
    const TapShape* shape = TapShape::At(point, ELayers::IngameButton);
    auto* zone = shape ? shape->Owner().FindInParents<IInteractable>() : nullptr;
    // A tap on nothing is not a shot and leaves the accuracy alone.
    if (zone) zone->OnClick({shape->Owner(), point});
}

void ShootingRangeGameplay::RaiseTargets() {
    const auto& steps = Account().ShootingRange.Difficulties;
    const ShootingRangeDifficulty_Json& step = steps.at(CurrentLevel);
    // Stops early when no target is free; later frames make up the shortfall.
    for (; NumofActivedTargets < step.NumofTargets && !DeactivatedTargets.empty(); ++NumofActivedTargets) {
        const auto drawn = DeactivatedTargets.begin() + Random::Play().Index(DeactivatedTargets);
        (*drawn)->Setup(step.MinSetupTime, step.MaxSetupTime);
        // Comes after Setup, since erasing invalidates the iterator.
        DeactivatedTargets.erase(drawn);
    }
    // Activation times are seconds left: with 20, the step begins once the clock has fallen to 20.
    // At most one step is passed in a frame.
    if (CurrentLevel + 1 < steps.size() && CurrentTime <= steps[CurrentLevel + 1].ActivationTime) ++CurrentLevel;
}

void ShootingRangeGameplay::Shoot(EShootingRangeShootResult result, int multiplier, Vec2 point) {
    ++NumofShoots;
    if (result == EShootingRangeShootResult::Miss) {
        Effects->Miss(point);
    } else {
        const Zone& zone = ZONES.at(static_cast<size_t>(result));
        const int points = multiplier * Account().ShootingRange.*zone.Points;
        // Makes room for RaiseTargets to call up another, even in this same frame.
        --NumofActivedTargets;
        ++NumofHits;
        CurrentScore += points;
        Effects->Hit(point, points, zone.TextColor);
    }
    GameplayUI->SetScore(CurrentScore, Accuracy());
}

float ShootingRangeGameplay::Accuracy() const {
    // Before the first shot there is nothing to divide by. 8 hits in 10 shots give 0.8.
    return NumofShoots == 0 ? 0 : static_cast<float>(NumofHits) / static_cast<float>(NumofShoots);
}

void ShootingRangeGameplay::EndGame() {
    // Stops OnFrame first, so no further tap can change the score that is reported.
    bIsGameStarted = false;
    Effects->LowerGun();
    SoundManager::StopMusic(false);
    SoundManager::PlayOneShotSFX(Sounds::ShootingRangeEnd);
    GameplayUI->EndGameResult(CurrentScore, Accuracy());
    IngameUI->SendResult(CurrentScore, Accuracy());
}

void ShootingRangeGameplay::GoBack() {
    IngameUI->GoBack();
}

void ShootingRangeGameplay::FreeMemory() {
    if (GameplayUI) GameplayUI->Owner().Destroy();
}

void ShootingRangeGameplay::Describe(Fields& fields) {
    FIELDS(Effects);
}
REGISTER_COMPONENT(ShootingRangeGameplay);

}  // namespace game
