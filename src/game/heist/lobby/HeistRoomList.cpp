#include "game/heist/lobby/HeistRoomList.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/ColorLibrary.h"
#include "game/frame/text/Localization.h"
#include "strings/Formats.h"
#include "strings/Localization.h"

namespace game {

void HeistRoomList::Await() {
    Rooms.clear();
    Refresh(true);
}

void HeistRoomList::Update(const std::vector<realtime::RoomEntry>& changes) {
    for (const realtime::RoomEntry& room : changes) {
        const auto listed = std::ranges::find(Rooms, room.Name, &realtime::RoomEntry::Name);
        if (room.bIsRemoved || !room.bIsVisible || !room.bIsOpen) {
            if (listed != Rooms.end()) Rooms.erase(listed);
        } else if (listed != Rooms.end()) {
            *listed = room;
        } else {
            Rooms.push_back(room);
        }
    }
    Refresh(false);
}

std::optional<std::string> HeistRoomList::RoomAt(int row) const {
    const auto item = Pages->ItemAt(row);
    return item ? std::optional(Rooms[*item].Name) : std::nullopt;
}

void HeistRoomList::Refresh(bool bIsLoadingRoomList) {
    const int page = Pages->CurrentPage();
    Pages->Show(static_cast<int>(Rooms.size()), Bound(this, &HeistRoomList::DrawRow));
    Pages->ShowPage(page);
    RoomList_Loading->SetActive(bIsLoadingRoomList);
    RoomList_NoRoom->SetActive(!bIsLoadingRoomList && Rooms.empty());
    RoomList_Page->SetActive(Pages->PageCount() > 1);
}

void HeistRoomList::DrawRow(int row, int item) {
    const realtime::RoomEntry& room = Rooms[item];
    const std::string ratio = Format(Formats::Ratio, room.PlayerCount, room.MaxPlayers);
    const bool bIsOfMyGang = Account().MyGang && Account().MyGang->IsMemberName(room.Name);

    RoomList_HostTexts[row]->SetLiteral(room.Name);
    RoomList_PlayersTexts[row]->SetText(
        room.PlayerCount < room.MaxPlayers ? ratio : Localization::Text(TextKeys::RatioFull, ratio));
    for (const auto& text : {RoomList_HostTexts[row], RoomList_PlayersTexts[row]}) {
        text->SetColor(bIsOfMyGang ? ColorLibrary::GreenTextColor : Color());
    }
}

void HeistRoomList::Describe(Fields& fields) {
    FIELDS(Pages, RoomList_Loading, RoomList_NoRoom, RoomList_Page, RoomList_HostTexts, RoomList_PlayersTexts);
}
REGISTER_COMPONENT(HeistRoomList);

}  // namespace game
