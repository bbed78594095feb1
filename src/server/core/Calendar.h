#pragma once

#include <chrono>

#include "server/core/Time.h"

namespace server {

// The city's day begins at 00:15 UTC, the moment at which the game asks for the new prices and jobs.
inline std::chrono::sys_days DayOf(DateTime time) {
    constexpr std::chrono::minutes DAY_BEGINS{15};
    return std::chrono::floor<std::chrono::days>(time - DAY_BEGINS);
}

inline std::chrono::sys_days FirstOfWeek(std::chrono::sys_days day) {
    return day - (std::chrono::weekday{day} - std::chrono::Monday);
}

inline std::chrono::sys_days FirstOfMonth(std::chrono::sys_days day) {
    const std::chrono::year_month_day date{day};
    return date.year() / date.month() / 1;
}

inline int DayNumber(std::chrono::sys_days day) {
    return static_cast<int>(day.time_since_epoch().count());
}

}  // namespace server
