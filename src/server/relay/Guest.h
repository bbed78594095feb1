#pragma once

#include <optional>
#include <string>

#include "rules/realtime/Messages.h"
#include "server/core/Time.h"
#include "server/http/WebSocket.h"

namespace server::relay {

using namespace rules::realtime;

class Lobby;
class Room;

inline WebSocket::Frame FrameOf(const Notice& notice) {
    return std::make_shared<const std::string>(Encode(notice));
}

// One connected player.
struct Guest {
    void Tell(const Notice& notice) const { Socket.Send(FrameOf(notice)); }

    WebSocket& Socket;
    const Identity Player;
    Lobby& Region;
    Room* Seat = nullptr;
    // Of the networked object that they have in their room.
    std::optional<std::string> ObjectKey;
    // Each frame moves this on by its share of a second. It may lie only so far ahead of the clock.
    DateTime PaidUntil;
};

}  // namespace server::relay
