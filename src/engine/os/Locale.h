#pragma once

#include <chrono>
#include <string>
#include <string_view>

#include "engine/core/Time.h"

namespace engine {

// The user's language and conventions.
struct Locale {
    // From a name such as "pt_BR.UTF-8" or "en-us", with the conventions that are usual in its region.
    static Locale FromName(std::string_view name);
    static Locale FromSystem();

    // The moment as the user's clock shows it, for display only.
    std::chrono::local_time<TimeSpan> ToLocal(DateTime moment) const;

    std::string Language = "en";  // ISO 639, in lower case.
    std::string Region;           // ISO 3166, in upper case; empty if unknown.
    bool bIsMetric = true;
    bool bIs24Hour = true;
    bool bUsesSystemTimeZone = false;  // Otherwise UTC, which is the same on every machine.
};

}  // namespace engine
