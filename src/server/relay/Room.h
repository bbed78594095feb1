#pragma once

#include <set>
#include <vector>

#include "server/relay/Guest.h"

namespace server::relay {

// The players who hear each other's calls. The one who has been there longest is the master.
class Room {
public:
    Room(const CreateRoom& options, const Guest& founder);

    const std::string Name;

    bool IsEmpty() const { return Members.empty(); }
    bool IsFull() const { return std::ssize(Members) >= MaxPlayers; }
    bool IsOpen() const { return bIsOpen && !Members.front()->IsAway(); }
    bool IsListed() const { return IsOpen() && bIsVisible; }
    bool IsMaster(const Guest& guest) const { return Members.front() == &guest; }
    Guest* Find(std::string_view playerID) const;
    RoomEntry Entry() const;

    void Enter(Guest& newcomer);
    void Leave(Guest& member);
    // They may not come back, or a stranger could take the seat again before the one for whom it was freed.
    void Bar(const Guest& member) { Barred.insert(member.Player.ID); }
    bool BarsAnyone() const { return !Barred.empty(); }
    bool IsBarred(const Guest& guest) const { return Barred.contains(guest.Player.ID); }
    void SetFlags(const Guest& member, const SetRoomFlags& flags);
    void Spawn(Guest& owner, const std::string& key);
    void Forward(const Guest& sender, const SendCall& call) const;
    void TellAll(const Notice& notice, const Guest* except = nullptr) const;

private:
    bool IsTarget(const Guest& member, const Guest& sender, const SendCall& call) const;

    const std::string FounderID;
    const int MaxPlayers;
    std::vector<Guest*> Members;
    std::set<std::string> Barred;
    bool bIsOpen = true;
    bool bIsVisible;
};

}  // namespace server::relay
