/*
 * Holds independent helpers for arithmetic, chance, parsing and time. The int and float overloads
 * of the same name hand their work to a shared template.
 */
#include "game/frame/Utility.h"

#include "engine/core/Parse.h"

namespace game::Utility {
namespace {

template <class Number>
Number Loop(Number current, Number increment, Number minValue, Number maxValue) {
    if (minValue == maxValue) return minValue;
    if (increment == 0 || (current + increment >= minValue && current + increment <= maxValue))
        return current + increment;

    const Number length = maxValue - minValue + 1;
    // fmod drops whole turns and keeps the sign, so at most one length is left to correct, at the
    // end that the step went past. From 8 by 25 in 0 to 9, the length is 10 and the remainder 5,
    // which gives 13 and then 3.
    const Number result = current + static_cast<Number>(std::fmod(increment, length));
    if (increment > 0) return result > maxValue ? result - length : result;
    return result < minValue ? result + length : result;
}

template <class Number>
int Sector(Number number, Number min, Number max, Number width, int numofSectors) {
    if (number < min || number > max) return -1;
    for (int sector = 0; sector < numofSectors; ++sector) {
        if (width * (sector + 1) >= number) return sector;
    }
    return -1;
}

}  // namespace

// The two x values must differ, since their difference is the divisor. The y values may come in
// either order: from (0, 100) to (10, 0), an x of 12 gives -20, which is clamped to 0.
float LinearGraph(float x1, float y1, float x2, float y2, float x, bool bClamp) {
    const float y = y2 + (y2 - y1) * (x - x2) / (x2 - x1);
    return bClamp && y1 != y2 ? std::clamp(y, std::min(y1, y2), std::max(y1, y2)) : y;
}

// Falls from 1 at 0 to 0 at 1, fastest at the start: 0.25 already gives 0.5.
float ExponentialDecreasingGraph(float x) {
    return 1 - std::sqrt(std::clamp(x, 0.f, 1.f));
}

float NormalizeNumber(float min, float max, float value) {
    return max == min ? 0 : (value - min) / (max - min);
}

int LoopNumber(int current, int increment, int minValue, int maxValue) {
    return Loop(current, increment, minValue, maxValue);
}

float LoopNumber(float current, float increment, float minValue, float maxValue) {
    return Loop(current, increment, minValue, maxValue);
}

int GetSectorOfNumber(int number, int min, int max, int numofSectors) {
    return Sector(number, min, max, (max - min + 1) / numofSectors, numofSectors);
}

int GetSectorOfNumber(float number, float min, float max, int numofSectors) {
    return Sector(number, min, max, (max - min) / numofSectors, numofSectors);
}

bool GetRandomBoolean() {
    return Random::Play().Chance(50);
}

bool GetRandomBooleanPercent(float percent) {
    // For 25 percent the draw has to reach 0.75.
    return Random::Play().Value() >= 1 - percent / 100;
}

bool IsEmailAddress(std::string_view text) {
    // Asks only for an @ and a dot, wherever they stand.
    return text.find('@') != text.npos && text.find('.') != text.npos;
}

std::pair<int, int> SeperateParameter(std::string_view parameter, char seperator) {
    const auto parts = Split(parameter, {&seperator, 1});
    // Throws when there are fewer than two parts or when either is not a number, so the argument
    // must be well formed. Further parts are ignored.
    return {TryParse<int>(parts.at(0)).value(), TryParse<int>(parts.at(1)).value()};
}

std::string RangeString(std::string_view format, const std::vector<int64_t>& range) {
    return Format(format, range.at(0)).append(Formats::Seperator) + Format(format, range.at(1));
}

TimeSpan TimeUntil(DateTime moment) {
    return std::max(moment - Time::Now(), ZeroTime);
}

std::optional<DateTime> GetDateTimeFromString(std::string_view date) {
    using namespace std::chrono;
    std::vector<int> n;
    for (const std::string_view part : Split(date, "-T:.Z")) {
        const auto number = TryParse<int>(part);
        if (!number) return std::nullopt;
        n.push_back(*number);
    }
    // Year to second are all required, so a date without a time gives nullopt.
    if (n.size() < 6) return std::nullopt;
    const year_month_day day = year(n[0]) / n[1] / n[2];
    // Rejects days that the calendar lacks, such as 30 February. The time is not checked but
    // added, so 24:00:00 becomes midnight of the next day.
    if (!day.ok()) return std::nullopt;
    return sys_days(day) + hours(n[3]) + minutes(n[4]) + seconds(n[5]);
}

}  // namespace game::Utility
