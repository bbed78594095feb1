#include "game/stage/hud/Stats.h"

#include <algorithm>

#include "engine/input/Input.h"
#include "engine/templates/Fields.h"
#include "engine/text/Unicode.h"
#include "game/stage/GameManager.h"
#include "game/stage/hud/StatsPanel.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// The red of a loss is too dark to read on a banner as it comes.
constexpr float BANNER_PALENESS = 0.36f;
// For eyes that have to find it first. A figure is read at a glance, and a sentence is not.
constexpr float READING_TIME_PER_CHARACTER = 0.2f;

}  // namespace

void Stats::OnCreated() {
    for (Banner* banner : {&Left, &Right}) {
        banner->Panel->OnHideEnd = Bound(this, [this, banner] { OnBannerHidden(*banner); });
    }
}

// Escape closes whatever is open.
void Stats::OnFrame() {
    if (Input::WasKeyPressed("Escape")) CloseStats();
}

std::array<StatsPanel*, 4> Stats::Panels() const {
    return {ProgressMenu.Get(), SkillMenu.Get(), HealthMenu.Get(), FinanceMenu.Get()};
}

// A new level also raises the most health there can be.
void Stats::UpdateProgressMenu() {
    ProgressMenu->UpdateStats();
    HealthMenu->UpdateStats();
}

void Stats::UpdateSkillMenu() {
    SkillMenu->UpdateStats();
}

void Stats::UpdateHealthMenu() {
    HealthMenu->UpdateStats();
}

void Stats::UpdateFinanceMenu() {
    FinanceMenu->UpdateStats();
}

void Stats::SetCanShowNotification(bool bCanShow) {
    if (std::exchange(bCanShowNotification, bCanShow) != bCanShow) StartShowingNotifications();
}

void Stats::ChangeVisibility(bool bIsVisible) {
    if (std::exchange(bIsShown, bIsVisible) == bIsVisible) return;
    CloseStats();
    Statistics->SetVisible(bIsVisible);
    if (bIsVisible) return StartShowingNotifications();

    for (Banner* banner : {&Left, &Right}) {
        banner->Queue.clear();
        banner->Timer.Stop();
        // At once: the end of a slide would take the next message for the one that was thrown away.
        banner->Panel->ChangeVisibility(false);
        banner->Panel->bIsMoving = false;
    }
}

void Stats::CloseStats() {
    for (StatsPanel* panel : Panels()) panel->Close();
}

bool Stats::IsStatsOpen() const {
    return std::ranges::any_of(Panels(), [](const StatsPanel* panel) { return panel->bIsShown || panel->bIsMoving; });
}

void Stats::Enqueue(Banner& banner, StatsNotification notification) {
    banner.Queue.push_back(std::move(notification));
    if (banner.Queue.size() == 1) ShowFront(banner);
}

void Stats::StartShowingNotifications() {
    ShowFront(Left);
    ShowFront(Right);
}

void Stats::ShowFront(Banner& banner) {
    if (banner.Queue.empty() || !MayShowNotifications()) return;
    const auto& [message, color] = banner.Queue.front();
    banner.Text->SetFontSize(HudFontSize(message));
    banner.Text->SetText(message);
    banner.Text->SetColor(Lerp(color, Color{}, BANNER_PALENESS));
    banner.Panel->Show();
    banner.Timer.Stop();
    const float readingTime = READING_TIME_PER_CHARACTER * static_cast<float>(CountCodePoints(message));
    banner.Timer = StartRoutine(HideLater(banner.Panel, std::max(NotificationShownTime, readingTime)));
    PlayNotificationSound();
}

Routine Stats::HideLater(Ref<Menu> panel, float seconds) {
    co_await Seconds(seconds);
    panel->Hide();
}

void Stats::OnBannerHidden(Banner& banner) {
    if (banner.Queue.empty() || (banner.bRepeatsIfMissed && !MayShowNotifications())) return;
    banner.Queue.pop_front();
    ShowFront(banner);
}

void Stats::PlayNotificationSound() {
    if (std::exchange(bIsNotificationSoundPlaying, true)) return;
    GameManager::Instance->PlaySFXCallback(Sounds::Notification, true,
                                           Bound(this, [this] { bIsNotificationSoundPlaying = false; }));
}

void Stats::Describe(Fields& fields) {
    FIELDS(Statistics, ProgressMenu, SkillMenu, HealthMenu, FinanceMenu, NotificationShownTime);
    fields.Add("LeftNotification", Left.Panel);
    fields.Add("LeftNotificationText", Left.Text);
    fields.Add("RightNotification", Right.Panel);
    fields.Add("RightNotificationText", Right.Text);
}
REGISTER_COMPONENT(Stats);

}  // namespace game
