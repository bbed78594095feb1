#pragma once

#include <deque>
#include <map>
#include <set>

#include "server/relay/Room.h"

namespace server::relay {

// The rooms of one region, and the players who watch their list. All that can change the list goes through here.
class Lobby {
public:
    static constexpr int MAX_ROOM_SIZE = 2;
    // The most rooms in one update, the first included. It bounds what a busy region can send to a watcher.
    static constexpr std::size_t ROOMS_PER_UPDATE = 100;

    void Watch(Guest& guest);
    void Create(Guest& founder, const CreateRoom& options);
    void Join(Guest& guest, const std::string& name);
    void SetFlags(Guest& member, const SetRoomFlags& flags);
    // Out of their room, or away from the list.
    void Remove(Guest& guest);
    // Their connection is lost, or there is a new one.
    void Reconnect(Guest& guest, WebSocket* socket);

    // Tells the watchers what has changed since the last time.
    void PublishChanges();

private:
    void Seat(Guest& guest, Room& room);
    // For before and after a change. The name of a hidden room is its secret, and is never published.
    void NoteIfListed(const Room& room);
    // Nobody is offered a room that they were kicked from.
    RoomListUpdate FirstList(const Guest& watcher) const;
    RoomListUpdate Unbarred(RoomListUpdate update, const Guest& watcher) const;

    std::map<std::string, Room, std::less<>> Rooms;
    std::set<Guest*> Watchers;
    // The names of the rooms that have changed: oldest first, and each once.
    std::deque<std::string> Changes;
    std::set<std::string> Changed;
};

}  // namespace server::relay
