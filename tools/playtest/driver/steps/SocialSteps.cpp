// The steps that give players a past: scores, a spouse, a day's work.

#include "local/LocalServer.h"
#include "playtest/driver/Step.h"
#include "server/steps/DailyJobs.h"
#include "server/steps/Scores.h"

namespace playtest {
namespace {

// Looks the player up by name and throws on an unknown one, so callers get a reference and need no
// null check. Here it is called and used only within the edit that supplies the call.
server::Player& PlayerNamed(server::Call& call, const std::string& name) {
    server::Player* player = call.World.FindPlayerNamed(name);
    if (!player) throw Failure("there is no player '{}'", name);
    return *player;
}

}  // namespace

PLAYTEST_STEP(Score, "score NAME STATISTIC VALUE", "Gives a player a record.") {
    const std::string name = args.Word();
    const std::string statistic = args.Word();
    const int value = static_cast<int>(args.Number());
    // The edit runs as the session's player, while the record goes to whoever is named, who may be
    // someone else.
    session.Server().Edit(session.PlayerID(),
                          [&](server::Call& call) { RecordBest(call, PlayerNamed(call, name), statistic, value); });
}

PLAYTEST_STEP(Marry, "marry NAME", "Marries the player, on the server.") {
    const std::string name = args.Word();
    session.Server().Edit(session.PlayerID(), [&](server::Call& call) {
        // Looked up before either side is written, so an unknown name changes neither player. Both
        // records are then set in the same edit, each holding the other's id and name.
        server::Player& spouse = PlayerNamed(call, name);
        spouse.Married = {call.Player.ID, call.Player.Name};
        call.Player.Married = {spouse.ID, spouse.Name};
    });
}

PLAYTEST_STEP(Jobs, "jobs COUNT", "Finishes the day's first jobs, on the server.") {
    const auto count = static_cast<size_t>(args.Number());
    session.Server().Edit(session.PlayerID(), [&](server::Call& call) {
        for (size_t i = 0; i < count; ++i) {
            // Goes by list order: "jobs 2" takes entries 0 and 1. A count beyond the list throws
            // here, after the earlier jobs have been advanced.
            const auto& job = call.Tuning.DailyJobsProperties.Jobs.at(i);
            AdvanceDailyJob(call, job.Type, job.Limit);
        }
    });
}

}  // namespace playtest
