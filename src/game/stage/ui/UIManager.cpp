/*
 * Passes static calls on to the parts of the scene's UI, and combines their states into one answer
 * on whether the world may take taps. Calls that go through PartOf tolerate a scene without that
 * part, while those that go straight through Instance, such as results and trips, need it there. A
 * trip runs from ShowTravelEffect through HideTravelEffect to FinishTravel, with its effect and
 * its callback kept in fields in between.
 */
#include "game/stage/ui/UIManager.h"

#include "engine/templates/Fields.h"
#include "game/account/Telemetry.h"
#include "game/map/LegendController.h"
#include "game/stage/GameManager.h"
#include "game/stage/hud/HealthBar.h"
#include "game/stage/hud/HudHold.h"
#include "game/stage/hud/MenuBar.h"
#include "game/stage/hud/Penalty.h"
#include "game/stage/hud/Stats.h"
#include "game/stage/payment/Payment.h"
#include "game/stage/tutorial/Tutorial.h"
#include "game/stage/ui/ResultScreens.h"
#include "game/stage/ui/TravelEffect.h"
#include "strings/Popup.h"
#include "strings/TelemetryKeys.h"

namespace game {
namespace {

// Null when the scene has no such part, or no UI at all.
template <class T>
T* PartOf(Ref<T> UIManager::*part) {
    return UIManager::Instance ? (*UIManager::Instance.*part).Get() : nullptr;
}

}  // namespace

void UIManager::OnSetUp() {
    SceneUI::OnSetUp();
    OnHealthUpdated();
}

void UIManager::OnFrame() {
    SceneUI::OnFrame();
    bIsInitialized = true;
}

void UIManager::OnLateFrame() {
    // The holds are read anew in each late frame and work both ways, so whoever drops one needn't
    // show anything: the part comes back in the next late frame that finds it no longer held.
    if (CharMenu) CharMenu->ChangeVisibility(!HudHold::IsHeld(EHud::MenuBar));
    if (!Statistics) return;
    Statistics->ChangeVisibility(!HudHold::IsHeld(EHud::Statistics));
    Statistics->SetCanShowNotification(!HudHold::IsHeld(EHud::Messages));
}

// Applies the holds between late frames, and only hides. Showing is left to OnLateFrame, so a part
// that is held again before then doesn't flash up.
void UIManager::HideHeldHud() {
    if (auto* menu = PartOf(&UIManager::CharMenu); menu && HudHold::IsHeld(EHud::MenuBar))
        menu->ChangeVisibility(false);
    Stats* stats = PartOf(&UIManager::Statistics);
    if (stats && HudHold::IsHeld(EHud::Statistics)) stats->ChangeVisibility(false);
    if (stats && HudHold::IsHeld(EHud::Messages)) stats->SetCanShowNotification(false);
}

void UIManager::ReportScreenNotLoaded(const std::string& key) {
    // During a mini-game the failure goes to GameManager alone, along with the key. The popup and
    // the report below are for the other case.
    if (GameManager::Instance && GameManager::Instance->CurrentGameplay) {
        return GameManager::Instance->AbandonUnloadedGameplay(key);
    }
    Warn(BadNews(PopupKeys::UINotLoaded));
    Telemetry::SendIngameReport(EIngameReportType::NotLoaded, PopupKeys::UINotLoaded, {{TelemetryKeys::Name, key}});
}

void UIManager::SpawnResultUI(const ActivityResult& result) {
    Instance->ResultUIParent->SpawnResultUI(result);
}

void UIManager::SpawnLevelUpUI(Action onShowEnd) {
    Instance->ResultUIParent->SpawnLevelUpUI(std::move(onShowEnd));
}

bool UIManager::IsBlockingInput() {
    const UIManager& ui = *Instance;
    // The flag covers the time before the first OnFrame has run, and a fade blocks until its alpha
    // is down to 0. The menu, the payment dialog and the legend are tested for null because a
    // scene may lack them; the two parents must exist.
    return !ui.bIsInitialized || ui.InputDelay > 0 || GetCurrentFadeAlpha() > 0 || IsLoading() || IsShowingPopup() ||
           IsShowingTutorial() || ui.ResultUIParent->IsOpen() || ui.DynamicUIParent->ChildCount() > 0 ||
           (ui.CharMenu && ui.CharMenu->bIsOpen) || (ui.PaymentMethods && ui.PaymentMethods->bIsOpen) ||
           (ui.MapLegend && ui.MapLegend->bIsShown);
}

void UIManager::ShowNotification(EStatisticType type, const std::string& message, Color color) {
    Stats* stats = PartOf(&UIManager::Statistics);
    if (!stats) return;
    // The figure is refreshed before its message appears. Progress and skill messages go to the
    // left, health and finance to the right.
    UpdateStatistic(type);
    if (type == EStatisticType::Progress || type == EStatisticType::Skill) {
        stats->ShowLeftNotification(message, color);
    } else {
        stats->ShowRightNotification(message, color);
    }
}

void UIManager::UpdateStatistic(EStatisticType type) {
    Stats* stats = PartOf(&UIManager::Statistics);
    if (!stats) return;
    switch (type) {
        case EStatisticType::Progress: return stats->UpdateProgressMenu();
        case EStatisticType::Skill: return stats->UpdateSkillMenu();
        case EStatisticType::Health: return stats->UpdateHealthMenu();
        case EStatisticType::Finance: return stats->UpdateFinanceMenu();
    }
}

void UIManager::CloseStats() {
    if (auto* stats = PartOf(&UIManager::Statistics)) stats->CloseStats();
}

bool UIManager::IsStatsOpen() {
    const Stats* stats = PartOf(&UIManager::Statistics);
    return stats && stats->IsStatsOpen();
}

void UIManager::OnHealthUpdated() {
    if (auto* bar = PartOf(&UIManager::Health)) bar->OnHealthUpdated();
}

void UIManager::CheckHealthStatisticHint() {
    if (auto* bar = PartOf(&UIManager::Health)) bar->CheckHealthStatisticHint();
}

void UIManager::UpdateCharMenuHints() {
    if (auto* menu = PartOf(&UIManager::CharMenu)) menu->CheckHints();
}

void UIManager::CheckHospitalJailTime() {
    if (auto* overlay = PartOf(&UIManager::PenaltyMenu)) overlay->Check();
}

void UIManager::HideHospitalJailTime() {
    if (auto* overlay = PartOf(&UIManager::PenaltyMenu)) overlay->Hide();
}

void UIManager::ShowPayment(int64_t money, int coins, bool bCoinsOnly, Action onClickedMoney, Action onClickedCoins,
                            std::optional<DateTime> time, const std::string& purpose) {
    Instance->PaymentMethods->Show(money, coins, bCoinsOnly, std::move(onClickedMoney), std::move(onClickedCoins), time,
                                   purpose);
}

void UIManager::HidePayment() {
    if (auto* dialog = PartOf(&UIManager::PaymentMethods)) dialog->Hide();
}

void UIManager::ShowMapLegend() {
    if (auto* legend = PartOf(&UIManager::MapLegend)) legend->ChangeVisibility(true);
}

void UIManager::HideMapLegend() {
    if (auto* legend = PartOf(&UIManager::MapLegend)) legend->Hide();
}

void UIManager::ShowTutorial(ETutorialType type) {
    if (auto* bar = PartOf(&UIManager::TutorialBar)) bar->Show(type);
}

bool UIManager::IsShowingResult() {
    return Instance->ResultUIParent->IsOpen();
}

bool UIManager::IsShowingTutorial() {
    const Tutorial* bar = PartOf(&UIManager::TutorialBar);
    return bar && bar->Owner().IsActiveSelf();
}

void UIManager::ShowTravelEffect(Action onTransitionFinished) {
    BlackScreen();
    // Kept here instead of being handed to the effect, because FinishTravel has to start the fade
    // and restore the music before the caller is told.
    Instance->OnTravelFinished = std::move(onTransitionFinished);
    // Chosen once and remembered, so that HideTravelEffect reaches the effect that was started
    // even if CurrentVehicle changes during the trip.
    Instance->TravelTrack = GameManager::Instance->CurrentVehicle ? Instance->TyreTrack : Instance->Footprints;
    Instance->TravelTrack->Show(FinishTravel);
    GameManager::Instance->TravelFX();
}

void UIManager::HideTravelEffect() {
    // Needs an earlier ShowTravelEffect, which sets TravelTrack. Without this call the effect
    // waits on and FinishTravel doesn't run.
    Instance->TravelTrack->StartFadeOut();
}

void UIManager::FinishTravel() {
    StartFadeOutScreen();
    GameManager::Instance->DefaultMusic();
    // The field is emptied before the callback runs, so a callback that starts another trip can
    // store its own without having it wiped afterwards.
    Invoke(std::exchange(Instance->OnTravelFinished, nullptr));
}

void UIManager::Describe(Fields& fields) {
    SceneUI::Describe(fields);
    FIELDS(DynamicUIParent, ResultUIParent, TyreTrack, Footprints, TutorialBar);
    FIELDS(CharMenu, Statistics, Health, PenaltyMenu, PaymentMethods, MapLegend);
}
REGISTER_COMPONENT(UIManager);

}  // namespace game
