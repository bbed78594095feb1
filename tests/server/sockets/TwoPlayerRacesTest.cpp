/*
 * Sends requests of different players to a running server at the same moment and checks that the
 * records they share stay consistent. Players are signed up over the wire, then edited through the
 * fixture's second connection to the database. Race fires the prepared requests from one thread
 * each, and the tests compare the answers with what Read finds in the file afterwards. Which
 * request wins is left open, so the checks hold for either order.
 */
#include <gmock/gmock.h>

#include <latch>
#include <thread>

#include "local/Veteran.h"
#include "rules/Requests.h"
#include "rules/homes/Bank.h"
#include "rules/homes/Marriage.h"
#include "server/sockets/SocketTest.h"
#include "strings/API.h"

namespace server {
namespace {

// Calls of different players that reach for the same records at the same moment.
class TwoPlayerRaces : public SocketTest {
protected:
    Session AddVeteran(std::string_view name, EGender gender = EGender::Male) {
        const Session player = SignUp(Post, name, gender);
        Edit(player, MakeVeteran);
        return player;
    }

    // Each goes over a connection of its own. The results are in the order of the requests.
    std::vector<Json> Race(const std::vector<backend::Request>& requests) {
        // Sized up front, so that each thread writes an element of its own and nothing is
        // reallocated under the others.
        std::vector<Json> results(requests.size());
        std::latch start{std::ssize(requests)};
        std::vector<std::jthread> runners;
        for (std::size_t i = 0; i < requests.size(); ++i) {
            // The capture calls ConnectTo on this thread, before the runner starts, so that work
            // does not spread the requests out after the latch opens.
            runners.emplace_back([&, i, post = ConnectTo(Running.Url())] {
                start.arrive_and_wait();
                results[i] = BodyOf(post(requests[i])).at("Result");
            });
        }
        // Destroying the threads joins them. Without this the results would be returned while they
        // are still being written.
        runners.clear();
        return results;
    }

    Session AddCustomer(std::string_view name, std::int64_t balance) {
        const Session player = AddVeteran(name);
        // The account is opened by a real call, which sets the PIN that Transfer sends by default.
        // Only the balance is written directly.
        Post(FunctionCall(player, API::OpenBankAccount, {{"Password", "1234"}}));
        Edit(player, [&](Call& call) { call.Player.Bank = balance; });
        return player;
    }

    static backend::Request Transfer(const Session& from, const Session& to, int amount, const char* pin = "1234") {
        return FunctionCall(from, API::TransferMoney, {{"ID", to.PlayerID}, {"Amount", amount}, {"Password", pin}});
    }

    static backend::Request Acceptance(const Session& player, const Session& proposer) {
        const std::vector<ConcludedRequest> answers{{proposer.PlayerID, {}, ERequestStatus::Accept}};
        return FunctionCall(player, API::UpdateProposals, {{"Proposals", JsonObject({{"Proposals", answers}})}});
    }
};

TEST_F(TwoPlayerRaces, TransfersInBothDirectionsConserveTheSum) {
    const Session alice = AddCustomer("Alice", 1000), bob = AddCustomer("Bob", 1000);
    std::vector<backend::Request> requests(4, Transfer(alice, bob, 700));
    requests.resize(8, Transfer(bob, alice, 150));

    const std::vector<Json> results = Race(requests);
    std::int64_t expected = 1000;
    for (std::size_t i = 0; i < results.size(); ++i) {
        if (results[i].at("Result") == TransferResult::Transferred) expected += i < 4 ? -700 : 150;
    }
    // A sum of 1000 would mean that nothing moved, as four transfers each way cannot cancel out:
    // 700 times 3 needs 150 times 14. One 700 and all four 150s, for example, leave Alice 900 and
    // Bob 1100.
    EXPECT_NE(expected, 1000);
    EXPECT_GE(expected, 0);
    EXPECT_EQ(Read(alice).Bank, expected);
    EXPECT_EQ(Read(bob).Bank, 2000 - expected);
}

TEST_F(TwoPlayerRaces, GuessesSentAllAtOnceAreCountedAllTheSame) {
    const Session alice = AddCustomer("Alice", 1000), bob = AddCustomer("Bob", 0);
    EXPECT_THAT(Race(std::vector(8, Transfer(alice, bob, 100, "0000"))), testing::Each(TransferCode::WrongPin));
    // The count stops at 5 although eight guesses were sent, and the guesses beyond it are still
    // answered with WrongPin.
    EXPECT_EQ(Read(alice).Private.at("BankPin").at("WrongGuesses"), 5);
}

TEST_F(TwoPlayerRaces, TwoAcceptancesOfOneSuitorMakeOneMarriage) {
    const Session bob = AddVeteran("Bob");
    const Session alice = AddVeteran("Alice", EGender::Female), carol = AddVeteran("Carol", EGender::Female);
    for (const Session& bride : {alice, carol}) Post(FunctionCall(bob, API::Propose, {{"ID", bride.PlayerID}}));

    const std::vector<Json> results = Race({Acceptance(alice, bob), Acceptance(carol, bob)});
    EXPECT_THAT(results, testing::UnorderedElementsAre(AnswerCode::Married, AnswerCode::ProposerIsMarried));
    // Race keeps the order of the requests, so the first result is Alice's.
    const bool bAliceWon = results[0] == AnswerCode::Married;
    EXPECT_EQ(Read(bob).Married->Name, bAliceWon ? "Alice" : "Carol");
    EXPECT_FALSE(Read(bAliceWon ? carol : alice).Married);
}

}  // namespace
}  // namespace server
