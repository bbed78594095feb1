#pragma once

#include <chrono>

namespace rules {

using TimeSpan = std::chrono::milliseconds;

// A moment in UTC. On the wire it is the milliseconds since 1970.
using DateTime = std::chrono::sys_time<TimeSpan>;

}  // namespace rules
