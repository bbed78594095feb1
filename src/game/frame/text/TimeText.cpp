/*
 * Turns durations, rankings and moments into text for the player. Durations below zero are raised
 * to zero and then split by hh_mm_ss. The clock text takes local time from the device's locale but
 * the 12 or 24 hour form from Localization, whose singleton must exist by then.
 */
#include "game/frame/text/TimeText.h"

#include <fmt/ranges.h>

#include "engine/os/OperatingSystem.h"
#include "game/frame/Utility.h"
#include "game/frame/text/Localization.h"
#include "strings/Localization.h"

namespace game {

using std::chrono::hh_mm_ss;

std::string GetCountdownText(TimeSpan remaining, ECountdownStyle style) {
    const hh_mm_ss left(std::max(remaining, Utility::ZeroTime));
    if (style == ECountdownStyle::MinutesSeconds) {
        // Hours are folded into the minutes: 1 hour, 2 minutes and 3 seconds give the figures 62
        // and 3.
        return Format(Formats::Time_M_S, (left.hours() + left.minutes()).count(), left.seconds().count());
    }
    return Format(Formats::Time_H_M_S, left.hours().count(), left.minutes().count(), left.seconds().count());
}

// Only units above zero become parts: 3605 seconds give the hour and the 5 seconds, with no
// minutes between them. Zero or less gives an empty string.
std::string GetTimeTextInHMS(int64_t seconds) {
    const hh_mm_ss span(std::chrono::seconds(std::max<int64_t>(seconds, 0)));
    std::vector<std::string> parts;
    const auto add = [&](int64_t count, std::string_view one, std::string_view many) {
        if (count > 0) parts.push_back(fmt::format("{} {}", count, Localization::Text(count == 1 ? one : many)));
    };
    add(span.hours().count(), TextKeys::Hour, TextKeys::Hours);
    add(span.minutes().count(), TextKeys::Minute, TextKeys::Minutes);
    add(span.seconds().count(), TextKeys::SecondTime, TextKeys::Seconds);
    return fmt::to_string(fmt::join(parts, Formats::WhiteSpace));
}

std::string GetPositionText(int position) {
    switch (position) {
        case 1: return Localization::Text(TextKeys::First);
        case 2: return Localization::Text(TextKeys::Second);
        case 3: return Localization::Text(TextKeys::Third);
        default: return Localization::Text(TextKeys::Nth, position);
    }
}

hh_mm_ss<TimeSpan> GetLocalTimeOfDay(DateTime moment) {
    const auto local = OperatingSystem::Get().GetLocale().ToLocal(moment);
    // Taking away the start of the local day leaves the time since midnight. Flooring rounds down
    // before the epoch too, so the result is not negative.
    return hh_mm_ss(local - std::chrono::floor<std::chrono::days>(local));
}

std::string GetClockText(DateTime moment) {
    const auto time = GetLocalTimeOfDay(moment);
    if (Localization::Singleton->GetClockSystem() == EClockSystem::Hour24) {
        return Format(Formats::Time_H_M, time.hours().count(), time.minutes().count());
    }
    // The half of the day is judged from the 24-hour figure, before make12 turns 0 into 12 and 14
    // into 2.
    return Format(std::chrono::is_am(time.hours()) ? Formats::Time_H_M_AM : Formats::Time_H_M_PM,
                  std::chrono::make12(time.hours()).count(), time.minutes().count());
}

}  // namespace game
