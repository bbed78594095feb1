/*
 * Drives the relay that carries rooms, objects and calls between players, over local sockets and
 * with a clock that the tests move by hand. A Caller is one player's connection: Send encodes a
 * request, and Heard drains the notices that have come back and keeps them for Last to search. A
 * test sends requests for some players and then compares what the others got, often the exact list
 * of notices. Meet builds the usual scene, Alice as master of a full room with Bob in it, while
 * Carol stays outside.
 */
#include "server/relay/Relay.h"

#include <gmock/gmock.h>

#include <limits>

#include "local/LocalSocket.h"
#include "strings/Realtime.h"

namespace server::relay {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using Types = std::vector<std::string_view>;

// A player whose id is their name in lower case.
class Caller {
public:
    // Just the first letter is lowered, so "Alice" gets the id "alice"; an empty name throws in
    // substr. A number in heard asks to resume a lost connection after that many notices, and
    // without one the connection starts anew.
    Caller(Relay& relay, const std::string& name, const std::string& region = "eu", std::optional<int> heard = {})
        : Line(relay, {.Upgrade = Visitor{char(std::tolower(name[0])) + name.substr(1), name, region, heard}}) {}

    void Send(const Request& request) { Line.Send(Encode(request)); }
    void Say(ETarget target, std::string player = {}) { Send(SendCall{"Hello", {}, target, std::move(player)}); }

    // The types of what has arrived since the last time.
    Types Heard() {
        Types types;
        // Ends after two empty reads in all, as an arrival does not set the count back. Arrivals
        // that are not text frames are passed over.
        for (int quiet = 0; quiet < 2;) {
            const auto arrival = Line.Receive();
            const auto* frame = arrival ? std::get_if<std::string>(&*arrival) : nullptr;
            quiet += !arrival;
            if (!frame) continue;
            // value() throws on a frame that does not decode, so the test fails there.
            Notices.push_back(DecodeNotice(*frame).value());
            types.push_back(std::visit([](const auto& notice) { return notice.TYPE; }, Notices.back()));
        }
        return types;
    }
    // Takes in new arrivals first and then searches backwards through all notices of this Caller,
    // so it may return one that an earlier Heard has already listed. What it takes in is missing
    // from the next Heard. Throws if there is no such notice.
    template <class T>
    T Last() {
        Heard();
        const auto found =
            std::find_if(Notices.rbegin(), Notices.rend(), [](auto& each) { return std::holds_alternative<T>(each); });
        return std::get<T>(found == Notices.rend() ? throw std::runtime_error{"no " + std::string{T::TYPE}} : *found);
    }

    LocalSocket Line;

private:
    std::vector<Notice> Notices;
};

class RelayTest : public testing::Test {
protected:
    // Ends by emptying both queues, so that the next Heard holds just what the test itself has
    // caused.
    void Meet() {
        Alice.Send(CreateRoom{"Alice"});
        Alice.Send(SpawnObject{"Thing"});
        Bob.Send(JoinRoom{"Alice"});
        Bob.Send(SpawnObject{"Thing"});
        Alice.Heard();
        Bob.Heard();
    }

