#include "backend/RealtimeClient.h"

#include <utility>

namespace backend {

namespace realtime = rules::realtime;

void RealtimeClient::Connect(std::unique_ptr<Socket> socket) {
    Forget();
    bHasHungUp = false;
    Line = std::move(socket);
}

void RealtimeClient::Disconnect() {
    bHasHungUp |= Line != nullptr;
    Forget();
}

void RealtimeClient::Send(const realtime::Request& request) {
    if (bIsConnected) Line->Send(Encode(request));
}

std::optional<realtime::Notice> RealtimeClient::Poll() {
    auto notice = Next();
    if (notice) Track(*notice);
    return notice;
}

std::optional<realtime::Notice> RealtimeClient::Next() {
    if (std::exchange(bHasHungUp, false)) return realtime::Disconnected{EDisconnectCause::AskedFor};
    const auto arrival = Line ? Line->Receive() : std::nullopt;
    if (!arrival) return std::nullopt;
    if (const auto* cause = std::get_if<EDisconnectCause>(&*arrival)) return realtime::Disconnected{*cause};
    return realtime::DecodeNotice(std::get<std::string>(*arrival))
        .value_or(realtime::Disconnected{EDisconnectCause::Malformed});
}

void RealtimeClient::Track(const Notice& notice) {
    if (std::holds_alternative<realtime::ConnectedToMaster>(notice)) {
        bIsConnected = true;
    } else if (const auto* joined = std::get_if<realtime::RoomJoined>(&notice)) {
        Members = joined->Players;
        if (IsInRoom()) OwnID = Members.back().ID;
    } else if (const auto* entered = std::get_if<realtime::PlayerEntered>(&notice)) {
        Members.push_back(entered->Player);
    } else if (const auto* left = std::get_if<realtime::PlayerLeft>(&notice)) {
        std::erase_if(Members, [left](const Identity& member) { return member.ID == left->Player.ID; });
    } else if (std::holds_alternative<realtime::RoomLeft>(notice)) {
        Members.clear();
    } else if (std::holds_alternative<realtime::Disconnected>(notice)) {
        Forget();
    }
}

void RealtimeClient::Forget() {
    Line.reset();
    Members.clear();
    bIsConnected = false;
}

}  // namespace backend
