#include "rules/charmenu/MenuCodes.h"
#include "server/runner/Function.h"
#include "server/steps/DailyJobs.h"

namespace server {
namespace {

// The index after the last job's asks for the bonus.
Reply CollectDailyJob(Call& call) {
    const DailyJobs_Json& today = call.Tuning.DailyJobsProperties;
    const int count = static_cast<int>(today.Jobs.size());
    const int index = call.Arguments.Int("Index", 0, count);
    const int bit = 1 << index;
    DailyJobProgress mine = TodaysProgress(call);

    // The game books the prize of the list that it shows. With nothing done today, that must be another day's.
    const int shown = call.Arguments.Has("Code") ? call.Arguments.Int("Code") : today.Code;
    RefuseIf(shown != today.Code || call.Player.DailyJobs.Code != today.Code,
             {{JsonKeys::Jobs, today}, {JsonKeys::MyJobs, mine.Record()}});
    RefuseIf(mine.Collected & bit, JOB_ALREADY_COLLECTED);
    if (index == count) {
        RefuseIf(mine.CountDone() < count, {{JsonKeys::MyJobs, mine.Record()}});
    } else {
        RefuseIf(mine.Progress[index] < today.Jobs[index].Limit, {{JsonKeys::Progress, mine.Progress[index]}});
    }

    mine.Collected |= bit;
    call.Player.DailyJobs = mine.Record();
    call.Player.AddMoney(GetDailyPrize(today, index));
    return JOB_COLLECTED;
}

const Function FUNCTION{API::CollectDailyJob, CollectDailyJob};

}  // namespace
}  // namespace server