    DateTime Now;
    // Its clock reads Now, declared before it. The Callers are declared after it and so are
    // destroyed first, while the relay they are connected to still exists.
    Relay Rooms{[this] { return Now; }};
    Caller Alice{Rooms, "Alice"}, Bob{Rooms, "Bob"}, Carol{Rooms, "Carol"};
};

TEST_F(RelayTest, TheListComesAsChangesAndNeverNamesAHiddenRoom) {
    Carol.Send(JoinLobby{"Heist"});
    EXPECT_THAT(Carol.Heard(), ElementsAre("ConnectedToMaster", "LobbyJoined", "RoomListUpdate"));
    EXPECT_THAT(Carol.Last<RoomListUpdate>().Rooms, IsEmpty());

    // The false hides this room from the start. Neither it nor the one in another region may reach
    // Carol's list.
    Bob.Send(CreateRoom{"Bob", 2, false});
    Bob.Send(LeaveRoom{});
    Caller abroad{Rooms, "Dave", "us"};
    abroad.Send(CreateRoom{"Dave"});
    EXPECT_THAT(Carol.Heard(), IsEmpty());

    Meet();
    const auto rooms = Carol.Last<RoomListUpdate>().Rooms;
    EXPECT_EQ(ToText(rooms), ToText(std::vector{RoomEntry{"Alice", 2, 2, true, true}}));
    // Carol was shown this room, so hiding it has to reach her as a removal.
    Alice.Send(SetRoomFlags{true, false});
    EXPECT_TRUE(Carol.Last<RoomListUpdate>().Rooms.at(0).bIsRemoved);
}

TEST_F(RelayTest, ABusyRegionIsListedAPieceAtATimeAndFreeSeatsFirst) {
    Meet();
    Carol.Send(JoinLobby{"Heist"});
    Carol.Heard();
    // A deque leaves its elements in place as it grows, so a Caller never has to be moved.
    std::deque<Caller> leaders;
    for (std::size_t i = 0; i <= Lobby::ROOMS_PER_UPDATE; ++i) {
        leaders.emplace_back(Rooms, "Leader" + std::to_string(i)).Send(CreateRoom{"Leader" + std::to_string(i)});
    }
    // The clock stands still and no tick comes, so all these new rooms give Carol a single update
    // with one room in it.
    EXPECT_THAT(Carol.Heard(), ElementsAre("RoomListUpdate"));
    EXPECT_EQ(Carol.Last<RoomListUpdate>().Rooms.size(), 1);

    Caller late{Rooms, "Dave"};
    late.Send(JoinLobby{"Heist"});
    const auto first = late.Last<RoomListUpdate>().Rooms;
    // There are ROOMS_PER_UPDATE + 2 rooms by now. Alice's full one is the oldest, yet the first
    // piece holds just rooms with one player, so free seats count for more than age.
    EXPECT_EQ(std::ranges::count(first, 1, &RoomEntry::PlayerCount), Lobby::ROOMS_PER_UPDATE);
    EXPECT_EQ(first.size(), Lobby::ROOMS_PER_UPDATE);
}

TEST_F(RelayTest, EachWayOfNotGettingIntoARoomHasItsCode) {
    const auto join = [this](const char* name) {
        Carol.Send(JoinRoom{name});
        return Carol.Last<JoinFailed>().Code;
    };
    Meet();
    EXPECT_EQ(join("Alice"), ERoomError::Full);
    EXPECT_EQ(join("alice"), ERoomError::DoesNotExist);
    Alice.Send(LeaveRoom{});
    // Bob has become the master and asks for the room to be open, but it stays closed to
    // newcomers.
    Bob.Send(SetRoomFlags{true, true});
    EXPECT_EQ(join("Alice"), ERoomError::Closed) << "nobody gathers players under the name of one who has left";
    // The room still exists with Bob in it, so its name is not free even for Alice.
    Alice.Send(CreateRoom{"Alice"});
    EXPECT_EQ(Alice.Last<CreateFailed>().Code, ERoomError::NameTaken);

    // A room has to bear its founder's name, alone or followed by a space and a short number in
    // brackets. "Alice (2)" passes below, while five digits, a letter, empty brackets or a
    // trailing space do not.
    for (const char* name : {"Bob", "Alice2", "Alice ()", "Alice (x)", "Alice (12345)", "Alice (2) ", ""}) {
        Alice.Send(CreateRoom{name});
        EXPECT_THAT(Alice.Heard(), ElementsAre("CreateFailed")) << name;
    }
    Alice.Send(CreateRoom{"Alice (2)", 3});
    EXPECT_EQ(Alice.Last<CreateFailed>().Code, ERoomError::NotAllowed);
    Alice.Send(CreateRoom{"Alice (2)", 2, false});
    // Hidden rooms are kept off the list but can still be joined by name.
    Carol.Send(JoinRoom{"Alice (2)"});
    EXPECT_EQ(Carol.Last<RoomJoined>().Players.front().Name, "Alice");
}

TEST_F(RelayTest, AnObjectReachesALateJoinerBeforeItsCalls) {
    Alice.Send(CreateRoom{"Alice"});
    Alice.Send(SpawnObject{"Thing"});
    Bob.Send(JoinRoom{"Alice"});
    // Bob has to get the object first, although it was spawned before he came, since the call
    // belongs to it.
    Alice.Say(ETarget::Others);
    EXPECT_THAT(Bob.Heard(), ElementsAre("ConnectedToMaster", "RoomJoined", "ObjectSpawned", "RemoteCall"));
    Bob.Say(ETarget::Others);
    EXPECT_THAT(Alice.Heard(), ElementsAre("ConnectedToMaster", "RoomJoined", "PlayerEntered")) << "he has no object";
}

TEST_F(RelayTest, CallsReachTheirTargetsAndNobodyOutside) {
    Meet();
    Carol.Heard();
    // Alice is the master. All includes the sender and Others does not. Carol is outside the room
    // and 9 is no known target, so those calls reach nobody.
    const struct {
        ETarget Target;
        const char* Player;
        std::size_t ToAlice, ToBob;
    } CASES[]{{ETarget::Others, "", 1, 0},    {ETarget::Master, "", 1, 0},      {ETarget::All, "", 1, 1},
              {ETarget::Player, "bob", 0, 1}, {ETarget::Player, "carol", 0, 0}, {ETarget{9}, "", 0, 0}};
    for (const auto& [target, player, toAlice, toBob] : CASES) {
        Bob.Say(target, player);
        EXPECT_EQ(Alice.Heard().size(), toAlice) << static_cast<int>(target);
        EXPECT_EQ(Bob.Heard().size(), toBob) << static_cast<int>(target);
    }
    EXPECT_THAT(Carol.Heard(), IsEmpty());
}

TEST_F(RelayTest, OnlyTheMasterKicksAndKeepsTheSeatFree) {
    Meet();
    // Neither a guest nor somebody outside the room can kick.
    Bob.Send(Kick{"alice"});
    Carol.Send(Kick{"bob"});
    EXPECT_THAT(Alice.Heard(), IsEmpty());
    Alice.Send(Kick{"bob"});
    // Sent after the kick, so it must not reach Alice, who hears just PlayerLeft.
    Bob.Say(ETarget::Others);
    EXPECT_THAT(Bob.Heard(), ElementsAre("RoomLeft", "ConnectedToMaster"));
    EXPECT_THAT(Alice.Heard(), ElementsAre("PlayerLeft"));

    // The room remembers the kick: Bob can neither join it nor see it listed, not even after a
    // tick, while Carol can take his seat.
    Bob.Send(JoinRoom{"Alice"});
    EXPECT_THAT(Bob.Heard(), ElementsAre("JoinFailed"));
    Bob.Send(JoinLobby{std::string(RealtimeKeys::HeistLobby)});
    EXPECT_THAT(Bob.Last<RoomListUpdate>().Rooms, IsEmpty()) << "he is not offered it again";
    Rooms.OnTick();
    EXPECT_THAT(Bob.Heard(), testing::Not(testing::Contains("RoomListUpdate")));
    Carol.Send(JoinRoom{"Alice"});
    EXPECT_EQ(Carol.Last<RoomJoined>().Players.size(), 2);
}

TEST_F(RelayTest, ASecondConnectionOfAPlayerEndsTheFirst) {
    Meet();
    Caller again{Rooms, "Alice"};
    EXPECT_EQ(Alice.Last<Disconnected>().Cause, EDisconnectCause::ConnectedElsewhere);
    // No seat is kept here as it is for a lost connection: Bob hears PlayerLeft at once and not
    // PlayerAway.
    EXPECT_THAT(Bob.Heard(), ElementsAre("PlayerLeft", "MasterChanged"));
    Alice.Say(ETarget::All);
    EXPECT_THAT(Bob.Heard(), IsEmpty());
}

TEST_F(RelayTest, OneWhoseConnectionIsLostComesBackToTheirSeatAndToAllThatTheyMissed) {
    // The optional lets the test cut the line: reset destroys the Caller with its socket, which
    // the relay takes for a lost connection.
    std::optional<Caller> phone{std::in_place, Rooms, "Dave"};
    phone->Send(CreateRoom{"Dave"});
    phone->Send(SpawnObject{"Thing"});
    Carol.Send(JoinLobby{"Heist"});
    Carol.Heard();
    phone.reset();
    EXPECT_TRUE(Carol.Last<RoomListUpdate>().Rooms.at(0).bIsRemoved) << "nobody would answer there";
    // The first two notices had come.
    phone.emplace(Rooms, "Dave", "eu", 2);
    EXPECT_THAT(phone->Heard(), ElementsAre("Resumed", "PlayerBack"));
    EXPECT_EQ(phone->Last<Resumed>().Heard, 2);

    Bob.Send(JoinRoom{"Dave"});
    Bob.Send(SpawnObject{"Thing"});
    Bob.Heard();
    phone.reset();
    // Said while Dave is away, so the relay has to keep it for him.
    Bob.Say(ETarget::Others);
    EXPECT_THAT(Bob.Heard(), ElementsAre("PlayerAway"));
    // One interval short of the limit, so the tick must leave the seat alone.
    Now += Relay::SEAT_KEPT_FOR - Relay::FRAME_INTERVAL;
    Rooms.OnTick();
    // Dave has had ConnectedToMaster, RoomJoined and PlayerBack, which makes 3, as Resumed is not
    // counted. The relay goes on with the fourth, PlayerEntered.
    phone.emplace(Rooms, "Dave", "eu", 3);
    EXPECT_THAT(phone->Heard(), ElementsAre("Resumed", "PlayerEntered", "ObjectSpawned", "RemoteCall", "PlayerBack"));
    EXPECT_THAT(Bob.Heard(), ElementsAre("PlayerBack"));

    phone.reset();
    // Now the full time passes and the tick clears the seat, so the next connection starts anew
    // whatever count it brings.
    Now += Relay::SEAT_KEPT_FOR;
    Rooms.OnTick();
    EXPECT_THAT(Bob.Heard(), ElementsAre("PlayerAway", "PlayerLeft", "MasterChanged"));
    phone.emplace(Rooms, "Dave", "eu", 8);
    EXPECT_THAT(phone->Heard(), ElementsAre("ConnectedToMaster"));
    for (const int impossible : {9, -1, std::numeric_limits<int>::min()}) {
        // Gives Dave a seat that could be resumed, so that the count alone is at fault. He has
        // been sent two notices, ConnectedToMaster and RoomJoined, so 9 is too many, and a count
        // below 0 makes no sense.
        phone->Send(CreateRoom{"Dave (2)"});
        phone.emplace(Rooms, "Dave", "eu", impossible);
        EXPECT_THAT(phone->Heard(), ElementsAre("ConnectedToMaster")) << impossible;
    }
}

TEST_F(RelayTest, ASteadyTalkerStaysAndAFloodEndsItsOwnConnection) {
    Meet();
    // One frame per interval is a pace that can be kept up, here for five times the burst.
    for (int i = 0; i < 5 * Relay::FRAME_BURST; ++i, Now += Relay::FRAME_INTERVAL) Bob.Say(ETarget::Others);
    EXPECT_EQ(Alice.Heard().size(), 5 * Relay::FRAME_BURST);
    // The clock now stands still, so the allowance is not refilled and the connection ends before
    // the loop does.
    for (int i = 0; i < 5 * Relay::FRAME_BURST; ++i) Bob.Say(ETarget::Others);
    EXPECT_EQ(Bob.Last<Disconnected>().Cause, EDisconnectCause::TooFast);
    const Types heard = Alice.Heard();
    // At most one burst of calls gets through, and the 1 is for PlayerLeft.
    EXPECT_LE(heard.size(), Relay::FRAME_BURST + 1);
    EXPECT_EQ(heard.back(), "PlayerLeft");
}

}  // namespace
}  // namespace server::relay
