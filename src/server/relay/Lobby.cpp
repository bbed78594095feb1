/*
 * Seats guests in the rooms of a region and keeps the watchers of its list up to date. A change
 * only notes the room's name; PublishChanges later looks up how that room stands by then, so
 * several changes between two calls become one entry, and a room that is gone or hidden becomes a
 * removal. A guest either watches or has a seat: Watch turns away the seated, and Seat takes the
 * guest off the watchers.
 */
#include "server/relay/Lobby.h"

#include <algorithm>

namespace server::relay {
namespace {

constexpr std::size_t MAX_COUNTER_DIGITS = 4;

// The player's name alone, or with a counter: "Alice (2)".
bool IsNamedAfter(std::string_view room, std::string_view player) {
    if (!room.starts_with(player)) return false;
    const std::string_view rest = room.substr(player.size());
    if (rest.empty()) return true;
    if (!rest.starts_with(" (") || !rest.ends_with(')')) return false;
    // The two tests above cannot overlap, so `rest` has at least three characters and the length
    // cannot wrap. For " (2)" it is 4 - 3 = 1, which leaves "2"; for " ()" it is 0, which is
    // refused below.
    const std::string_view counter = rest.substr(2, rest.size() - 3);
    return !counter.empty() && counter.size() <= MAX_COUNTER_DIGITS &&
           std::ranges::all_of(counter, [](char digit) { return digit >= '0' && digit <= '9'; });
}

}  // namespace

void Lobby::Watch(Guest& guest) {
    // One who watches already gets no second list. Changes that are noted but not yet published
    // will reach a new watcher once more, after the list that shows them.
    if (guest.Seat || !Watchers.insert(&guest).second) return;
    guest.Tell(LobbyJoined{});
    guest.Tell(FirstList(guest));
}

void Lobby::Create(Guest& founder, const CreateRoom& options) {
    const auto refuse = [&](ERoomError code, const char* message) { founder.Tell(CreateFailed{code, message}); };
    if (founder.Seat) return refuse(ERoomError::NotAllowed, "You are in a room already.");
    if (!IsNamedAfter(options.Name, founder.Player.Name))
        return refuse(ERoomError::NotAllowed, "This is not your name.");
    if (options.MaxPlayers < 1 || options.MaxPlayers > MAX_ROOM_SIZE) {
        return refuse(ERoomError::NotAllowed, "No room is of this size.");
    }
    // If the name is taken, try_emplace leaves the room that has it untouched. A std::map never
    // moves its elements, so guests can hold pointers to their rooms while others come and go.
    const auto [room, bIsNew] = Rooms.try_emplace(options.Name, options, founder);
    if (!bIsNew) return refuse(ERoomError::NameTaken, "A room has this name.");
    Seat(founder, room->second);
}

void Lobby::Join(Guest& guest, const std::string& name) {
    const auto refuse = [&](ERoomError code, const char* message) { guest.Tell(JoinFailed{code, message}); };
    if (guest.Seat) return refuse(ERoomError::NotAllowed, "You are in a room already.");
    const auto found = Rooms.find(name);
    if (found == Rooms.end()) return refuse(ERoomError::DoesNotExist, "There is no such room.");
    Room& room = found->second;
    if (!room.IsOpen() || room.IsBarred(guest)) return refuse(ERoomError::Closed, "The room is closed.");
    if (room.IsFull()) return refuse(ERoomError::Full, "The room is full.");
    Seat(guest, room);
}

void Lobby::Seat(Guest& guest, Room& room) {
    Watchers.erase(&guest);
    room.Enter(guest);
    NoteIfListed(room);
}

void Lobby::SetFlags(Guest& member, const SetRoomFlags& flags) {
    // Noted on both sides of the change: the first call catches a room that is about to be hidden,
    // whose watchers need a removal, and the second one that is only now listed. If both apply,
    // the name is still queued once.
    NoteIfListed(*member.Seat);
    member.Seat->SetFlags(member, flags);
    NoteIfListed(*member.Seat);
}

void Lobby::Remove(Guest& guest) {
    Watchers.erase(&guest);
    Room* room = guest.Seat;
    if (!room) return;
    // This has to come before Leave, after which the room may be erased and could not be noted.
    NoteIfListed(*room);
    room->Leave(guest);
    // The lookup is over before the erasure begins, which matters because the name it uses is
    // destroyed with the room.
    if (room->IsEmpty()) Rooms.erase(Rooms.find(room->Name));
}

// Nobody is to wait in a room whose leader does not answer.
void Lobby::Reconnect(Guest& guest, WebSocket* socket) {
    const Room* room = guest.Seat;
    if (room) NoteIfListed(*room);
    guest.Socket = socket;
    if (!room) return;
    NoteIfListed(*room);
    socket ? room->TellAll(PlayerBack{guest.Player}) : room->TellAll(PlayerAway{guest.Player}, &guest);
}

void Lobby::NoteIfListed(const Room& room) {
    if (room.IsListed() && Changed.insert(room.Name).second) Changes.push_back(room.Name);
}

void Lobby::PublishChanges() {
    RoomListUpdate update;
    // Hardly any room has kicked somebody, so nearly all watchers share one frame.
    std::vector<const Room*> choosy;
    // What does not fit stays queued for the next call: 250 changes go out as 100, 100 and 50.
    for (; !Changes.empty() && update.Rooms.size() < ROOMS_PER_UPDATE; Changes.pop_front()) {
        const std::string& name = Changes.front();
        const auto room = Rooms.find(name);
        const bool bIsListed = room != Rooms.end() && room->second.IsListed();
        update.Rooms.push_back(bIsListed ? room->second.Entry() : RoomEntry{.Name = name, .bIsRemoved = true});
        if (room != Rooms.end() && room->second.BarsAnyone()) choosy.push_back(&room->second);
        // From here on a new change queues the name again. `name` refers to the front of the
        // queue, which is popped only after the loop's body.
        Changed.erase(name);
    }
    // Without watchers the changes are dropped, and nothing is lost, since whoever comes later
    // begins with a full look at the rooms.
    if (update.Rooms.empty() || Watchers.empty()) return;
    const WebSocket::Frame frame = FrameOf(update);
    for (Guest* watcher : Watchers) {
        const auto isBarred = [&](const Room* room) { return room->IsBarred(*watcher); };
        std::ranges::any_of(choosy, isBarred) ? watcher->Tell(Unbarred(update, *watcher)) : watcher->Send(frame);
    }
}

RoomListUpdate Lobby::Unbarred(RoomListUpdate update, const Guest& watcher) const {
    std::erase_if(update.Rooms, [&](const RoomEntry& entry) {
        const auto room = Rooms.find(entry.Name);
        return room != Rooms.end() && room->second.IsBarred(watcher);
    });
    return update;
}

// Those with a free seat come first, since they are what the watcher is looking for.
RoomListUpdate Lobby::FirstList(const Guest& watcher) const {
    RoomListUpdate list;
    // With 70 listed rooms that have a free seat and 60 full ones, the list holds the 70 and then
    // the first 30 of the full ones by name.
    for (const bool bIsFull : {false, true}) {
        for (const auto& [name, room] : Rooms) {
            if (list.Rooms.size() == ROOMS_PER_UPDATE) return list;
            if (room.IsListed() && !room.IsBarred(watcher) && room.IsFull() == bIsFull)
                list.Rooms.push_back(room.Entry());
        }
    }
    return list;
}

}  // namespace server::relay
