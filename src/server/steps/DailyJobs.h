#pragma once

#include <cstdint>

#include "rules/DailyJobProgress.h"
#include "server/runner/Call.h"

namespace server {

// The player's progress with today's jobs. What is stored may be another day's.
inline DailyJobProgress TodaysProgress(const Call& call) {
    return {call.Tuning.DailyJobsProperties, call.Player.DailyJobs};
}

// Counted jobs advance by `increment`, record jobs (no increment) up to `set`.
inline void AdvanceDailyJob(Call& call, EDailyJobType type, std::int64_t increment, int set = 0) {
    DailyJobProgress progress = TodaysProgress(call);
    progress.Update(type, increment, set);
    call.Player.DailyJobs = progress.Record();
}

}  // namespace server
