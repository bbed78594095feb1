/*
 * Gathers the prices and daily jobs from the tuning and adds the player's own progress, which
 * comes through TodaysProgress and not straight from the stored record.
 */
#include "server/runner/Function.h"
#include "server/steps/DailyJobs.h"

namespace server {
namespace {

Reply GetDailyUpdates(Call& call) {
    return {{JsonKeys::Blood, call.Tuning.BloodPrice},
            {JsonKeys::ArmsTrafficking, call.Tuning.ArmsTraffickingPrices},
            {JsonKeys::Smuggling, call.Tuning.SmugglingPrices},
            {JsonKeys::DailyJobs, call.Tuning.DailyJobsProperties},
            {JsonKeys::MyJobs, TodaysProgress(call).Record()}};
}

const Function FUNCTION{API::GetDailyUpdates, GetDailyUpdates, {.bNeedsCharacter = false}};

}  // namespace
}  // namespace server
