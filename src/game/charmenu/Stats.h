#pragma once

#include <string>

#include "game/frame/Game.h"

namespace game {

// The four statistics of the HUD, with their panels and messages.
class Stats : public Component {
public:
    void UpdateProgressMenu() {}
    void UpdateSkillMenu() {}
    void UpdateHealthMenu() {}
    void UpdateFinanceMenu() {}
    void ShowLeftNotification(const std::string& /*message*/, Color) {}
    void ShowRightNotification(const std::string& /*message*/, Color) {}
    void SetCanShowNotification(bool /*bCanShow*/) {}
    void ChangeVisibility(bool /*bIsVisible*/) {}
    void CloseStats() {}
    bool IsStatsOpen() const { return false; }
};

}  // namespace game
