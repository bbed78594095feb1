/*
 * Turns what happens on the WebSockets into calls on lobbies and rooms. Guests owns the players by
 * ID, and GuestsBySocket points into it for those who are connected. A frame is charged for,
 * decoded, counted and then carried out by Usher. One who loses the connection while seated stays
 * in Guests without a socket, until they come back or OnTick finds their time over. Nothing is
 * locked, so the calls must all come on one thread.
 */
#include "server/relay/Relay.h"

#include "strings/Realtime.h"

namespace server::relay {
namespace {

void ShowOut(Guest& member) {
    member.Region.Remove(member);
    member.Tell(RoomLeft{});
    member.Tell(ConnectedToMaster{});
}

// Carries out one player's request. One that needs a room is passed over outside it: it may have crossed a kick.
struct Usher {
    void operator()(const JoinLobby& request) const {
        if (request.Lobby == RealtimeKeys::HeistLobby) Asker.Region.Watch(Asker);
    }
    void operator()(const CreateRoom& request) const { Asker.Region.Create(Asker, request); }
    void operator()(const JoinRoom& request) const { Asker.Region.Join(Asker, request.Name); }
    void operator()(const LeaveRoom&) const {
        if (Asker.Seat) ShowOut(Asker);
    }
    void operator()(const SetRoomFlags& request) const {
        if (Asker.Seat) Asker.Region.SetFlags(Asker, request);
    }
    void operator()(const Kick& request) const {
        if (!Asker.Seat || !Asker.Seat->IsMaster(Asker)) return;
        Guest* member = Asker.Seat->Find(request.Player);
        if (!member) return;
        // The room is used for the last time here, since ShowOut erases it if nobody is left in
        // it.
        Asker.Seat->Bar(*member);
        ShowOut(*member);
    }
    void operator()(const SpawnObject& request) const {
        if (Asker.Seat) Asker.Seat->Spawn(Asker, request.Key);
    }
    void operator()(const SendCall& request) const {
        if (Asker.Seat) Asker.Seat->Forward(Asker, request);
    }

    Guest& Asker;
};

}  // namespace

// The newer connection wins, since the older may be one that died without a word.
void Relay::OnOpened(WebSocket& socket, const Visitor& visitor) {
    if (const auto older = Guests.find(visitor.PlayerID); older != Guests.end()) {
        Guest& guest = older->second;
        if (visitor.Heard && guest.Told.Covers(*visitor.Heard)) return WelcomeBack(guest, socket, *visitor.Heard);
        Expel(guest, EDisconnectCause::ConnectedElsewhere);
    }
    const Guest newcomer{&socket, {visitor.PlayerID, visitor.Name}, Regions[visitor.Region]};
    Guest& guest = Guests.emplace(visitor.PlayerID, newcomer).first->second;
    GuestsBySocket[&socket] = &guest;
    guest.Tell(ConnectedToMaster{});
}

void Relay::WelcomeBack(Guest& guest, WebSocket& socket, int heard) {
    // The older socket is forgotten before the new one is entered, so that its OnClosed, which
    // comes later, finds no guest and does not mark this one as away.
    HangUp(guest);
    GuestsBySocket[&socket] = &guest;
    // This and the repeats go straight to the socket, because Tell would add them to the backlog
    // and upset the count of notices. Reconnect comes last, so that news follows what was missed.
    socket.Send(FrameOf(Resumed{guest.Heard}));
    guest.Told.Repeat(heard, [&](const WebSocket::Frame& frame) { socket.Send(frame); });
    guest.Region.Reconnect(guest, &socket);
}

void Relay::OnFrame(WebSocket& socket, std::string_view frame) {
    Guest* guest = Charge(socket);
    if (!guest) return;
    const auto request = frame.size() <= MAX_REQUEST_BYTES ? DecodeRequest(frame) : std::nullopt;
    if (!request) return Expel(*guest, EDisconnectCause::Malformed);
    ++guest->Heard;
    std::visit(Usher{*guest}, *request);
}

void Relay::OnPing(WebSocket& socket) {
    Charge(socket);
}

void Relay::OnClosed(WebSocket& socket) {
    const auto found = GuestsBySocket.find(&socket);
    if (found == GuestsBySocket.end()) return;
    Guest& guest = *found->second;
    if (!guest.Seat) return Remove(guest);
    GuestsBySocket.erase(found);
    guest.SeatKeptUntil = Now() + SEAT_KEPT_FOR;
    guest.Region.Reconnect(guest, nullptr);
}

void Relay::OnTick() {
    for (auto next = Guests.begin(); next != Guests.end();) {
        // Moves on first, since Remove erases the entry.
        Guest& guest = (next++)->second;
        if (guest.IsAway() && guest.SeatKeptUntil <= Now()) Remove(guest);
    }
    for (auto& [name, lobby] : Regions) lobby.PublishChanges();
}

Guest* Relay::Charge(WebSocket& socket) {
    const auto found = GuestsBySocket.find(&socket);
    if (found == GuestsBySocket.end()) return nullptr;
    Guest& guest = *found->second;
    const DateTime now = Now();
    // Starting from `now` at the earliest keeps idle time from being saved up. After a pause,
    // FRAME_BURST frames at one instant pass, the last landing exactly on the limit, and one more
    // expels the guest.
    guest.PaidUntil = std::max(guest.PaidUntil, now) + FRAME_INTERVAL;
    if (guest.PaidUntil <= now + FRAME_BURST * FRAME_INTERVAL) return &guest;
    Expel(guest, EDisconnectCause::TooFast);
    return nullptr;
}

void Relay::Expel(Guest& guest, EDisconnectCause cause) {
    // Told before hanging up, while there is still a socket, whose Close lets queued frames leave
    // first.
    guest.Tell(Disconnected{cause});
    HangUp(guest);
    Remove(guest);
}

void Relay::HangUp(Guest& guest) {
    if (guest.IsAway()) return;
    GuestsBySocket.erase(guest.Socket);
    std::exchange(guest.Socket, nullptr)->Close();
}

void Relay::Remove(Guest& guest) {
    // The lobby and the room point to this guest, so they must let go before the entry is erased.
    // For one who is away the socket is null, which is no key in GuestsBySocket. The reference is
    // dead once this returns.
    guest.Region.Remove(guest);
    GuestsBySocket.erase(guest.Socket);
    Guests.erase(Guests.find(guest.Player.ID));
}

}  // namespace server::relay
