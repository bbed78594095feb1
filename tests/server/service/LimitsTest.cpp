/*
 * Tests how the server limits what one address, one player or one account may use up, and that
 * others are still served meanwhile. Send carries a request through to its status, whereas Begin
 * runs only the first step and leaves the rest waiting, which is how the tests fill the queue for
 * slow work such as hashing. Counts come from Limits, so the tests follow when a limit changes,
 * and Server.Skip ends a period at once.
 */
#include "server/service/Limits.h"

#include <gmock/gmock.h>

#include "server/core/Secrets.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;
using testing::Each;

// Statuses as the plain numbers that Send returns. UNKNOWN is the answer to a device without an
// account.
constexpr int SERVED = 200;
constexpr int WRONG_PASSWORD = 401;
constexpr int UNKNOWN = 404;
constexpr int LIMITED = 429;
constexpr int BROKEN = 500;

const Peer HOME{"home"};
const Peer CAFE{"cafe"};
const Peer MALLORY{"mallory"};

// What one client can and cannot take from Alice and the others.
class Hostile : public FunctionTest {
protected:
    // Runs a request to its end. The ticket stays empty for calls made before a login.
    int Send(const Peer& peer, std::string_view path, Arguments body, const std::string& ticket = {}) {
        return Server.PostFrom(peer, {std::string{path}, ticket, TextOf(JsonObject(body))}).Status;
    }

    int LogIn(const Peer& peer, std::string_view password, std::string_view name = "Alice") {
        return Send(peer, Paths::LOGIN_USERNAME, {{"Username", name}, {"Password", password}});
    }

    int UseDevice(const Peer& peer, const std::string& id, bool bCreate = false) {
        return Send(peer, Paths::LOGIN_DEVICE, {{"DeviceID", id}, {"Create", bCreate}});
    }

    // Writes the credentials straight into the account, so that setting up a test uses none of the
    // allowances it is about to measure.
    void GivePassword() {
        Edit([](Call& call) {
            call.Account.Username = "Alice";
            call.Account.Email = "alice@example.org";
            call.Account.PasswordHash = HashPassword("secret");
        });
    }

    // Ends with the right password, which is refused as well: once the allowance is gone, the
    // answer gives no hint whether a guess was correct.
    void UseUpGuesses(const Peer& peer) {
        for (int i = 0; i < Limits::GUESSES_AT_ACCOUNT_FROM_ADDRESS.Times; ++i) {
            EXPECT_EQ(LogIn(peer, "guess"), WRONG_PASSWORD);
        }
        EXPECT_EQ(LogIn(peer, "secret"), LIMITED);
    }

    // Runs a request's first step only. One that goes on to a detour stays in the queue, and gives 0.
    int Begin(const Peer& peer, std::string_view path, Arguments body, const std::string& ticket = {}) {
        const Step step =
            Server.Steps().FirstStep({"POST", std::string{path}, "Bearer " + ticket, peer, TextOf(JsonObject(body))});
        // The outcome is stored even when it is already a response, because a waiting one keeps
        // its place in the queue only as long as it is held.
        const Outcome& outcome = Queue.emplace_back(Server.Steps().RunTogether({&step, 1}).front());
        const auto* response = std::get_if<HttpResponse>(&outcome);
        return response ? static_cast<int>(response->Status) : 0;
    }

    // Clearing this gives up the places of all waiting requests at once.
    std::vector<Outcome> Queue;
};

TEST(Peers, CountAnIPv6NetworkAsOneAndTrustOnlyTheVeryAddress) {
    const Peers peers{{"192.0.2.1", "2001:DB8:0::1"}};
    const auto network = [&](std::string_view address) { return peers.Identify(address).Network; };
    // The fourth group differs only in its lower eight bits, 0 against ff, so both belong to one
    // network; with 100 on the next line the network changes. The zone after the percent sign is
    // ignored.
    EXPECT_EQ(network("2001:db8::1"), network("2001:db8:0:ff:ffff:0:0:2%eth0"));
    EXPECT_NE(network("2001:db8::1"), network("2001:db8:0:100::1"));
    EXPECT_EQ(network("192.0.2.1"), network("::ffff:192.0.2.1"));
    // IPv4 addresses written as IPv6 share their leading bits, and grouping them like other IPv6
    // addresses would count them all as one.
    EXPECT_NE(network("::ffff:192.0.2.1"), network("::ffff:192.0.2.2"));
    EXPECT_TRUE(peers.Identify("::ffff:192.0.2.1").bIsTrusted && peers.Identify("2001:db8::1").bIsTrusted);
    // In the same network as the trusted address, but trust does not extend to neighbours.
    EXPECT_FALSE(peers.Identify("2001:db8::2").bIsTrusted);
    EXPECT_THROW(Peers{{"example.org"}}, std::invalid_argument);
}

