#pragma once

#include <optional>
#include <string>

#include "rules/realtime/Backlog.h"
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

// A player who is connected, or whose seat is kept until they are again.
struct Guest {
    void Tell(const Notice& notice) { Send(FrameOf(notice)); }
    void Send(const WebSocket::Frame& frame) {
        Told.Add(frame);
        if (Socket) Socket->Send(frame);
    }
    bool IsAway() const { return !Socket; }

    WebSocket* Socket;
    const Identity Player;
    Lobby& Region;
    Room* Seat = nullptr;
    // Of the networked object that they have in their room.
    std::optional<std::string> ObjectKey;
    // Each frame moves this on by its share of a second. It may lie only so far ahead of the clock.
    DateTime PaidUntil;
    Backlog<WebSocket::Frame> Told;
    // How many of their requests have come.
    int Heard = 0;
    DateTime SeatKeptUntil;
};

}  // namespace server::relay
