#include "game/stage/world/GameplayTouch.h"

#include "engine/templates/Fields.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "game/stage/world/GameplayBase.h"

namespace game {

void GameplayTouch::OnCreated() {
    InitialScale = TouchHereRenderer->Owner().LocalScale().x;
    UpdateActive(false);
}

// The shapes of the steps overlap, so one whose turn it isn't must not catch the taps meant for another.
void GameplayTouch::UpdateActive(bool bActive) {
    bIsActive = bActive;
    Owner().SetActive(bActive);
    if (!bIsActive) TouchHereRenderer->Owner().SetActive(false);
}

void GameplayTouch::OnClick(const TapHit&) {
    if (!bIsActive) return;
    GameManager::Instance->CurrentGameplay->Notify(Status.at(CurrentIndex));
    CurrentIndex = std::min(CurrentIndex + 1, Status.size() - 1);
    WaitTime = CurrentAnimationTime = 0;
    TouchHereRenderer->Owner().SetActive(false);
}

void GameplayTouch::OnFrame() {
    // The tutorial bar takes every tap, and has a hand of its own.
    if (!bIsActive || UIManager::IsShowingTutorial()) return;
    WaitTime += Time::Delta();
    if (WaitTime <= ShowTime) return;

    CurrentAnimationTime += Time::Delta();
    const bool bRepeats = CurrentIndex < bIsContinuos.size() && bIsContinuos[CurrentIndex];
    if (bRepeats && CurrentAnimationTime > AnimationTime) CurrentAnimationTime = 0;

    const float progress = std::min(CurrentAnimationTime / AnimationTime, 1.f);
    TouchHereRenderer->Owner().SetActive(true);
    TouchHereRenderer->Owner().SetLocalScale(Lerp(AnimationStartScale, InitialScale, progress));
    TouchHereRenderer->SetColor(TouchHereRenderer->GetColor().WithAlpha(progress));
}

void GameplayTouch::Describe(Fields& fields) {
    FIELDS(Status, bIsContinuos, TouchHereRenderer, ShowTime, AnimationTime, AnimationStartScale);
}
REGISTER_COMPONENT(GameplayTouch);

}  // namespace game
