#include "game/crime/Confinement.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/avatar/Character.h"
#include "game/frame/Utility.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Localization.h"

namespace game {
namespace {

// With no more than this left, waiting is as quick as an ad.
constexpr TimeSpan LAST_SECONDS = 30s;

}  // namespace

void ConfinementUI::Initialize(Confinement&) {
    GotoSafehouseMansionText->UpdateText(Account().bHasBoughtMansion ? TextKeys::GotoMansion : TextKeys::GotoSafehouse);
    SafehouseMansionHighlighter->Initialize();
}

void ConfinementUI::StartCountdown(DateTime end) {
    End = end;
    Stay->SetActive(true);
    FreeNotice->SetActive(false);
    SafehouseMansionHighlighter->ToggleHighlight(false);
    TimeText->Start(end, Bound(this, &ConfinementUI::OnTimeOver));
}

void ConfinementUI::OnFrame() {
    if (TimeText->IsCounting() && Utility::TimeUntil(End) <= LAST_SECONDS) WatchAd->SetActive(false);
}

void ConfinementUI::ShowFree() {
    TimeText->Stop();
    Stay->SetActive(false);
    FreeNotice->SetActive(true);
    SafehouseMansionHighlighter->ToggleHighlight(true);
}

void ConfinementUI::GoHome(Action onArrival) {
    UIManager::ShowLoading();
    UIManager::BlackScreen();
    GameManager::Instance->ChangePlace(GameManager::HomePlace(), [onArrival] {
        GameManager& director = *GameManager::Instance;
        UIManager::HideLoading();
        UIManager::StartFadeOutScreen();
        UIManager::CheckHospitalJailTime();
        director.DefaultMusic();
        director.CurrentCharacter->AnimInstance->UpdateAnimationState(EAnimationState::Idle);
        director.CurrentMap->OnPlaceSelected(director.CurrentMap->HomeIcon());
        Invoke(onArrival);
    });
}

void ConfinementUI::Describe(Fields& fields) {
    FIELDS(WatchAd, Stay, FreeNotice, TimeText, SafehouseMansionHighlighter, GotoSafehouseMansionText);
    HANDLERS(OnClick_GotoSafehouseMansion);
}

void Confinement::Prepare() {
    UIManager::OpenScreen<ConfinementUI>(Screen.Key, this, [this, onReady = Loads.Expect()](ConfinementUI& screen) {
        UI = &screen;
        screen.Initialize(*this);
        onReady();
    });
}

void Confinement::OnInitialized() {
    UIManager::HideLoading();
    UIManager::StartFadeOutScreen();
    Hud = {EHud::MenuBar};
    UIManager::HideHospitalJailTime();
    StartRoutine(Explain());
    GameManager::Instance->SetCharacterVisibility(true);
    GameManager::Instance->CurrentCharacter->AnimInstance->UpdateAnimationState(Pose);
}

// No trip from the map ends here. The tutorial points at the screen, so it waits until no result card covers that.
Routine Confinement::Explain() {
    co_await Until([] { return !UIManager::IsFading() && !UIManager::IsShowingResult(); });
    OnTravelTransitionCompleted();
}

void Confinement::OnDestroyed() {
    if (UI) UI->Owner().Destroy();
}

void Confinement::Describe(Fields& fields) {
    Place::Describe(fields);
    FIELDS(Screen, Pose);
}
REGISTER_COMPONENT(Confinement);

}  // namespace game