TEST_F(Hostile, SignUpsAreCountedByAddress) {
    for (int i = 0; i < Limits::SIGN_UPS_FROM_ADDRESS.Times; ++i) {
        EXPECT_EQ(UseDevice(MALLORY, std::to_string(i), true), SERVED);
    }
    EXPECT_EQ(UseDevice(MALLORY, "more", true), LIMITED);
    // Only new accounts count. Asking for an unknown device, or passing the create flag for one
    // that exists, is answered as usual.
    EXPECT_EQ(UseDevice(MALLORY, "more"), UNKNOWN);
    EXPECT_EQ(UseDevice(MALLORY, "0", true), SERVED);
    EXPECT_EQ(UseDevice(HOME, "other", true), SERVED);
    // The same network, but marked as trusted, and so not limited.
    EXPECT_EQ(UseDevice({MALLORY.Network, true}, "trusted", true), SERVED);
    Server.Skip(Limits::SIGN_UPS_FROM_ADDRESS.Period);
    EXPECT_EQ(UseDevice(MALLORY, "more", true), SERVED);
}

TEST_F(Hostile, APlayersCallsAreCountedWhateverTheTicketOrAddress) {
    for (int i = 0; i < Limits::CALLS_OF_PLAYER.Times; ++i)
        ASSERT_EQ(Send(HOME, Paths::NEWS, {}, Caller.Ticket), SERVED);
    // Neither a fresh ticket nor another address brings a new allowance, as the calls are counted
    // by player.
    const Session again{Caller.PlayerID, Server.IssueTicket(Caller.PlayerID)};
    EXPECT_EQ(Server.PostFrom(CAFE, FunctionCall(again, API::UpdateTutorial, {{"Type", 0}})).Status, LIMITED);
    // The refused call must not have taken effect.
    EXPECT_EQ(Me().Tutorial2, 0);
    EXPECT_EQ(UseDevice(HOME, "Alice"), LIMITED);
    EXPECT_EQ(Send(HOME, Paths::NEWS, {}, AddPlayer("Bob").Ticket), SERVED);
    Server.Skip(Limits::CALLS_OF_PLAYER.Period);
    EXPECT_EQ(Send(HOME, Paths::NEWS, {}, Caller.Ticket), SERVED);
}

TEST_F(Hostile, NoTicketOrAddressFillsTheQueueOfHashes) {
    GivePassword();
    const auto claim = [&](const Peer& peer, const Session& player) {
        return Begin(peer, Paths::CREDENTIALS,
                     {{"Username", "Mal"}, {"Email", "m@example.org"}, {"Password", "secret"}}, player.Ticket);
    };
    const auto logIn = [&](const Peer& peer) {
        return Begin(peer, Paths::LOGIN_USERNAME, {{"Username", "Alice"}, {"Password", "secret"}});
    };
    const auto recover = [&](const Peer& peer) {
        return Begin(peer, Paths::RECOVERY, {{"Email", "alice@example.org"}});
    };
    // Numbers the puppets across all fills. It keeps their names and addresses distinct and tells
    // how many places are taken.
    int sockPuppets = 0;
    // Takes all places that one address may hold. Each claim comes from a new player, so the limit
    // for a single player stays out of it. InAll must be a multiple of PerAddress, or the last
    // fill would run into the full queue.
    const auto fill = [&](const Peer& peer) {
        for (int i = 0; i < Limits::DETOURS.PerAddress; ++i) {
            EXPECT_EQ(claim(peer, AddPlayer("Puppet" + std::to_string(++sockPuppets))), 0);
        }
    };

    const Session mallory = AddPlayer("Mallory");
    for (int i = 0; i < Limits::CREDENTIALS_OF_PLAYER.Times; ++i) EXPECT_EQ(claim(MALLORY, mallory), 0);
    EXPECT_EQ(claim(MALLORY, mallory), LIMITED);
    // Frees the places, so that the next refusal can only come from the limit by address.
    Queue.clear();

    fill(MALLORY);
    EXPECT_EQ(claim(MALLORY, AddPlayer("Trudy")), LIMITED);
    EXPECT_EQ(LogIn(HOME, "secret"), SERVED);
    while (sockPuppets < Limits::DETOURS.InAll) fill({std::to_string(sockPuppets)});
    // What a full queue refuses does not count.
    const Session bob = AddPlayer("Bob");
    // As many refusals as there are guesses allowed. If they counted, the login after the queue is
    // cleared would be refused too.
    for (int i = 0; i < Limits::GUESSES_AT_ACCOUNT_FROM_ADDRESS.Times; ++i) {
        EXPECT_EQ(logIn(HOME), LIMITED);
        EXPECT_EQ(recover(HOME), LIMITED);
        EXPECT_EQ(claim(HOME, bob), LIMITED);
    }
    Queue.clear();
    EXPECT_EQ(LogIn(HOME, "secret"), SERVED);
    EXPECT_EQ(recover(HOME), 0);
    EXPECT_EQ(claim(HOME, bob), 0);
}

