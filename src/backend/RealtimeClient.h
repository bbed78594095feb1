#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "backend/Socket.h"
#include "rules/realtime/Backlog.h"

namespace backend {

// The game's end of the relay. It keeps track of the connection and the room, as of the last notice taken from it.
class RealtimeClient {
public:
    using Identity = rules::realtime::Identity;
    using Notice = rules::realtime::Notice;
    // Opens a socket that takes up a lost one, after so many notices had come over that.
    using Opener = std::function<std::unique_ptr<Socket>(int heard)>;

    RealtimeClient() = default;
    RealtimeClient(RealtimeClient&&) = default;
    ~RealtimeClient() { Disconnect(); }

    // In place of any earlier connection, of which nothing more is heard. Without `reopen` it ends when the socket
    // does.
    void Connect(std::unique_ptr<Socket> socket, Opener reopen = {});
    // The next notice says so.
    void Disconnect(EDisconnectCause cause = EDisconnectCause::AskedFor);
    // While it is cut off. What is sent meanwhile leaves once the relay has answered.
    void Reconnect();
    // Does nothing unless it is connected.
    void Send(const rules::realtime::Request& request);
    // The next thing that has happened, if anything has. Each connection ends in exactly one `Disconnected`.
    std::optional<Notice> Poll();

    bool IsConnected() const { return bIsConnected; }
    // The socket was lost, and the relay has not answered over another yet.
    bool IsCutOff() const { return bIsConnected && !bIsOnline; }
    bool IsInRoom() const { return !Members.empty(); }
    bool IsMasterClient() const { return IsInRoom() && Members.front().ID == OwnID; }
    // The master first.
    const std::vector<Identity>& Players() const { return Members; }
    // Known once a room has been entered.
    const std::string& LocalID() const { return OwnID; }

private:
    std::optional<Notice> Next();
    std::optional<Notice> OnSocketEnded(EDisconnectCause cause);
    void Track(const Notice& notice);
    void Resume(int heardByRelay);
    void Forget();

    std::unique_ptr<Socket> Line;
    Opener Reopen;
    rules::realtime::Backlog<std::string> Said;
    int Heard = 0;
    std::vector<Identity> Members;
    std::string OwnID;
    bool bIsConnected = false;
    bool bIsOnline = false;
    std::optional<EDisconnectCause> Ending;
};

}  // namespace backend
