#pragma once

#include "game/frame/ui/PagedList.h"
#include "rules/realtime/Messages.h"

namespace game {

// The rooms that can be joined, a page at a time, as the relay reports them.
class HeistRoomList : public Component {
public:
    // Empties the list, and shows that it is on its way.
    void Await();
    void Update(const std::vector<realtime::RoomEntry>& changes);
    // The name that a row shows.
    std::optional<std::string> RoomAt(int row) const;

    void Describe(Fields& fields) override;

private:
    void Refresh(bool bIsLoadingRoomList);
    void DrawRow(int row, int item);

    Ref<PagedList> Pages;
    Ref<Object> RoomList_Loading, RoomList_NoRoom, RoomList_Page;
    std::vector<Ref<TextComponent>> RoomList_HostTexts, RoomList_PlayersTexts;

    std::vector<realtime::RoomEntry> Rooms;
};

}  // namespace game
