#pragma once

#include <chrono>
#include <string_view>

#include "game/account/state/PlayerState.h"
#include "game/frame/Game.h"

namespace game {

class Reply;

// Fetches what changes on the server without the game's doing: the player's own data every ten minutes of play, the
// prices and jobs every day, and the casino's wheel every week. It never shows or reports anything.
class Refreshes {
public:
    // Sets all three going from what a login has loaded.
    void Start();
    void Step();
    // Counts the time in which the player's own data may be replaced: in the city, but not in a mini-game.
    void StepData();
    // Asks for the player's own data at once, for where players wait for each other's answers.
    void HurryData() { RefreshDataCountdown = 0; }

private:
    // The wait for data that the server replaces at midnight, UTC.
    struct Rollover {
        std::chrono::days Period;
        // How long after the change the new data is asked for, and how long after an attempt that failed.
        TimeSpan Margin;
        TimeSpan Retry;

        // Plans the next request from the date that the current data bears, and returns when that data changes.
        DateTime PlanFrom(int month, int day);
        void PlanRetry();
        // True once, when a request is to go out.
        bool IsDue();

        DateTime DueTime;
        bool bIsUpdating = false;
    };

    void OnDailyUpdates(const Reply& reply);
    void OnCasinoWheel(const Reply& reply);
    void PlanDaily();
    void PlanCasinoWheel();

    double RefreshDataCountdown = 0;
    Rollover Daily{.Period = std::chrono::days(1), .Margin = 1s, .Retry = 60s};
    Rollover Weekly{.Period = std::chrono::weeks(1), .Margin = 30s, .Retry = 90s};
};

// Enters a marriage, or its end, and tells whoever shows it.
void BookMaritalStatus(PlayerContacts::MaritalStatus status);

}  // namespace game
