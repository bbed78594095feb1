/*
 * Keeps one relay connection going across several sockets and follows who is in the room. Poll
 * takes one event at a time: Next makes a notice of it, and Track then updates the state to match
 * what the caller is about to see. Said keeps the requests sent and Heard counts the notices
 * received, so that a new socket can take up where the lost one stopped.
 */
#include "backend/RealtimeClient.h"

#include <algorithm>
#include <utility>

namespace backend {
namespace {

namespace realtime = rules::realtime;

// Whether another attempt may do better.
bool MayPass(EDisconnectCause cause) {
    using enum EDisconnectCause;
    // Any other cause, such as NotAuthenticated, ends the connection for good.
    return cause == ConnectionLost || cause == TimedOut || cause == Unreachable || cause == NameNotResolved;
}

}  // namespace

void RealtimeClient::Connect(std::unique_ptr<Socket> socket, Opener reopen) {
    Forget();
    // Drops an ending that was not polled yet, or it would seem to be the new connection's.
    Ending.reset();
    Line = std::move(socket);
    Reopen = std::move(reopen);
}

void RealtimeClient::Disconnect(EDisconnectCause cause) {
    // Must come before Forget, which clears both conditions. While cut off there may be no Line,
    // hence the second test.
    if (Line || bIsConnected) Ending = cause;
    Forget();
}

void RealtimeClient::Reconnect() {
    // An attempt already under way has a Line and is not replaced.
    if (IsCutOff() && !Line) Line = Reopen(Heard);
}

void RealtimeClient::Send(const realtime::Request& request) {
    if (!bIsConnected) return;
    // Kept even while cut off, for Resume to repeat.
    Said.Add(Encode(request));
    if (bIsOnline) Line->Send(Encode(request));
}

std::optional<realtime::Notice> RealtimeClient::Poll() {
    auto notice = Next();
    if (notice) Track(*notice);
    return notice;
}

std::optional<realtime::Notice> RealtimeClient::Next() {
    if (const auto cause = std::exchange(Ending, std::nullopt)) return realtime::Disconnected{*cause};
    const auto arrival = Line ? Line->Receive() : std::nullopt;
    if (!arrival) return std::nullopt;
    if (const auto* cause = std::get_if<EDisconnectCause>(&*arrival)) return OnSocketEnded(*cause);

    const auto notice = realtime::DecodeNotice(std::get<std::string>(*arrival))
                            .value_or(realtime::Disconnected{EDisconnectCause::Malformed});
    if (std::holds_alternative<realtime::Resumed>(notice)) return notice;
    if (IsCutOff() && std::holds_alternative<realtime::ConnectedToMaster>(notice)) {
        // They are let in as if they were new, so the seat is gone.
        if (IsInRoom()) return realtime::Disconnected{EDisconnectCause::ConnectionLost};
        Said = {};
        Heard = 0;
    }
    ++Heard;
    return notice;
}

std::optional<realtime::Notice> RealtimeClient::OnSocketEnded(EDisconnectCause cause) {
    if (!bIsConnected || !Reopen || !MayPass(cause)) return realtime::Disconnected{cause};
    Line.reset();
    // Only the first loss finds bIsOnline still set, so further failed attempts are not announced
    // again.
    if (!std::exchange(bIsOnline, false) || !IsInRoom()) return std::nullopt;
    return realtime::PlayerAway{*std::ranges::find(Members, OwnID, &Identity::ID)};
}

void RealtimeClient::Track(const Notice& notice) {
    if (std::holds_alternative<realtime::ConnectedToMaster>(notice)) {
        bIsConnected = bIsOnline = true;
    } else if (const auto* resumed = std::get_if<realtime::Resumed>(&notice)) {
        Resume(resumed->Heard);
    } else if (const auto* joined = std::get_if<realtime::RoomJoined>(&notice)) {
        Members = joined->Players;
        // The newcomer is last in the list: if it holds A, B and C, we are C.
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

void RealtimeClient::Resume(int heardByRelay) {
    if (!Said.Covers(heardByRelay)) return Disconnect(EDisconnectCause::ConnectionLost);
    bIsOnline = true;
    // Goes to the Line directly, since Send would add the frames to Said a second time.
    Said.Repeat(heardByRelay, [this](const std::string& frame) { Line->Send(frame); });
}

void RealtimeClient::Forget() {
    // Or the relay would keep the seat.
    if (bIsOnline && IsInRoom()) Send(realtime::LeaveRoom{});
    Line.reset();
    Reopen = {};
    Said = {};
    Heard = 0;
    Members.clear();
    bIsConnected = bIsOnline = false;
}

}  // namespace backend
