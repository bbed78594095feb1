#include "game/crime/robbery/StealGameplay.h"

#include "game/account/AccountManager.h"
#include "game/crime/Interludes.h"
#include "game/crime/robbery/Steal.h"
#include "game/crime/robbery/StealGameplayUI.h"
#include "game/frame/ColorLibrary.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "game/stage/world/InputHandler.h"
#include "strings/Characters.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"
#include "strings/UI.h"

namespace game {
namespace {

constexpr int POOL_NUM_OF_OBJECTS = 5;
constexpr int POOL_INCREMENT = 2;
constexpr float MIN_SPEED = 1;
constexpr float MAX_SPEED = 2.1f;
constexpr float SPEED_GAIN_PER_TAP = 0.1f;
constexpr float SPEED_LOSS_PER_SECOND = 0.5f;
// With what an amount has risen by itself between two quick grabs, this is a line's height.
constexpr float FLOATING_TEXT_STEP = 0.42f;

}  // namespace

void StealGameplay::Initialize(Steal& point, const Tuning::CrimeGameplay& crime, int64_t potentialTake) {
    IngameUI = &point;
    Crime = crime;
    PotentialTake = potentialTake;
    ChanceofSuccess = FULL_CHANCE;
    PoolFloatingText.Initialize(POOL_NUM_OF_OBJECTS, POOL_INCREMENT, FloatingTextTransform.Get(), FloatingTextOrder);
    UIManager::OpenScreen<StealGameplayUI>(UIKeys::StealGameplay, this, &StealGameplay::OnScreenOpened);
}

void StealGameplay::OnScreenOpened(StealGameplayUI& screen) {
    GameplayUI = &screen;
    screen.Initialize(PotentialTake, Bound(this, &StealGameplay::RunAway));
    UIManager::StartFadeOutScreen();
    OnBegin();
    SoundManager::PlayMusic(Sounds::StealGameplayBackground);
    IngameUI->MoveCamera();
    bAreInputsActive = true;
}

Character& StealGameplay::Player() {
    return *GameManager::Instance->CurrentCharacter;
}

SpriteRenderer& StealGameplay::RightHand() {
    return Player().GetSocket(Characters::Socket_RightHand);
}

void StealGameplay::PlacePlayer(const SpotByGender& spot, int layer) const {
    Spot inWorld = spot.ForPlayer();
    inWorld.Location += Owner().Position();
    inWorld.Place(Player().Owner());
    Player().UpdateLayerOrder(layer, layer);
}

void StealGameplay::OnFrame() {
    if (bAreInputsActive && !UIManager::IsShowingTutorial()) InputHandler::ClickOnTouchBegan();
    if (!bIsGameStarted) return;
    ChangeSpeed(-SPEED_LOSS_PER_SECOND * Time::Delta());
    Player().AnimInstance->UpdateSpeed(Speed);
    GameplayUI->UpdateSpeed(Speed);
}

void StealGameplay::ChangeSpeed(float change) {
    Speed = std::clamp(Speed + change, MIN_SPEED, MAX_SPEED);
}

bool StealGameplay::AdvanceTo(int status) {
    if (status != CurrentStatus + 1) return false;
    CurrentStatus = status;
    return true;
}

void StealGameplay::StartTheClock() {
    bIsGameStarted = true;
    ChanceRoutine = StartRoutine(DecreaseChanceofSuccess());
}

Routine StealGameplay::DecreaseChanceofSuccess() {
    const float minChanceofSuccess = ChanceFloor(Crime, Account().Experience);
    while (ChanceofSuccess > minChanceofSuccess) {
        const float decrease = Random::Play().Range(Crime.MinDecrease, Crime.MaxDecrease);
        ChanceofSuccess = std::max(ChanceofSuccess - decrease, minChanceofSuccess);
        GameplayUI->UpdateChanceofSuccess(ChanceofSuccess);
        co_await Seconds(Crime.ChangeFrequency);
    }
}

bool StealGameplay::TapToGrab(int firstGrabStatus) {
    ChangeSpeed(SPEED_GAIN_PER_TAP);
    if (bIsRunningAway || (CurrentStatus != firstGrabStatus - 1 && CurrentStatus != BETWEEN_GRABS)) return false;
    CurrentStatus = firstGrabStatus;
    GameplayUI->ActivateRunAway();
    return true;
}

void StealGameplay::Grab() {
    const int64_t left = PotentialTake - CurrentTake;
    LastTake = std::min<int64_t>(Random::Play().Range(Crime.MinTake, Crime.MaxTake), left);
    bIsLastTake |= LastTake == left;
}

void StealGameplay::CreditGrab() {
    // The earlier amounts make room for this one.
    for (FloatingText* earlier : FloatingTextTransform->FindAllInChildren<FloatingText>()) {
        earlier->Owner().SetLocalPosition(earlier->Owner().LocalPosition() + Vec3{0, FLOATING_TEXT_STEP});
    }
    PoolFloatingText.Show(Format(Formats::Money, LastTake), ColorLibrary::GreenTextColor,
                          FloatingTextTransform->Position());
    CurrentTake += LastTake;
    GameplayUI->UpdateCurrentTake(CurrentTake);
    if (bIsLastTake) End();
}

void StealGameplay::RunAway() {
    if (bIsLastTake) return;
    bIsLastTake = true;
    if (CurrentStatus == BETWEEN_GRABS) End();
}

void StealGameplay::End() {
    if (std::exchange(bIsRunningAway, true)) return;
    bIsGameStarted = bAreInputsActive = false;
    ChanceRoutine.Stop();
    UIManager::ShowLoading();
    UIManager::StartFadeInScreen();
    PlayGetaway();
    SoundManager::StopMusic(false);
    Player().AnimInstance->UpdateSpeed(MIN_SPEED);
    OnEnd();
    GameplayUI->Owner().Destroy();
    IngameUI->SendResult(CurrentTake, ChanceofSuccess);
}

void StealGameplay::FreeMemory() {
    if (GameplayUI) GameplayUI->Owner().Destroy();
}

void StealGameplay::Describe(Fields& fields) {
    FIELDS(FloatingTextTransform, FloatingTextOrder);
}

}  // namespace game
