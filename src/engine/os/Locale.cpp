/*
 * Works out the user's language, units and clock from locale names in the environment. FromSystem
 * asks for each category separately, OfCategory picks the variable that decides it, and FromName
 * derives the conventions from the region. ToLocal then shifts a UTC moment by the system's
 * offset.
 */
#include "engine/os/Locale.h"

#include <algorithm>
#include <array>
#include <cctype>
#include <cstdlib>
#include <ctime>

namespace engine {
namespace {

constexpr auto IMPERIAL_REGIONS = std::to_array<std::string_view>({"US", "LR", "MM"});
constexpr auto TWELVE_HOUR_REGIONS =
    std::to_array<std::string_view>({"US", "CA", "AU", "NZ", "IN", "PK", "BD", "PH", "MY", "EG", "SA", "CO"});

bool IsAmong(const auto& regions, std::string_view region) {
    return std::ranges::find(regions, region) != regions.end();
}

std::string InCase(std::string_view text, int (*convert)(int)) {
    std::string result(text);
    // Taking the character as unsigned matters: tolower and toupper are undefined for negative
    // values other than EOF.
    std::ranges::transform(result, result.begin(), [convert](unsigned char c) { return convert(c); });
    return result;
}

// The name is enough, so the user's choice holds even where that locale is not installed.
Locale OfCategory(const char* category) {
    // This is the POSIX order of precedence, in which a variable that is set but empty counts as
    // unset.
    for (const char* variable : {"LC_ALL", category, "LANG"}) {
        const char* name = std::getenv(variable);
        if (name && *name) return Locale::FromName(name);
    }
    return {};
}

}  // namespace

Locale Locale::FromName(std::string_view name) {
    // Drops the encoding and the modifier, so "C.UTF-8" becomes "C" and gets the defaults.
    name = name.substr(0, name.find_first_of(".@"));
    if (name.empty() || name == "C" || name == "POSIX") return {};

    const size_t separator = name.find_first_of("_-");
    Locale locale{.Language = InCase(name.substr(0, separator), std::tolower)};
    // "en-us" gives "en" and "US", hence imperial units and a 12-hour clock. A bare "de" has no
    // region and stays metric with 24 hours.
    if (separator != std::string_view::npos) locale.Region = InCase(name.substr(separator + 1), std::toupper);
    locale.bIsMetric = !IsAmong(IMPERIAL_REGIONS, locale.Region);
    locale.bIs24Hour = !IsAmong(TWELVE_HOUR_REGIONS, locale.Region);
    return locale;
}

Locale Locale::FromSystem() {
    Locale locale = OfCategory("LC_MESSAGES");
    // Only the flag is taken over: with LANG=en_US and LC_TIME=de_DE the region stays US, but the
    // clock has 24 hours.
    locale.bIsMetric = OfCategory("LC_MEASUREMENT").bIsMetric;
    locale.bIs24Hour = OfCategory("LC_TIME").bIs24Hour;
    locale.bUsesSystemTimeZone = true;
    return locale;
}

std::chrono::local_time<TimeSpan> Locale::ToLocal(DateTime moment) const {
    const std::chrono::local_time<TimeSpan> utc(moment.time_since_epoch());
    const std::time_t seconds = std::chrono::floor<std::chrono::seconds>(moment).time_since_epoch().count();
    std::tm local{};
    if (!bUsesSystemTimeZone || !localtime_r(&seconds, &local)) return utc;
    // Adding the offset to the full value keeps the milliseconds: 12:00:00.250 at 7200 seconds
    // becomes 14:00:00.250. The offset is the one in force at that moment, including summer time.
    return utc + std::chrono::seconds(local.tm_gmtoff);
}

}  // namespace engine
