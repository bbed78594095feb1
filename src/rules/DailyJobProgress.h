#pragma once

#include <optional>
#include <vector>

#include "rules/Enums.h"
#include "rules/records/PlayerRecords.h"
#include "rules/records/TitleRecords.h"

namespace rules {

// How far a player is with today's jobs. There is one entry for each job, and none exceeds its job's limit.
class DailyJobProgress : public DailyJobsProgress_Json {
public:
    DailyJobProgress() = default;

    // What was stored on another day does not count.
    DailyJobProgress(const DailyJobs_Json& today, const std::optional<DailyJobsProgress_Json>& stored);

    // Advances the first job of that type: counted jobs by `increment`, record jobs (no increment) up to `set`.
    void Update(EDailyJobType type, std::int64_t increment, int set = 0);

    int CountDone() const;
    const DailyJobsProgress_Json& Record() const { return *this; }

private:
    void CheckLimits();

    std::vector<DailyJob_Json> Jobs;
};

// The index after the last job's stands for the bonus.
std::int64_t GetDailyPrize(const DailyJobs_Json& today, int index);

}  // namespace rules
