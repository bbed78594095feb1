#pragma once

#include <deque>
#include <string>

#include "engine/text/TextComponent.h"
#include "game/frame/ui/Menu.h"

namespace game {

class StatsPanel;

// The strip of the player's numbers: four panels, and on each side a banner that announces their changes in turn.
class Stats : public Component {
public:
    void UpdateProgressMenu();
    void UpdateSkillMenu();
    void UpdateHealthMenu();
    void UpdateFinanceMenu();

    void ShowLeftNotification(const std::string& message, Color color) { Enqueue(Left, {message, color}); }
    void ShowRightNotification(const std::string& message, Color color) { Enqueue(Right, {message, color}); }
    // While it is off, messages wait. One that is on show stays.
    void SetCanShowNotification(bool bCanShow);

    // Hiding throws away the messages that wait.
    void ChangeVisibility(bool bIsVisible);
    void CloseStats();
    bool IsStatsOpen() const;

    void Describe(Fields& fields) override;

private:
    struct StatsNotification {
        std::string Message;
        Color MessageColor;
    };

    struct Banner {
        Ref<Menu> Panel;
        Ref<TextComponent> Text;
        // The message on show stays at the front until it has slid out.
        std::deque<StatsNotification> Queue;
        RoutineHandle Timer;
        // A change of money or health is shown again if it ran out while the player's eyes were elsewhere.
        bool bRepeatsIfMissed = false;
    };

    void OnCreated() override;
    void OnFrame() override;
    std::array<StatsPanel*, 4> Panels() const;

    bool MayShowNotifications() const { return bIsShown && bCanShowNotification; }
    void Enqueue(Banner& banner, StatsNotification notification);
    void StartShowingNotifications();
    void ShowFront(Banner& banner);
    Routine HideLater(Ref<Menu> panel, float seconds);
    void OnBannerHidden(Banner& banner);
    void PlayNotificationSound();

    Ref<CanvasGroup> Statistics;
    Ref<StatsPanel> ProgressMenu;
    Ref<StatsPanel> SkillMenu;
    Ref<StatsPanel> HealthMenu;
    Ref<StatsPanel> FinanceMenu;
    Banner Left;
    Banner Right{.bRepeatsIfMissed = true};
    float NotificationShownTime = 2;

    bool bIsShown = true;
    bool bCanShowNotification = true;
    bool bIsNotificationSoundPlaying = false;
};

}  // namespace game
