// The steps that give players a gang, and let its other members act behind the player's back.

#include <boost/json/parse.hpp>
#include <regex>

#include "local/LocalServer.h"
#include "playtest/driver/Step.h"
#include "server/functions/gang/Roster.h"
#include "server/runner/Function.h"

namespace playtest {
namespace {

using namespace rules;

// With names that are as long as names can be.
std::vector<std::string> MakeCrowd(Session& session, const std::string& gangName, int count) {
    // The name is cut to five characters, then gets a two-digit number and a fixed ending: for the
    // gang "Rats", member 3 is "RatsM03MadWomboMcWhammers", 25 characters long. The "Mob" fills up
    // short gang names, and the number keeps the members apart.
    std::vector<std::string> ids;
    for (int i = 0; i < count; ++i) {
        ids.push_back(session.Server().CreatePlayer(fmt::format("{:.5}{:02}MadWomboMcWhammers", gangName + "Mob", i)));
    }
    return ids;
}

// Replaces one @NAME per round and searches the new text from its start, until none is left. This
// ends only because an id does not itself hold an @ followed by a word. The id is looked up before
// the text changes, while the match still points into it.
std::string WithIDs(Session& session, std::string text) {
    for (std::smatch name; std::regex_search(text, name, std::regex("@(\\w+)"));) {
        text.replace(name.position(), name.length(), session.IDOf(name[1]));
    }
    return text;
}

}  // namespace

PLAYTEST_STEP(
    Gang, "gang NAME [level N] [safe MONEY] [crowd COUNT] [with PLAYER...]",
    "Makes the player the leader of a new gang, whose safe is as large as it must be, and restarts their game.") {
    // The options are read in the order of the usage line. `with` takes all the words that remain,
    // so it can only come last.
    const std::string name = args.Word();
    const int level = args.Take("level") ? static_cast<int>(args.Number()) : 1;
    const auto money = args.Take("safe") ? static_cast<int64_t>(args.Number()) : 0;
    const std::vector<std::string> crowd =
        MakeCrowd(session, name, args.Take("crowd") ? static_cast<int>(args.Number()) : 0);
    // The player stands first in the list and is therefore enlisted before the others, then come
    // the named players and last the crowd.
    std::vector<std::string> members{session.PlayerID()};
    if (args.Take("with")) {
        while (!args.IsEmpty()) members.push_back(session.IDOf(args.Word()));
    }
    members.insert(members.end(), crowd.begin(), crowd.end());

    session.Server().Edit(session.PlayerID(), [&](server::Call& call) {
        server::Gang* gang = call.World.FoundGang(name);
        if (!gang) throw Failure("there is a gang '{}' already", name);
        gang->Level = level;
        // The safe is then exchanged for the next one until its capacity is at least this sum;
        // with no `safe` option the sum is 0.
        gang->Safe.Money = money;
        while (gang->Safe.Capacity < money) gang->Safe = NextGangSafe(gang->Safe);
        for (const std::string& id : members) Enlist(call.World, *call.World.FindPlayer(id), *gang);
    });
    // Before the game has started there is nothing to restart, and the edit on the server is
    // enough.
    if (!session.IsPlaying()) return;
    session.RestartGame();
}

PLAYTEST_STEP(Call, "call FUNCTION [JSON]",
              "Runs a server function for the player, unknown to their game. @NAME is a player's id.") {
    const auto function = server::Function::All().find(args.Word());
    if (function == server::Function::All().end()) throw Failure("there is no such function");
    // Names are replaced before parsing, so @NAME works inside a quoted string. Without JSON the
    // function gets an empty object; anything that parses to other than an object fails at
    // as_object below.
    const Json arguments = boost::json::parse(args.IsEmpty() ? "{}" : WithIDs(session, args.Rest()));

    session.Server().Edit(session.PlayerID(), [&](server::Call& edit) {
        // The function gets a call of its own because its arguments differ; the player, the clock,
        // the luck and the rest are those of the edit.
        server::Call call{edit.Player, edit.Account, server::Fields(arguments.as_object()),
                          edit.Now,    edit.Luck,    edit.Tuning,
                          edit.Items,  edit.Content, edit.World,
                          edit.Data,   edit.Hashes};
        try {
            function->second->Run(call);
        } catch (const server::Refusal& refusal) {
            // A refusal is an ordinary answer for the game, but here it means that the script did
            // not get what it asked for, so it fails the step.
            throw Failure("it was refused with {}", TextOf(refusal.Answer.Value));
        }
    });
}

}  // namespace playtest
