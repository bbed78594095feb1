#pragma once

#include <algorithm>

#include "server/runner/Call.h"
#include "strings/JsonKeys.h"

namespace server {

inline TimeSpan TimeLeft(const Call& call, DateTime end) {
    return std::max(end - call.Now, TimeSpan::zero());
}

// Refuses with {Time}, the milliseconds left, while the cooldown runs. Otherwise starts it anew.
inline void StartCooldownOrRefuse(const Call& call, DateTime& next, TimeSpan length) {
    if (next > call.Now) Refuse({{JsonKeys::Time, TimeLeft(call, next)}});
    next = call.Now + length;
}

}  // namespace server
