#pragma once

#include <initializer_list>

#include "backend/RealtimeClient.h"
#include "playtest/driver/monkey/Neighbour.h"

namespace playtest {

// The other half of a heist's crew, in the first region. As a driver it is ready at once, and as a leader it starts as
// soon as its driver is. It is gone when this is.
class Accomplice {
public:
    Accomplice(Session& session, const Neighbour& who);

    void OpenRoom();
    void JoinRoomOf(const std::string& leaderName);
    // Answers whatever has happened since the last time.
    void React();

    void Chat(std::string_view line);
    void KickDriver();
    bool IsInRoom() const { return Relay.IsInRoom(); }

private:
    void On(const rules::realtime::RoomJoined& room);
    void On(const rules::realtime::PlayerEntered& driver);
    void On(const rules::realtime::RemoteCall& call);
    void On(const auto&) {}

    void SignOn(const std::string& leaderID);
    void StartHeist(const std::string& driverID);
    void Say(std::string_view call, std::initializer_list<rules::Json> arguments);

    Neighbour Self;
    backend::RealtimeClient Relay;
};

}  // namespace playtest
