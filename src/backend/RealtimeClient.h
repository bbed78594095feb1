#pragma once

#include <memory>
#include <optional>
#include <vector>

#include "backend/Socket.h"

namespace backend {

// The game's end of the relay. It keeps track of the connection and the room, as of the last notice taken from it.
class RealtimeClient {
public:
    using Identity = rules::realtime::Identity;
    using Notice = rules::realtime::Notice;

    // In place of any earlier connection, of which nothing more is heard.
    void Connect(std::unique_ptr<Socket> socket);
    // The next notice says so.
    void Disconnect();
    // Does nothing unless it is connected.
    void Send(const rules::realtime::Request& request);
    // The next thing that has happened, if anything has. Each connection ends in exactly one `Disconnected`.
    std::optional<Notice> Poll();

    bool IsConnected() const { return bIsConnected; }
    bool IsInRoom() const { return !Members.empty(); }
    bool IsMasterClient() const { return IsInRoom() && Members.front().ID == OwnID; }
    // The master first.
    const std::vector<Identity>& Players() const { return Members; }
    // Known once a room has been entered.
    const std::string& LocalID() const { return OwnID; }

private:
    std::optional<Notice> Next();
    void Track(const Notice& notice);
    void Forget();

    std::unique_ptr<Socket> Line;
    std::vector<Identity> Members;
    std::string OwnID;
    bool bIsConnected = false;
    bool bHasHungUp = false;
};

}  // namespace backend
