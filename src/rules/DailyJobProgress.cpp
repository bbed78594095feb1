/*
 * Keeps the player's progress in step with today's job list, entry by entry, and caps it at each
 * job's limit so that a job is done when its entry reaches the limit.
 */
#include "rules/DailyJobProgress.h"

#include <algorithm>

#include "rules/Limits.h"

namespace rules {

DailyJobProgress::DailyJobProgress(const DailyJobs_Json& today, const std::optional<DailyJobsProgress_Json>& stored)
    : DailyJobsProgress_Json(stored && stored->Code == today.Code ? *stored
                                                                  : DailyJobsProgress_Json{.Code = today.Code}),
      Jobs(today.Jobs) {
    // New entries start at zero and surplus ones are dropped, so that both lists can share an
    // index.
    Progress.resize(Jobs.size());
    CheckLimits();
}

void DailyJobProgress::Update(EDailyJobType type, std::int64_t increment, int set) {
    const auto job = std::ranges::find(Jobs, type, &DailyJob_Json::Type);
    if (job == Jobs.end()) return;

    int& progress = Progress[job - Jobs.begin()];
    // Added in 64 bits and capped before narrowing. At 3 of 5, an increment of 4 reaches 7 and is
    // stored as 5. Without an increment, a lower `set` leaves the progress as it is.
    const std::int64_t reached =
        increment > 0 ? SaturatingAdd<std::int64_t>(progress, increment) : std::max(progress, set);
    progress = static_cast<int>(std::min<std::int64_t>(reached, job->Limit));
}

int DailyJobProgress::CountDone() const {
    int done = 0;
    for (std::size_t i = 0; i < Jobs.size(); ++i) done += Progress[i] >= Jobs[i].Limit;
    return done;
}

void DailyJobProgress::CheckLimits() {
    for (std::size_t i = 0; i < Jobs.size(); ++i) Progress[i] = std::min(Progress[i], Jobs[i].Limit);
}

std::int64_t GetDailyPrize(const DailyJobs_Json& today, int index) {
    return index < std::ssize(today.Jobs) ? today.Jobs[index].Prize : today.Bonus;
}

}  // namespace rules
