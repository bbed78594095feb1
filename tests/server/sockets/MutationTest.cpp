/*
 * Learns the arguments of each registered function from the refusals it gives, then puts hostile
 * values in their place, and last takes a long walk of random calls over one player's record. Send
 * makes each of these calls and checks what holds for all of them. The first two stages put the
 * starting record back before each call, so that a gain can be laid to one call, while the walk
 * keeps its changes. A second player makes no calls and must end as he began.
 */
#include <map>

#include "local/Veteran.h"
#include "server/runner/Function.h"
#include "server/sockets/SocketTest.h"

namespace server {
namespace {

using boost::json::array;
using boost::json::object;

constexpr int WALK_LENGTH = 1500;

// No argument of any function should take one of these as an amount.
const array HOSTILE{-1,
                    -1e18,
                    1e300,
                    std::numeric_limits<std::int64_t>::min(),
                    std::numeric_limits<std::uint64_t>::max(),
                    "NaN",
                    "-5",
                    "",
                    "'; DROP TABLE players; --",
                    std::string(5000, 'x'),
                    array{-1, -1},
                    array{array{}, nullptr},
                    nullptr};

// Sends every registered function what it does not expect. A function's arguments are learnt from its refusals,
// so a new one is covered without a line here.
class Mutation : public SocketTest {
protected:
    Mutation() {
        Edit(Attacker, [this](Call& call) {
            MakeVeteran(call);
            // LearnArguments tries these from first to last for each argument. The empty object
            // matters beyond its own value, since BodyFor fills it in.
            Plausible = {1, 0, 2, 10, 100, 1000, 50'000, array{1}, array{100}, object{}};
            for (const InventoryItem& item : call.Player.Inventory) {
                Plausible.emplace_back(item.InstanceID);
                Plausible.emplace_back(item.ItemID);
            }
            Plausible.emplace_back(Bystander.PlayerID);
            Plausible.emplace_back(Catalog::GREEN_CONTAINER_ID);
        });
        // Read only after the edit is stored, so that the snapshot equals what the later calls
        // start from.
        Veteran = Read(Attacker);
    }

    // Clears penalties and the ban along with restoring the record, or one punished call would
    // have the following ones refused for that reason alone.
    void Pardon(const Player& record) {
        Edit(Attacker, [&](Call& call) {
            call.Player = record;
            call.Player.Penalties = {};
            call.Account.BannedUntil = {};
        });
    }

    // An empty object stands for one that holds all the other arguments, so nested ones are reached too.
    static std::string BodyFor(const object& arguments) {
        // The copy is changed while the original is put inside it, so the filling goes one level
        // deep: {"A": 1, "B": {}} becomes {"A": 1, "B": {"A": 1, "B": {}}}.
        object nested = arguments;
        for (auto& argument : nested) {
            if (argument.value() == object{}) argument.value() = arguments;
        }
        return TextOf(JsonObject({{"Arguments", nested}, {"LogEvent", true}}));
    }

    // Checks what must hold after any request whatever.
    Json Send(std::string_view function, const std::string& body) {
        SCOPED_TRACE(std::string{function} + ' ' + body.substr(0, 300));
        const std::string before = ToText(Read(Attacker));
        const backend::Response response =
            Post({std::string{Paths::FUNCTIONS}.append(function), Attacker.Ticket, body});
        const Json answer = Structure(Json(response.Body));
        const Player after = Read(Attacker);
        EXPECT_LT(response.Status, 500);
        EXPECT_FALSE(Member<Json>(answer, "ScriptError"));
        // The coins are widened because std::min over a list needs one type throughout.
        EXPECT_GE(std::min({after.Money.Cash, after.Money.Safe, after.Bank, std::int64_t{after.Coins}}), 0);
        // A refused call must leave no trace, so the whole record is compared as text, not just
        // the money.
        if (response.Status != 200 || Member<Json>(answer, "Missing") || Member<Json>(answer, "Wrong")) {
            EXPECT_EQ(ToText(after), before);
        }
        return answer;
    }

    // Each refusal names one argument, which then gets its next plausible value: "Missing" gives
    // it 1, a "Wrong" after that 0, then 2 and so on. It ends when no argument is named or the
    // named one has used up the list, and returns the last arguments tried either way.
    object LearnArguments(std::string_view function) {
        object arguments;
        std::map<std::string, std::size_t> tried;
        while (true) {
            Pardon(Veteran);
            const Json answer = Send(function, BodyFor(arguments));
            auto name = Member<std::string>(answer, "Missing");
            if (!name) name = Member<std::string>(answer, "Wrong");
            if (!name || tried[*name] == Plausible.size()) return arguments;
            arguments[*name] = Plausible[tried[*name]++];
        }
    }

    // Changes one argument at a time and leaves the others as learnt, so that the call is not
    // refused for one of those first.
    void ExpectNoGainFromHostileValues(std::string_view function, const object& arguments) {
        for (const auto& argument : arguments) {
            for (const Json& value : HOSTILE) {
                object mutated = arguments;
                mutated[argument.key()] = value;
                Pardon(Veteran);
                Send(function, BodyFor(mutated));
                const Player after = Read(Attacker);
                EXPECT_TRUE(after.GetTotalMoney() <= Veteran.GetTotalMoney() && after.Coins <= Veteran.Coins)
                    << function << " paid for " << TextOf(mutated).substr(0, 300);
            }
        }
    }

    std::string Scramble(object arguments) {
        for (auto& argument : arguments) {
            if (Dice.Chance(30)) argument.value() = Dice.Pick(Dice.Chance(70) ? Plausible : HOSTILE);
        }
        std::string body = BodyFor(arguments);
        // The body is never empty, as BodyFor wraps even no arguments in an object, so the
        // remainder is defined. A changed byte can break the JSON itself and not just a value.
        if (Dice.Chance(10)) body[Dice.Bits() % body.size()] = static_cast<char>(Dice.Bits());
        return body;
    }

    Session Attacker = SignUp(Post, "Mallory");
    Session Bystander = SignUp(Post, "Bob");
    Player Veteran;
    array Plausible;
    // The fixed seed makes the walk draw the same numbers in each run, so a failure can be
    // repeated.
    SeededRandom Dice{7};
};

TEST_F(Mutation, NoFunctionBreaksOrPaysForWhatIsMalformed) {
    const Purse bystander = Read(Bystander);
    std::map<std::string_view, object> learnt;
    for (const auto& [name, function] : Function::All()) {
        learnt[name] = LearnArguments(name);
        ExpectNoGainFromHostileValues(name, learnt[name]);
    }
    // If refusals no longer named arguments, every function would be learnt as taking none and the
    // loops above would test nothing. One argument known to exist guards against that.
    ASSERT_TRUE(learnt.at(API::UpdateTutorialStep).contains("IsCompleted"));

    // Here the record is kept from call to call, so that results meet the activities that others have opened.
    for (int i = 0; i < WALK_LENGTH && !HasFailure(); ++i) {
        const auto& [name, arguments] = Dice.Pick(learnt);
        Send(name, Scramble(arguments));
        // Writes back the record as the call left it, without penalties or ban, so the walk can go
        // on.
        Pardon(Read(Attacker));
    }
    EXPECT_EQ(Purse{Read(Bystander)}, bystander);
}

}  // namespace
}  // namespace server
