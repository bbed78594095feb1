#pragma once

#include <chrono>
#include <cstdint>
#include <functional>

#include "rules/Time.h"

namespace server {

// Inside the server, the names of the rules need no prefix.
using namespace rules;

using Clock = std::function<DateTime()>;

inline DateTime SystemNow() {
    return std::chrono::floor<TimeSpan>(std::chrono::system_clock::now());
}

inline std::int64_t ToEpoch(DateTime time) {
    return time.time_since_epoch().count();
}

inline DateTime FromEpoch(std::int64_t milliseconds) {
    return DateTime{TimeSpan{milliseconds}};
}

}  // namespace server
