/*
 * Keeps a room's guests in order of arrival, so that the front of `Members` is the master and the
 * role passes on by itself when the front leaves. Each change is made to the list first and told
 * to the others afterwards. Guests are held by pointer and not owned, so one has to leave before
 * it is destroyed.
 */
#include "server/relay/Room.h"

#include <algorithm>

namespace server::relay {

// Only notes the founder's id. They still have to enter before IsOpen or IsMaster is asked, as
// both read the front member.
Room::Room(const CreateRoom& options, const Guest& founder)
    : Name(options.Name),
      FounderID(founder.Player.ID),
      MaxPlayers(options.MaxPlayers),
      bIsVisible(options.bIsVisible) {}

Guest* Room::Find(std::string_view playerID) const {
    const auto found =
        std::ranges::find_if(Members, [&](const Guest* member) { return member->Player.ID == playerID; });
    return found == Members.end() ? nullptr : *found;
}

RoomEntry Room::Entry() const {
    return {Name, static_cast<int>(Members.size()), MaxPlayers, bIsOpen, bIsVisible};
}

void Room::Enter(Guest& newcomer) {
    Members.push_back(&newcomer);
    newcomer.Seat = this;

    // The newcomer is already in the list, so it names them too. They hear who is here before they
    // hear of those players' objects.
    RoomJoined joined{Name};
    for (const Guest* member : Members) joined.Players.push_back(member->Player);
    newcomer.Tell(joined);
    for (const Guest* member : Members) {
        if (member->ObjectKey) newcomer.Tell(ObjectSpawned{member->Player.ID, *member->ObjectKey});
    }
    TellAll(PlayerEntered{newcomer.Player}, &newcomer);
}

void Room::Leave(Guest& member) {
    // Asked before the erasure, which changes the front: when A leaves A, B, C, B becomes master
    // and B and C are told.
    const bool bWasMaster = IsMaster(member);
    std::erase(Members, &member);
    member.Seat = nullptr;
    member.ObjectKey.reset();
    // It bears its founder's name, under which nobody else may gather players.
    if (member.Player.ID == FounderID) bIsOpen = bIsVisible = false;

    TellAll(PlayerLeft{member.Player});
    if (bWasMaster && !IsEmpty()) TellAll(MasterChanged{Members.front()->Player});
}

void Room::SetFlags(const Guest& member, const SetRoomFlags& flags) {
    if (member.Player.ID != FounderID) return;
    bIsOpen = flags.bIsOpen;
    bIsVisible = flags.bIsVisible;
}

void Room::Spawn(Guest& owner, const std::string& key) {
    // One object for each stay: a second key is ignored until Leave clears the first. The key is
    // kept for those who enter later.
    if (owner.ObjectKey) return;
    owner.ObjectKey = key;
    TellAll(ObjectSpawned{owner.Player.ID, key}, &owner);
}

void Room::Forward(const Guest& sender, const SendCall& call) const {
    // Calls from a player who has spawned nothing are dropped.
    if (!sender.ObjectKey) return;
    const WebSocket::Frame frame = FrameOf(RemoteCall{sender.Player, call.Name, call.Arguments});
    for (Guest* member : Members) {
        if (IsTarget(*member, sender, call)) member->Send(frame);
    }
}

bool Room::IsTarget(const Guest& member, const Guest& sender, const SendCall& call) const {
    switch (call.Target) {
        case ETarget::Others: return &member != &sender;
        case ETarget::Master: return IsMaster(member);
        case ETarget::Player: return member.Player.ID == call.Player;
        case ETarget::All: return true;
    }
    return false;
}

void Room::TellAll(const Notice& notice, const Guest* except) const {
    const WebSocket::Frame frame = FrameOf(notice);
    for (Guest* member : Members) {
        if (member != except) member->Send(frame);
    }
}

}  // namespace server::relay
