/*
 * Steers the local server and the calls to it: failures, lost or made-up answers, loaded dice, and
 * direct changes to players and title data. Faults set for the next call only wait here and take
 * effect when the game makes that call, so such a step must come before the action that it is to
 * disturb. Values are given as JSON, or as plain text if they do not parse. Changes to records are
 * made on the server alone, and a running game does not see them until it restarts.
 */
#include <boost/json/parse.hpp>

#include "engine/core/Parse.h"
#include "local/LocalServer.h"
#include "playtest/driver/Step.h"
#include "playtest/driver/Wire.h"
#include "server/core/Secrets.h"

namespace playtest {
namespace {

using namespace rules;

// What is not JSON is a text.
Json ReadValue(const std::string& text) {
    // With an error code, parse reports bad input instead of throwing. So 12 becomes a number and
    // null a JSON null, while a bare word such as hello becomes a string without needing quotes.
    boost::json::error_code error;
    const Json value = boost::json::parse(text, error);
    return error ? Json(text) : value;
}

// Follows a dotted path one object at a time and returns a reference into the record, so that the
// caller can assign through it. It adds no members: an unknown name, or a step into something that
// is not an object, such as an array, fails with the whole path.
Json& MemberAt(Json& record, std::string_view path) {
    Json* value = &record;
    for (const std::string_view name : engine::Split(path, ".")) {
        value = value->is_object() ? value->as_object().if_contains(name) : nullptr;
        if (!value) throw Failure("the player's record has no '{}'", path);
    }
    return *value;
}

}  // namespace

PLAYTEST_STEP(Fail, "fail CALL [CODE|timeout]", "The next call of that function, or of a path that ends so, fails.") {
    const std::string call = args.Word();
    // `timeout` has to be tried before the number, and it needs no code.
    if (args.Take("timeout")) return session.Server().TimeOutNext(call);
    const auto code = args.TakeNumber();
    session.Server().FailNext(call, code ? static_cast<EErrorCode>(*code) : EErrorCode::ServiceUnavailable);
    // The game does not report a server that cannot be reached.
    if (code) session.Calls().ExcuseReport();
}

PLAYTEST_STEP(Lose, "lose CALL", "The next such call is served, but its answer never arrives.") {
    session.Server().LoseNextAnswer(args.Word());
}

PLAYTEST_STEP(Reply, "reply FUNCTION JSON",
              "The next call is answered so, and never reaches the server. null is a script error.") {
    const std::string function = args.Word();
    server::Reply reply(0);
    reply.Value = ReadValue(args.Rest());
    session.Server().AnswerNext(function, reply);
    session.Calls().ExcuseReport();
}

PLAYTEST_STEP(Sabotage, "sabotage PERCENT",
              "Spoils about so many of the later calls, each in one of the ways of a rough monkey.") {
    // The percentage becomes a share: 25 gives 0.25. A share of 0 passes no saboteur at all, which
    // ends an earlier sabotage.
    const auto chance = static_cast<float>(args.Number() / 100);
    // Adding the frame gives a second sabotage later in the script a different course, while a
    // repeated run with the same frames gets the same one.
    const Saboteur saboteur(session.Options.Seed + engine::Time::Frame(), chance);
    session.Calls().Sabotage(chance > 0 ? std::optional(saboteur) : std::nullopt);
}

PLAYTEST_STEP(Dice, "dice low|high|fair", "Every chance on the server succeeds, fails, or is left to luck.") {
    using enum server::EDice;
    for (const auto& [word, dice] : {std::pair("low", Low), {"high", High}, {"fair", Fair}}) {
        if (args.Take(word)) return session.Server().LoadDice(dice);
    }
    throw Failure("the dice are low, high or fair");
}

PLAYTEST_STEP(Set, "set MEMBER[.MEMBER] JSON",
              "Changes the server's record of the player. The game learns of it at a restart.") {
    const std::string path = args.Word();
    const Json value = ReadValue(args.Rest());
    session.Server().Edit(session.PlayerID(), [&](server::Call& call) {
        // The change is made in a JSON copy and converted back. If the new value does not suit the
        // member, the conversion fails and the real player has not been touched.
        Json record = ToJson(call.Player);
        MemberAt(record, path) = value;
        auto changed = FromJson<server::Player>(record);
        if (!changed) throw Failure("'{}' cannot hold that", path);
        // The identity is taken from the old record, so a path that leads to the ID or the name
        // cannot change either.
        changed->ID = call.Player.ID;
        changed->Name = call.Player.Name;
        call.Player = std::move(*changed);
    });
}

PLAYTEST_STEP(Tune, "tune KEY JSON", "Changes the title data. The game learns of it at a restart.") {
    const std::string key = args.Word();
    session.Server().Tuning().Override(key, ReadValue(args.Rest()));
}

PLAYTEST_STEP(Player, "player NAME [female] [veteran] [password WORD]",
              "Makes another player. With a password it can log in as NAME or NAME@example.com.") {
    const std::string name = args.Word();
    // Options are read in the order of the usage line; `female` must come before `veteran`, and
    // the password last.
    const std::string id = session.Server().CreatePlayer(name, args.Take("female") ? EGender::Female : EGender::Male);
    if (args.Take("veteran")) session.Server().MakeVeteran(id);
    if (!args.Take("password")) return;
    // The login belongs to the account, not to the player's record, and only the hash of the
    // password is stored there.
    session.Server().Edit(id, [&](server::Call& call) {
        call.Account.Username = name;
        call.Account.Email = name + "@example.com";
        call.Account.PasswordHash = server::HashPassword(args.Word());
    });
}

}  // namespace playtest
