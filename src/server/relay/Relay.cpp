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
    if (const auto older = GuestsByID.find(visitor.PlayerID); older != GuestsByID.end()) {
        Expel(*older->second, EDisconnectCause::ConnectedElsewhere);
    }
    const Guest newcomer{socket, {visitor.PlayerID, visitor.Name}, Regions[visitor.Region]};
    GuestsByID[visitor.PlayerID] = &Guests.emplace(&socket, newcomer).first->second;
    newcomer.Tell(ConnectedToMaster{});
}

void Relay::OnFrame(WebSocket& socket, std::string_view frame) {
    Guest* guest = Charge(socket);
    if (!guest) return;
    const auto request = frame.size() <= MAX_REQUEST_BYTES ? DecodeRequest(frame) : std::nullopt;
    if (!request) return Expel(*guest, EDisconnectCause::Malformed);
    std::visit(Usher{*guest}, *request);
}

void Relay::OnPing(WebSocket& socket) {
    Charge(socket);
}

void Relay::OnClosed(WebSocket& socket) {
    const auto found = Guests.find(&socket);
    if (found == Guests.end()) return;
    Guest& guest = found->second;
    guest.Region.Remove(guest);
    GuestsByID.erase(guest.Player.ID);
    Guests.erase(found);
}

void Relay::OnTick() {
    for (auto& [name, lobby] : Regions) lobby.PublishChanges();
}

Guest* Relay::Charge(WebSocket& socket) {
    const auto found = Guests.find(&socket);
    if (found == Guests.end()) return nullptr;
    Guest& guest = found->second;
    const DateTime now = Now();
    guest.PaidUntil = std::max(guest.PaidUntil, now) + FRAME_INTERVAL;
    if (guest.PaidUntil <= now + FRAME_BURST * FRAME_INTERVAL) return &guest;
    Expel(guest, EDisconnectCause::TooFast);
    return nullptr;
}

void Relay::Expel(Guest& guest, EDisconnectCause cause) {
    WebSocket& socket = guest.Socket;
    guest.Tell(Disconnected{cause});
    socket.Close();
    OnClosed(socket);
}

}  // namespace server::relay
