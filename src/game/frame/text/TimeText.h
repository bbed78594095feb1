#pragma once

#include <string>

#include "game/frame/Game.h"

// Times, dates and rankings as the player reads them.
namespace game {

enum class ECountdownStyle { HoursMinutesSeconds, MinutesSeconds };

// "01:02:03" or "02:03". The first figure takes all that is left over, and nothing is shown below zero.
std::string GetCountdownText(TimeSpan remaining, ECountdownStyle style);
// "1 hour 2 minutes 5 seconds", without the units that are zero. Days are counted in hours.
std::string GetTimeTextInHMS(int64_t seconds);
// "1st", "2nd", "3rd" and so on.
std::string GetPositionText(int position);

// What the player's own clock shows at that moment.
std::chrono::hh_mm_ss<TimeSpan> GetLocalTimeOfDay(DateTime moment);
// "14:30" or "02:30 PM".
std::string GetClockText(DateTime moment);

}  // namespace game