TEST_F(Hostile, OnePlayersPinsLeaveTheQueueToTheLoginsOfOthers) {
    GivePassword();
    const Session mallory = AddPlayer("Mallory");
    Server.MakeVeteran(mallory.PlayerID);
    InvokeAs(mallory, API::OpenBankAccount, {{"Password", "0042"}});
    const std::string path = FunctionCall(mallory, API::BankChangePassword).Path;
    const Json pins = JsonObject({{"OldPassword", "0042"}, {"NewPassword", "0042"}});
    for (int i = 0; i < Limits::DETOURS.InAll; ++i) {
        // Spreads the requests over many addresses, so that the limit by address does not stop
        // them before they could fill the queue.
        const Peer address{std::to_string(i / Limits::DETOURS.PerAddress)};
        // The result is ignored, as some of these may be refused. What matters is that a login
        // still finds a place.
        Begin(address, path, {{"Arguments", pins}}, mallory.Ticket);
    }
    EXPECT_EQ(LogIn(HOME, "secret"), SERVED);
}

TEST_F(Hostile, GuessingStaysSlowAndDoesNotLockTheOwnerOut) {
    GivePassword();
    UseUpGuesses(MALLORY);
    // This success matters below: HOME, where a login has worked before, is still served after the
    // account's allowance is spent.
    EXPECT_EQ(LogIn(HOME, "secret"), SERVED);

    UseUpGuesses({"second"});
    UseUpGuesses({"third"});
    // A new address is limited at its first guess, because the three before it used up what the
    // account allows in all.
    EXPECT_EQ(LogIn({"fourth"}, "guess"), LIMITED);
    EXPECT_EQ(LogIn(HOME, "secret"), SERVED);
    Server.Skip(Limits::GUESSES_AT_ACCOUNT.Period);
    EXPECT_EQ(LogIn(CAFE, "secret"), SERVED);
}

TEST_F(Hostile, AResetLetsTheOwnerInEvenAtTheGuessersAddress) {
    GivePassword();
    UseUpGuesses(CAFE);
    // Spends the allowance of the whole address on a name other than Alice's. Single answers are
    // ignored, since the limit for one name can apply before the loop ends.
    for (int i = 0; i < Limits::GUESSES_FROM_ADDRESS.Times; ++i) LogIn(CAFE, "guess", "Nobody");
    EXPECT_EQ(LogIn(CAFE, "guess", "Nobody"), LIMITED);
    AddPlayer("Bob");
    // A device login involves no password to guess and is served even here.
    EXPECT_EQ(UseDevice(CAFE, "Bob"), SERVED);

    ASSERT_EQ(Send(CAFE, Paths::RECOVERY, {{"Email", "alice@example.org"}}), SERVED);
    const std::string& letter = Server.Outbox().back().Body;
    const auto token = letter.find("token=");
    const std::string form = letter.substr(token, letter.find('\n', token) - token) + "&password=renewed";
    ASSERT_EQ(Server.Handle({"POST", std::string{Paths::RESET_FORM}, {}, CAFE, form}).Status, EHttpStatus::Ok);
    // The same address was refused the right password before; after the reset it gets in without
    // waiting.
    EXPECT_EQ(LogIn(CAFE, "renewed"), SERVED);
}

TEST_F(Hostile, NobodysMailboxCanBeFilledWithLinks) {
    GivePassword();
    // Two hours with a request each minute. The statuses do not matter, only that no more than six
    // letters go out.
    for (int minute = 0; minute < 120; ++minute, Server.Skip(1min))
        Send(MALLORY, Paths::RECOVERY, {{"Email", "alice@example.org"}});
    EXPECT_EQ(Server.Outbox().size(), 6);
}

TEST_F(Hostile, ALinkThatCouldNotBeSentDoesNotCount) {
    GivePassword();
    const auto recover = [&] { return Send(HOME, Paths::RECOVERY, {{"Email", "alice@example.org"}}); };
    for (int i = 0; i < Limits::RECOVERIES_OF_ACCOUNT.Times; ++i) {
        // The failure applies to one letter, so it is set again in each round. If failed letters
        // counted, the request after the loop would be refused.
        Server.FailNextMail();
        EXPECT_EQ(recover(), BROKEN);
    }
    EXPECT_EQ(recover(), SERVED);
}

TEST_F(Hostile, LoggedCallsAndReportsShareOneAllowance) {
    const std::string path = FunctionCall(Caller, API::GetBanMeter).Path;
    std::vector<int> statuses;
    // Ten calls more than may be logged. All are served, but the last ten leave no event, as the
    // final count shows.
    for (int i = 0; i < Limits::EVENTS_OF_PLAYER.Times + 10; ++i) {
        statuses.push_back(Send(HOME, path, {{"LogEvent", true}}, Caller.Ticket));
        // Spaces the calls out, because they count towards the player's limit on calls as well.
        Server.Skip(1s);
    }
    EXPECT_THAT(statuses, Each(SERVED));
    const std::vector<TelemetryEvent> report{{"custom", "Steal", "steal_error", 1, "{}"}};
    // A report exists only to be stored, so it is refused outright once the shared allowance is
    // used up.
    EXPECT_EQ(Send(HOME, Paths::TELEMETRY, {{"Events", report}}, Caller.Ticket), LIMITED);
    EXPECT_EQ(std::ssize(Server.Stored().Events.List()), Limits::EVENTS_OF_PLAYER.Times);
}

}  // namespace
}  // namespace server
