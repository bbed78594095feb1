/*
 * Tests the server from outside, over real sockets: racing calls of one player, forged identities,
 * malformed or endless requests, stalled connections and the caps on connections. Two small
 * functions, one that takes a stake and one that pays a prize for it, give the races something to
 * spend and to grant. Well-formed requests go through Poster, while RawSocket sends bytes that no
 * proper client would. Most tests then read the player straight from the database, to see that a
 * refusal or a lost race left no trace.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include <array>
#include <atomic>
#include <list>
#include <thread>

#include "backend/desktop/Address.h"
#include "server/runner/Function.h"
#include "server/sockets/RawSocket.h"
#include "server/sockets/SocketTest.h"
#include "server/steps/Activities.h"
#include "server/steps/Payment.h"

namespace server {
namespace {

using testing::HasSubstr;
using testing::StartsWith;

constexpr int DONE = 2;
constexpr int REFUSED = 3;
constexpr int STAKE = 100;
constexpr int PRIZE_COINS = 10;

// A stake that has been paid, and whose prize has not been claimed.
struct Wager : Activity {
    static constexpr std::string_view KEY = "Wager";
};
// Wager has no members of its own, so only its base is described.
BOOST_DESCRIBE_STRUCT(Wager, (Activity), ())

const Function PLACE_WAGER{"PlaceWager", [](Call& call) -> Reply {
                               // The payment comes first, and a refusal leaves the function here,
                               // so a wager is opened only for a stake that was paid.
                               PayOrRefuse(call, {.Money = STAKE}, EPaymentMethod::Money, REFUSED);
                               OpenActivity(call, Wager{});
                               return DONE;
                           }};

const Function CLAIM_WAGER{"ClaimWager", [](Call& call) -> Reply {
                               // Consuming the wager before granting the coins is what makes a
                               // second claim fail. It finds no wager and is refused.
                               ConsumeActivity<Wager>(call, REFUSED);
                               call.Player.AddCoins(PRIZE_COINS);
                               return DONE;
                           }};

class Wire : public SocketTest {
protected:
    // How many of many simultaneous calls succeed.
    int Race(const Session& player, std::string_view function, const boost::json::object& arguments = {}) {
        // Shared by all the threads, hence atomic. Each adds 1 if its answer was DONE and 0
        // otherwise.
        std::atomic<int> done = 0;
        std::vector<std::jthread> racers;
        for (int i = 0; i < 32; ++i) {
            racers.emplace_back([&] {
                const Json answer = BodyOf(ConnectTo(Running.Url())(FunctionCall(player, function, arguments)));
                done += answer.at("Result") == DONE;
            });
        }
        // Joins the racers, so that the count is complete before it is read.
        racers.clear();
        return done;
    }
};

TEST_F(Wire, RacingRequestsNeverSpendOrGrantTwice) {
    const Session alice = SignUp(Post, "Alice");
    const Player start = Read(alice);
    // Wipes the player down to the ID, so that the character can be initialized again. The purse
    // must end up as it was after signing up, which shows that 32 racing calls granted the
    // starting money and coins once.
    Edit(alice, [](Call& call) { call.Player = Player{{}, call.Player.ID}; });
    Race(alice, API::InitializeCharacter, {{"Gender", 1}, {"EyesLips", "MaleEyeslips01"}, {"Hair", "MaleHair01"}});
    EXPECT_EQ(Purse{Read(alice)}, Purse{start});

    // 501 in cash pays for five stakes of 100 and leaves 1, so 27 of the 32 calls must fail.
    Edit(alice, [](Call& call) { call.Player.Money = {.Cash = 5 * STAKE + 1}; });
    EXPECT_EQ(Race(alice, "PlaceWager"), 5);
    // Five wagers were placed but one claim succeeds, since a player holds at most one open wager.
    EXPECT_EQ(Race(alice, "ClaimWager"), 1);
    EXPECT_EQ(Read(alice).GetTotalMoney(), 1);
    EXPECT_EQ(Read(alice).Coins, start.Coins + PRIZE_COINS);
}

TEST_F(Wire, RacingPurchasesWithMoneyForOneBuyOne) {
    const Session alice = SignUp(Post, "Alice");
    // One more than the price, so a single purchase leaves exactly 1 and a second cannot be paid
    // for.
    Edit(alice, [](Call& call) { call.Player.Money = {.Cash = call.Items.AllVehicles.At("00_001").Price + 1}; });
    Race(alice, API::BuyVehicle, {{"ItemID", "00_001"}, {"PaymentMethod", 0}});
    EXPECT_EQ(Read(alice).Inventory.size(), 1);
    EXPECT_EQ(Read(alice).GetTotalMoney(), 1);
}

TEST_F(Wire, ATicketTouchesOnlyItsOwnPlayer) {
    const Session alice = SignUp(Post, "Alice");
    const Session bob = SignUp(Post, "Bob");
    const Player before = Read(bob);

    // Bob's identity is claimed at the top level of the body and again in the arguments. The
    // ticket is Alice's, and it alone must decide who pays.
    const boost::json::object claims{{"PlayerID", bob.PlayerID}, {"ID", bob.PlayerID}, {"Name", "Bob"}};
    boost::json::object body = claims;
    body["Arguments"] = claims;
    EXPECT_EQ(Post({"/v1/functions/PlaceWager", alice.Ticket, TextOf(body)}).Status, 200);
    // A conflict, because the name Bob is already taken by the other player.
    EXPECT_EQ(Post({"/v1/account/display-name", alice.Ticket, TextOf(body)}).Status, 409);
    EXPECT_EQ(Post({"/v1/account/unlink-device", alice.Ticket, R"({"DeviceID": "Bob"})"}).Status, 400);
    const auto realtime = Require<std::string>(BodyOf(Post({"/v1/account/realtime-token", bob.Ticket})), "Token");
    // None of these is a login ticket: a bare player ID, a ticket without its first character, and
    // a token issued for another purpose.
    for (const std::string& forged : {bob.PlayerID, bob.Ticket.substr(1), realtime}) {
        EXPECT_EQ(Post({"/v1/functions/PlaceWager", forged, "{}"}).Status, 401);
    }

    EXPECT_EQ(ToText(Read(bob)), ToText(before));
    // Bob's earlier money serves as Alice's starting sum, since both had only just signed up.
    EXPECT_EQ(Read(alice).GetTotalMoney(), before.GetTotalMoney() - STAKE);
}

TEST_F(Wire, BadRequestsAreRefusedClearly) {
    const Session alice = SignUp(Post, "Alice");
    const std::string before = ToText(Read(alice));
    const std::string path = "/v1/functions/PlaceWager";
    const std::string deep = R"({"Arguments":{"A":)" + std::string(5000, '[') + std::string(5000, ']') + "}}";
    // About 36 KB with 4096 keys. This body and the next are refused for how many values they
    // hold, not for their bytes: the array takes about 8 KB and gets 413, while the deep nesting
    // takes about 10 KB and gets 400.
    std::string crowded = "{";
    for (int i = 0; i < 4096; ++i) crowded += fmt::format(R"("{}":0,)", i);
    crowded.back() = '}';
    std::string zeros = R"({"A":[0)";
    for (int i = 0; i < 4096; ++i) zeros += ",0";
    zeros += "]}";
    const std::tuple<backend::Request, int, EErrorCode> cases[]{
        {{path, "", "{}"}, 401, EErrorCode::NotAuthenticated},
        {{"/v1/nothing", alice.Ticket, "{}"}, 404, EErrorCode::NotFound},
        {{"/v1/functions/Nothing", alice.Ticket, "{}"}, 404, EErrorCode::NotFound},
        {{path, alice.Ticket, R"({"Revision": 77})"}, 404, EErrorCode::NotFound},
        {{path, alice.Ticket, "{"}, 400, EErrorCode::InvalidParams},
        {{path, alice.Ticket, "[]"}, 400, EErrorCode::InvalidParams},
        {{path, alice.Ticket, R"({"Arguments": 3})"}, 400, EErrorCode::InvalidParams},
        {{path, alice.Ticket, deep}, 400, EErrorCode::InvalidParams},
        {{path, alice.Ticket, crowded}, 413, EErrorCode::RequestTooLarge},
        {{path, alice.Ticket, zeros}, 413, EErrorCode::RequestTooLarge},
        {{path, alice.Ticket, "{}" + std::string(1'000'000, ' ')}, 413, EErrorCode::RequestTooLarge},
    };
    for (const auto& [request, status, code] : cases) {
        // A new connection for each case, so that one refusal cannot affect the next.
        const backend::Response response = ConnectTo(Running.Url())(request);
        EXPECT_EQ(response.Status, status) << request.Path << ' ' << request.Body.substr(0, 40);
        EXPECT_EQ(Require<EErrorCode>(Require<Json>(Structure(Json(response.Body)), "Error"), "Code"), code);
    }
    EXPECT_THAT(RawSocket(Running.Url(), "\x16\x03 hello\r\n\r\n").ReadToEnd(), StartsWith("HTTP/1.1 400"));
    const std::string chunked = "POST /v1/login/device HTTP/1.1\r\nTransfer-Encoding: chunked\r\n\r\n";
    // Three places where a chunked body can go on without a line end: a chunk extension, the chunk
    // size itself and a trailer field. The server has to give up by length, as no chunk is ever
    // completed.
    for (const char* endless : {"1;", "1", "0\r\nA: "}) {
        const std::string filler(50'000, '0');
        EXPECT_THAT(RawSocket(Running.Url(), chunked + endless + filler).ReadToEnd(), StartsWith("HTTP/1.1 413"));
    }
    EXPECT_EQ(ToText(Read(alice)), before);
}

TEST_F(Wire, AStalledConnectionIsRefusedAndDelaysNobody) {
    // Promises 50 bytes and sends one.
    const RawSocket stalled{Running.Url(), "POST /v1/login/device HTTP/1.1\r\nContent-Length: 50\r\n\r\n{"};
    const RawSocket other{Running.Url(), "GET /health HTTP/1.1\r\nConnection: close\r\n\r\n"};
    EXPECT_THAT(other.ReadToEnd(), StartsWith("HTTP/1.1 200"));
    // Must run before the stall timeout of 1.5 seconds is up, to show that the other connection
    // was served while this one was still waiting. ReadToEnd then blocks until the refusal
    // arrives.
    EXPECT_FALSE(stalled.HasAnswer());
    EXPECT_THAT(stalled.ReadToEnd(), HasSubstr("408 Request Timeout"));
}

// Starts a server of its own, because the caps have to be small and the trusted address must
// differ from the one that the fixture trusts.
TEST(Connections, AreCappedByAddressAndInAllButForTheTrusted) {
    const ScratchFolder folder;
    const ListenOptions listen{.Connections = {.PerAddress = 2, .InAll = 3}, .Trusted = {"127.0.0.9"}};
    const Server running{{.DataFolder = folder.Path(), .Listen = listen}};
    const auto ask = [&](const char* sender) {
        return RawSocket(running.Url(), "GET /health HTTP/1.1\r\nConnection: close\r\n\r\n", sender).ReadToEnd();
    };
    // The server notices a closed connection only after a while, so this asks again every 10 ms,
    // up to 1000 times.
    const auto isServedSoon = [&](const char* sender) {
        for (int i = 0; i < 1000; ++i) {
            if (ask(sender).starts_with("HTTP/1.1 200")) return true;
            std::this_thread::sleep_for(std::chrono::milliseconds{10});
        }
        return false;
    };
    // A list builds each socket in place and does not move it. These two use up what one address
    // may hold.
    std::list<RawSocket> silent;
    for (int i = 0; i < 2; ++i) silent.emplace_back(running.Url(), "", "127.0.0.2");
    EXPECT_THAT(ask("127.0.0.2"), StartsWith("HTTP/1.1 429"));

    // The third connection fills the cap for all addresses, so a fourth address is turned away
    // with none of its own open, while the trusted one still gets in.
    const RawSocket newcomer{running.Url(), "", "127.0.0.3"};
    EXPECT_THAT(ask("127.0.0.4"), StartsWith("HTTP/1.1 429"));
    EXPECT_THAT(ask("127.0.0.9"), StartsWith("HTTP/1.1 200"));
    // No answer means that the newcomer was let in and is waiting, not refused with a 429.
    EXPECT_FALSE(newcomer.HasAnswer());

    silent.clear();
    EXPECT_TRUE(isServedSoon("127.0.0.2"));
}

}  // namespace
}  // namespace server
