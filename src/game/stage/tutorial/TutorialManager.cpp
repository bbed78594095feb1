#include "game/stage/tutorial/TutorialManager.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ServerCall.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/API.h"

namespace game {

bool TutorialManager::IsCompleted() {
    return Account().Tutorial1.bIsCompleted;
}

bool TutorialManager::IsAt(int step) {
    return !IsCompleted() && Account().Tutorial1.Step == step;
}

void TutorialManager::SetHelper(TutorialHelper& helper) {
    CurrentTutorialHelper = &helper;
    Refresh();
}

void TutorialManager::SetMapHelper(TutorialMapHelper& helper) {
    MapHelper = &helper;
}

bool TutorialManager::CanInteractWith(const Object& button) const {
    if (IsCompleted() || !CurrentTutorialHelper || !MapHelper) return true;
    if (GameManager::Instance->CurrentMap->bIsOpen) return MapHelper->CanInteract(button);
    return CurrentTutorialHelper->CanInteract(button);
}

void TutorialManager::Refresh() {
    if (!IsCompleted() && CurrentTutorialHelper) CurrentTutorialHelper->Show();
}

void TutorialManager::ShowMapTutorial() {
    if (!IsCompleted() && MapHelper) MapHelper->Show();
}

void TutorialManager::UpdateTutorial(int step, bool bIsCompleted) {
    if (IsCompleted()) return;
    Account().Tutorial1 = {step, bIsCompleted};
    if (bIsCompleted) {
        if (MapHelper) MapHelper->Hide();
        if (CurrentTutorialHelper) CurrentTutorialHelper->Hide();
    }
    CallServer(API::UpdateTutorialStep, {{"Step", step}, {"IsCompleted", bIsCompleted}});
}

void TutorialManager::MoveOnTo(int step) {
    UpdateTutorial(step);
    Refresh();
}

Routine TutorialManager::AwaitClearScreen(ETutorialType type) {
    co_await Until([] { return !GameManager::Instance->bIsLoadingPlace && !UIManager::IsBlockingInput(); });
    UIManager::ShowTutorial(type);
}

REGISTER_COMPONENT(TutorialManager);

}  // namespace game
