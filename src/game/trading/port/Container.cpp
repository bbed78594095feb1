/*
 * Leads the camera, the music and the HUD between the port, the pile of containers and an opened
 * container, and tells the port when the free one is ready. OnOpened and OnClosed frame a visit;
 * within it, OpenContainer and OnCollected frame each drop.
 */
#include "game/trading/port/Container.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Sounds.h"

namespace game {

bool CanOpen(EContainer kind) {
    // The exact moment counts as ready. The other kinds have no clock and go by the number owned.
    if (kind == EContainer::Blue) return Account().NextTimes.BlueContainer <= Time::Now();
    return Account().CountLootBoxes(IDOf(kind)) > 0;
}

void Container::StartTimer() {
    // The old wait is stopped first, so that one routine at most is waiting.
    Timer.Stop();
    Timer = StartRoutine(AwaitBlueContainer());
}

// Ends after one refresh, so each new cooldown needs another StartTimer.
Routine Container::AwaitBlueContainer() {
    co_await Until([] { return CanOpen(EContainer::Blue); });
    Owner().FindInParents<Place>()->RefreshHints();
}

void Container::OnOpened() {
    GameManager::Instance->FadeToView(CamLocation, CamSize);
    UIManager::CloseStats();
    UIManager::ShowTutorial(ETutorialType::Container);
    SoundManager::PlayMusic(Sounds::ContainerBackground);
}

void Container::OpenContainer(EContainer kind, const Drops_Json& drops, Action onCollectedAll) {
    GameManager::Instance->FadeToView(OpenContainerCamLocation, OpenContainerCamSize);
    Hud = {EHud::Statistics};
    Loot->LayOut(kind, drops, std::move(onCollectedAll));
    // The new cooldown must be booked before this call. Otherwise CanOpen would still be true and
    // the wait would end at once.
    if (kind == EContainer::Blue) StartTimer();
}

void Container::OnCollected() {
    GameManager::Instance->FadeToView(CamLocation, CamSize);
    Hud = {};
    Loot->PutAway();
}

// The tutorial moves on whether or not anything was opened, so a new player is never held here.
void Container::OnClosed() {
    Place& port = *Owner().FindInParents<Place>();
    GameManager::Instance->FadeToView(port.CamLocation, port.CamSize);
    port.RefreshHints();
    GameManager::Instance->DefaultMusic();
    TutorialManager::Instance->MoveOnTo(TutorialSteps::WHEEL);
}

void Container::Describe(Fields& fields) {
    Opener::Describe(fields);
    FIELDS(CamLocation, CamSize, OpenContainerCamLocation, OpenContainerCamSize, Loot);
}
REGISTER_COMPONENT(Container);

}  // namespace game
