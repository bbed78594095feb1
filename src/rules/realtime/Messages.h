#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "rules/Json.h"

// What a game and the relay say to each other. Each message is one frame: its record, with its `TYPE` under "Type".
namespace rules::realtime {

inline constexpr std::string_view PATH = "/v1/realtime";
inline constexpr std::string_view REGION_PARAMETER = "region";
// A player whose connection was lost names how many notices had come, and goes on from there.
inline constexpr std::string_view HEARD_PARAMETER = "heard";
// A browser's WebSocket can send no header of its own: it asks for this sub-protocol, and for its token as another.
inline constexpr std::string_view PROTOCOL = "brackenfold";
inline constexpr std::size_t MAX_REQUEST_BYTES = 4096;
// Either end hangs up when it has heard nothing for so long. A game with nothing to say pings.
inline constexpr std::chrono::seconds SILENCE_LIMIT{20};

// The numbers of these three are part of the wire format.
enum class ETarget { Others, Master, Player, All };
enum class ERoomError { NotAllowed = 1, DoesNotExist = 32758, Closed = 32764, Full = 32765, NameTaken = 32766 };
enum class EDisconnectCause {
    // As the relay gives them.
    Malformed,
    TooFast,
    ConnectedElsewhere,
    // As the game finds them.
    AskedFor,
    NameNotResolved,
    Unreachable,
    NotAuthenticated,
    InvalidRegion,
    ServerFull,
    TimedOut,
    ConnectionLost,
};

// A player, as the accounts know them.
struct Identity {
    std::string ID;
    std::string Name;
};
BOOST_DESCRIBE_STRUCT(Identity, (), (ID, Name))

// A line of the room list.
struct RoomEntry {
    std::string Name;
    int PlayerCount = 0;
    int MaxPlayers = 0;
    bool bIsOpen = false;
    bool bIsVisible = false;
    bool bIsRemoved = false;
};
BOOST_DESCRIBE_STRUCT(RoomEntry, (), (Name, PlayerCount, MaxPlayers, bIsOpen, bIsVisible, bIsRemoved))

// From a game.

struct JoinLobby {
    static constexpr std::string_view TYPE = "JoinLobby";
    std::string Lobby;
};
BOOST_DESCRIBE_STRUCT(JoinLobby, (), (Lobby))

struct CreateRoom {
    static constexpr std::string_view TYPE = "CreateRoom";
    std::string Name;
    int MaxPlayers = 2;
    bool bIsVisible = true;
};
BOOST_DESCRIBE_STRUCT(CreateRoom, (), (Name, MaxPlayers, bIsVisible))

struct JoinRoom {
    static constexpr std::string_view TYPE = "JoinRoom";
    std::string Name;
};
BOOST_DESCRIBE_STRUCT(JoinRoom, (), (Name))

struct LeaveRoom {
    static constexpr std::string_view TYPE = "LeaveRoom";
};
BOOST_DESCRIBE_STRUCT(LeaveRoom, (), ())

struct SetRoomFlags {
    static constexpr std::string_view TYPE = "SetRoomFlags";
    bool bIsOpen = false;
    bool bIsVisible = false;
};
BOOST_DESCRIBE_STRUCT(SetRoomFlags, (), (bIsOpen, bIsVisible))

struct Kick {
    static constexpr std::string_view TYPE = "Kick";
    std::string Player;
};
BOOST_DESCRIBE_STRUCT(Kick, (), (Player))

// A player has one networked object in a room, and makes every call on that.
struct SpawnObject {
    static constexpr std::string_view TYPE = "SpawnObject";
    std::string Key;
};
BOOST_DESCRIBE_STRUCT(SpawnObject, (), (Key))

struct SendCall {
    static constexpr std::string_view TYPE = "SendCall";
    std::string Name;
    std::vector<Json> Arguments;
    ETarget Target = ETarget::Others;
    // For that target only.
    std::string Player;
};
BOOST_DESCRIBE_STRUCT(SendCall, (), (Name, Arguments, Target, Player))

using Request = std::variant<JoinLobby, CreateRoom, JoinRoom, LeaveRoom, SetRoomFlags, Kick, SpawnObject, SendCall>;

// From the relay.

// The player is in no room and no lobby: at first, and again after each room.
struct ConnectedToMaster {
    static constexpr std::string_view TYPE = "ConnectedToMaster";
};
BOOST_DESCRIBE_STRUCT(ConnectedToMaster, (), ())

struct LobbyJoined {
    static constexpr std::string_view TYPE = "LobbyJoined";
};
BOOST_DESCRIBE_STRUCT(LobbyJoined, (), ())

struct RoomListUpdate {
    static constexpr std::string_view TYPE = "RoomListUpdate";
    std::vector<RoomEntry> Rooms;
};
BOOST_DESCRIBE_STRUCT(RoomListUpdate, (), (Rooms))

// The master is the first of the players, and the newcomer the last.
struct RoomJoined {
    static constexpr std::string_view TYPE = "RoomJoined";
    std::string Name;
    std::vector<Identity> Players;
};
BOOST_DESCRIBE_STRUCT(RoomJoined, (), (Name, Players))

struct CreateFailed {
    static constexpr std::string_view TYPE = "CreateFailed";
    ERoomError Code{};
    std::string Message;
};
BOOST_DESCRIBE_STRUCT(CreateFailed, (), (Code, Message))

struct JoinFailed {
    static constexpr std::string_view TYPE = "JoinFailed";
    ERoomError Code{};
    std::string Message;
};
BOOST_DESCRIBE_STRUCT(JoinFailed, (), (Code, Message))

struct RoomLeft {
    static constexpr std::string_view TYPE = "RoomLeft";
};
BOOST_DESCRIBE_STRUCT(RoomLeft, (), ())

struct PlayerEntered {
    static constexpr std::string_view TYPE = "PlayerEntered";
    Identity Player;
};
BOOST_DESCRIBE_STRUCT(PlayerEntered, (), (Player))

// Their connection is lost. The seat and the object stay theirs for a while.
struct PlayerAway {
    static constexpr std::string_view TYPE = "PlayerAway";
    Identity Player;
};
BOOST_DESCRIBE_STRUCT(PlayerAway, (), (Player))

struct PlayerBack {
    static constexpr std::string_view TYPE = "PlayerBack";
    Identity Player;
};
BOOST_DESCRIBE_STRUCT(PlayerBack, (), (Player))

// Their object goes with them.
struct PlayerLeft {
    static constexpr std::string_view TYPE = "PlayerLeft";
    Identity Player;
};
BOOST_DESCRIBE_STRUCT(PlayerLeft, (), (Player))

struct MasterChanged {
    static constexpr std::string_view TYPE = "MasterChanged";
    Identity Master;
};
BOOST_DESCRIBE_STRUCT(MasterChanged, (), (Master))

struct ObjectSpawned {
    static constexpr std::string_view TYPE = "ObjectSpawned";
    std::string Owner;
    std::string Key;
};
BOOST_DESCRIBE_STRUCT(ObjectSpawned, (), (Owner, Key))

// Only the sender is the relay's word. The rest is a stranger's.
struct RemoteCall {
    static constexpr std::string_view TYPE = "RemoteCall";
    Identity Sender;
    std::string Name;
    std::vector<Json> Arguments;
};
BOOST_DESCRIBE_STRUCT(RemoteCall, (), (Sender, Name, Arguments))

// In place of `ConnectedToMaster`, to one who is back: how many of their requests had come. What they have missed
// follows, and neither end counts this one.
struct Resumed {
    static constexpr std::string_view TYPE = "Resumed";
    int Heard = 0;
};
BOOST_DESCRIBE_STRUCT(Resumed, (), (Heard))

struct Disconnected {
    static constexpr std::string_view TYPE = "Disconnected";
    EDisconnectCause Cause{};
};
BOOST_DESCRIBE_STRUCT(Disconnected, (), (Cause))

using Notice = std::variant<ConnectedToMaster, LobbyJoined, RoomListUpdate, RoomJoined, CreateFailed, JoinFailed,
                            RoomLeft, PlayerEntered, PlayerAway, PlayerBack, PlayerLeft, MasterChanged, ObjectSpawned,
                            RemoteCall, Resumed, Disconnected>;

std::string Encode(const Request& request);
std::string Encode(const Notice& notice);
// Empty for anything that is not such a message.
std::optional<Request> DecodeRequest(std::string_view frame);
std::optional<Notice> DecodeNotice(std::string_view frame);

// The path and the query under which a player asks to be let in, or back in.
std::string Target(std::string_view region, std::string_view playerID, std::optional<int> heard = {});

}  // namespace rules::realtime
