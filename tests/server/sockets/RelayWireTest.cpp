/*
 * Tests the relay over real connections, some through the game's own client and some through raw
 * sockets with handshakes and frames made by hand. A Member polls its client until a wanted notice
 * comes, and Enter takes it from the connection into a room. The tests cover who is let in, forged
 * senders, the race for a last seat, and peers that send garbage, fall silent or stop reading.
 * Several keep a well-behaved player connected, or connect one afterwards, to show that the
 * trouble stays with its cause.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include <thread>

#include "backend/RealtimeClient.h"
#include "backend/desktop/HttpTransport.h"
#include "local/Veteran.h"
#include "server/sockets/RawSocket.h"
#include "server/sockets/SocketTest.h"

namespace server {
namespace {

using namespace realtime;
using namespace std::chrono_literals;

// A game's end of the relay that waits for what it expects.
class Member {
public:
    // The reference is taken before the pointer is moved. Only the ownership changes hands, so it
    // still names the same socket, and tests can send raw text through it past the client.
    explicit Member(std::unique_ptr<backend::Socket> socket) : Line(*socket) { Client.Connect(std::move(socket)); }

    template <class... Wanted>
    Notice AwaitAny() {
        for (const auto end = std::chrono::steady_clock::now() + 30s; std::chrono::steady_clock::now() < end;) {
            const auto notice = Client.Poll();
            // Notices that are not wanted are dropped for good, so a test has to await them in the
            // order in which they come.
            if (notice && (std::holds_alternative<Wanted>(*notice) || ...)) return *notice;
            // Sleeps only when nothing is queued, so a backlog is worked off without delay.
            if (!notice) std::this_thread::sleep_for(1ms);
        }
        throw std::runtime_error{"waited in vain"};
    }
    template <class Wanted>
    Wanted Await() {
        return std::get<Wanted>(AwaitAny<Wanted>());
    }

    // Each step waits for the notice that allows the next. The spawned object is not waited for.
    void Enter(const Request& wayIn) {
        Await<ConnectedToMaster>();
        Client.Send(wayIn);
        Await<RoomJoined>();
        Client.Send(SpawnObject{"Thing"});
    }

    backend::RealtimeClient Client;
    // For as long as it is connected.
    backend::Socket& Line;
};

// Masked with zeros, which leaves the text as it is.
std::string FrameOf(const Request& request) {
    const std::string text = Encode(request);
    // 0x81 is a whole text message in one frame. The next byte holds the mask bit and the length,
    // so 20 characters give 0x94. This short form only fits texts of up to 125 bytes.
    return std::string{'\x81', static_cast<char>(0x80 | text.size()), 0, 0, 0, 0} + text;
}

class RelayWire : public SocketTest {
protected:
    std::string TokenOf(const Session& player) {
        return Require<std::string>(BodyOf(Post({std::string{Paths::REALTIME_TOKEN}, player.Ticket})), "Token");
    }
    Member Connect(const Session& player) {
        return Member{Carrier.Open({Target("eu", player.PlayerID), TokenOf(player)})};
    }
    // By default as the game introduces itself.
    std::string Handshake(const Session& player, std::string_view introduction = "Authorization: Bearer ") {
        // The token directly follows the introduction, on the same header line. A browser cannot
        // set an Authorization header for a WebSocket, so the browser test ends its introduction
        // with a protocol list that the token completes.
        return fmt::format(
            "GET {} HTTP/1.1\r\nHost: here\r\n{}{}\r\nUpgrade: websocket\r\nConnection: Upgrade, close\r\n"
            "Sec-WebSocket-Version: 13\r\nSec-WebSocket-Key: AAAAAAAAAAAAAAAAAAAAAA==\r\n\r\n",
            Target("eu", player.PlayerID), introduction, TokenOf(player));
    }

    Session SignUpVeteran(std::string_view name) {
        Session player = SignUp(Post, name);
        // The relay turns a fresh account away, as the rookie below shows, so players who are to
        // enter need this.
        Edit(player, MakeVeteran);
        return player;
    }

    backend::HttpTransport Carrier{Running.Url()};
    Session Alice = SignUpVeteran("Alice"), Bob = SignUpVeteran("Bob");
};

TEST_F(RelayWire, OnlyAPlayersOwnTokenLetsThemIn) {
    const auto refusal = [this](std::string_view region, const Session& player, const std::string& token) {
        return Member{Carrier.Open({Target(region, player.PlayerID), token})}.Await<Disconnected>().Cause;
    };
    const std::string token = TokenOf(Alice);
    // No token, a damaged one, a ticket in place of a token, and a genuine token of somebody else.
    for (const std::string& forged : {std::string{}, token.substr(1), Alice.Ticket, TokenOf(Bob)}) {
        EXPECT_EQ(refusal("eu", Alice, forged), EDisconnectCause::NotAuthenticated);
    }
    EXPECT_EQ(refusal("mars", Alice, token), EDisconnectCause::InvalidRegion);
    const Session rookie = SignUp(Post, "Rookie");
    // The token is the player's own here, so the refusal is due to the account.
    EXPECT_EQ(refusal("eu", rookie, TokenOf(rookie)), EDisconnectCause::NotAuthenticated);
    Edit(Alice, [](Call& call) { call.Account.BannedUntil = Account::FOREVER; });
    // The token was issued before the ban and must not outlast it.
    EXPECT_EQ(refusal("eu", Alice, token), EDisconnectCause::NotAuthenticated);
}

TEST_F(RelayWire, ABrowserComesInOnlyFromTheServersOwnPage) {
    // The size is given because the text contains zeros, at the first of which it would otherwise
    // end. The frame is a masked text message of length 0.
    constexpr std::string_view EMPTY_FRAME{"\x81\x80\0\0\0\0", 6};
    const std::string protocols = "Sec-WebSocket-Protocol: brackenfold, ";
    const RawSocket browser{Running.Url(), Handshake(Alice, "Origin: https://here\r\n" + protocols)};
    browser.AwaitAnswer();
    browser.Send(EMPTY_FRAME);
    // 0x7f as a first byte sets reserved bits that nobody agreed on, which is a protocol error.
    // The server then closes, and ReadToEnd can return.
    browser.Send(std::string(100, '\x7f'));
    // The last pattern is the end of a JSON message followed by an empty text frame, 0x81 and a
    // length of 0, with which the server answers the empty frame.
    EXPECT_THAT(browser.ReadToEnd(),
                testing::AllOf(testing::StartsWith("HTTP/1.1 101"), testing::HasSubstr("Protocol: brackenfold\r\n"),
                               testing::HasSubstr(std::string{"}\x81\0", 3})));
    // The handshake names its host as "here". The second origin merely begins with that, and
    // "null" is what browsers send for a page without an origin of its own.
    for (const char* origin : {"https://elsewhere", "https://here.elsewhere", "null"}) {
        const RawSocket stranger{Running.Url(), Handshake(Alice, fmt::format("Origin: {}\r\n{}", origin, protocols))};
        EXPECT_THAT(stranger.ReadToEnd(), testing::StartsWith("HTTP/1.1 401"));
    }
}

TEST_F(RelayWire, AForgedSenderIsCorrected) {
    Member alice = Connect(Alice), bob = Connect(Bob);
    alice.Enter(CreateRoom{"Alice"});
    bob.Enter(JoinRoom{"Alice"});
    // Goes through the raw line because the text claims a sender. The doubled braces are single
    // ones after formatting.
    bob.Line.Send(fmt::format(R"({{"Type": "SendCall", "Name": "Hi", "Sender": {{"ID": "{}", "Name": "Alice"}}}})",
                              Alice.PlayerID));
    EXPECT_EQ(ToText(alice.Await<RemoteCall>().Sender), ToText(Identity{Bob.PlayerID, "Bob"}));
}

TEST_F(RelayWire, TheLastSeatIsWonOnce) {
    Member alice = Connect(Alice);
    alice.Enter(CreateRoom{"Alice"});
    // A deque leaves its elements where they are as it grows at the end.
    std::deque<Member> rivals;
    for (int i = 0; i < 8; ++i)
        rivals.emplace_back(Connect(SignUpVeteran(fmt::format("Rival{}", i)))).Await<ConnectedToMaster>();
    // All rivals are connected by now and all ask before any answer is read, so their requests
    // compete for the seat.
    for (Member& rival : rivals) rival.Client.Send(JoinRoom{"Alice"});
    int winners = 0;
    for (Member& rival : rivals)
        winners += std::holds_alternative<RoomJoined>(rival.AwaitAny<RoomJoined, JoinFailed>());
    EXPECT_EQ(winners, 1);
}

TEST_F(RelayWire, GarbageClosesOnlyItsOwnConnection) {
    Member alice = Connect(Alice);
    alice.Enter(CreateRoom{"Alice"});
    // In turn: no object, invalid UTF-8, deep nesting, a notice instead of a request, an object
    // for a number, a number too large for a double, nesting hidden in a string, and a name that
    // alone fills the size limit.
    const std::string GARBAGE[]{"null",
                                "\xff\xfe",
                                std::string(2000, '['),
                                R"({"Type": "RoomLeft"})",
                                R"({"Type": "CreateRoom", "MaxPlayers": {}})",
                                R"({"Type": "SendCall", "Arguments": [1e999]})",
                                R"({"Type": "SendCall", "Arguments": "[[[[[[1]]]]]]"})",
                                Encode(JoinRoom{std::string(MAX_REQUEST_BYTES, 'x')})};
    for (const std::string& garbage : GARBAGE) {
        // A new connection for each round also shows that the same player can come back into the
        // room after being shut out.
        Member bob = Connect(Bob);
        bob.Enter(JoinRoom{"Alice"});
        bob.Line.Send(garbage);
        bob.Await<Disconnected>();
        // One that is too long to be read at all looks like a lost connection.
        alice.AwaitAny<PlayerLeft, PlayerAway>();
    }
    // These bytes are no valid frame at all, whereas the texts above arrived in proper ones.
    const RawSocket noise{Running.Url(), Handshake(Bob)};
    noise.AwaitAnswer();
    noise.Send(std::string(100, '\x7f'));
    EXPECT_THAT(noise.ReadToEnd(), testing::StartsWith("HTTP/1.1 101"));

    // A call to all comes back to its sender, so its return shows that the room and Alice's
    // connection still work.
    alice.Client.Send(SendCall{"Echo", {}, ETarget::All});
    EXPECT_EQ(alice.Await<RemoteCall>().Name, "Echo");
}

TEST_F(RelayWire, ASilentPeerIsDroppedAndItsRoomGoes) {
    // The token in the handshake comes from the fixture's server, so this one has to open the same
    // data to know the player.
    const Server impatient{{.DataFolder = Folder.Path(), .Listen = {.SilenceTimeout = 300ms}}};
    // The second would find the name taken, or end the first, if anything were left of that.
    for (int attempt = 0; attempt < 2; ++attempt) {
        const RawSocket silent{impatient.Url(), Handshake(Alice)};
        silent.AwaitAnswer();
        silent.Send(FrameOf(CreateRoom{"Alice"}));
        // The connection ends without a farewell message, and ReadToEnd returns because the server
        // gives up on the peer.
        EXPECT_THAT(silent.ReadToEnd(),
                    testing::AllOf(testing::HasSubstr("RoomJoined"), Not(testing::HasSubstr("Disconnected"))));
    }
}

TEST_F(RelayWire, APeerThatStopsReadingIsDroppedAndDelaysNobody) {
    Member alice = Connect(Alice);
    alice.Enter(CreateRoom{"Alice"});
    const RawSocket deaf{Running.Url(), Handshake(Bob)};
    deaf.AwaitAnswer();
    // Both requests go out at once, since this peer never reads and so cannot wait for the answer
    // to the first.
    deaf.Send(FrameOf(JoinRoom{"Alice"}) + FrameOf(SpawnObject{"Thing"}));
    alice.Await<PlayerEntered>();

    // The 100 bytes left over make room for the rest of the encoded request, which has to stay
    // within the limit.
    const SendCall bulk{std::string(MAX_REQUEST_BYTES - 100, 'x'), {}, ETarget::All};
    // Too few for its silence to be what ends it.
    bool bIsAway = false;
    for (int sent = 0; sent < 300 && !bIsAway; ++sent) {
        alice.Client.Send(bulk);
        // Alice takes in her own copy in each round, so she does not fall behind herself, and each
        // copy shows that the peer is not holding her up.
        bIsAway = std::holds_alternative<PlayerAway>(alice.AwaitAny<RemoteCall, PlayerAway>());
        std::this_thread::sleep_for(50ms);
    }
    EXPECT_TRUE(bIsAway);
}

// Whoever is shut out may be in the middle of saying something.
TEST_F(RelayWire, AFragmentedMessageAfterGarbageHarmsNobody) {
    // Seven bytes: the kind, the mask bit with a length of 1, four zeros as the mask, and the
    // letter.
    const auto frameOf = [](char kind, char letter) { return std::string{kind, '\x81', 0, 0, 0, 0, letter}; };
    // The "?" is a complete message that gets the sender shut out. 0x01 then opens a message that
    // 50 continuations of kind 0x00 carry on and 0x80 ends. That makes 53 frames, or 371 bytes, in
    // one send, so that fragments are on their way while the refusal is handled.
    std::string talk = frameOf('\x81', '?') + frameOf('\x01', '{');
    for (int i = 0; i < 50; ++i) talk += frameOf('\x00', ' ');
    const RawSocket mallory{Running.Url(), Handshake(Bob)};
    mallory.AwaitAnswer();
    mallory.Send(talk + frameOf('\x80', '}'));
    EXPECT_THAT(mallory.ReadToEnd(), testing::HasSubstr("Disconnected"));
    // The server must still be up and let somebody else in.
    Connect(Alice).Await<ConnectedToMaster>();
}

}  // namespace
}  // namespace server
