#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/controls/Dropdown.h"
#include "engine/ui/controls/InputField.h"
#include "engine/ui/controls/Toggle.h"
#include "game/frame/network/Network.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/PagedList.h"
#include "game/stage/world/Opener.h"

namespace game {

class HeistGameplayUI;
class HeistRoomList;

// The lobby: the choice of a region, the rooms, and the way into one. It has the connection, and passes on to the crew
// room what happens inside.
class HeistOnlineUI : public OpenedScreen {
public:
    // A popup that names what is left of the cooldown.
    static void ShowCooldown(std::string_view popup, Action afterOK);

    // The whole screen steps aside for an inventory.
    void ChangeVisiblity(bool bIsVisible) { OnlineUI->SetVisible(bIsVisible); }
    void ShowCrewRoom();
    void OnClick_Close() override;

    void Describe(Fields& fields) override;

    Ref<NetworkObject> MyNetworkPlayer;

private:
    void Initialize() override;
    void ShowLevelGate();
    void Authenticate(Action onAuthenticated);
    void ShowPanel(const Ref<CanvasGroup>& panel);
    Routine AwaitLeader();

    void OnClick_Info();
    void OnClick_Info_Close();
    void OnClick_Connect();
    void OnClick_CreateRoom();
    void OnClick_Join(int row);
    void OnClick_JoinPrivateRoom();
    void OnClick_RoomList_Back();
    // During the cooldown it tells the player so, and then closes the lobby.
    bool MayEnterRoom();
    void Request(const realtime::Request& request);

    void On(const realtime::ConnectedToMaster&);
    void On(const realtime::LobbyJoined&);
    void On(const realtime::RoomListUpdate& update);
    void On(const realtime::RoomJoined& room);
    void On(const realtime::CreateFailed& failure);
    void On(const realtime::JoinFailed& failure);
    void On(const realtime::PlayerEntered& notice);
    void On(const realtime::PlayerAway& notice);
    void On(const realtime::PlayerBack& notice);
    void On(const realtime::PlayerLeft& notice);
    void On(const realtime::MasterChanged&);
    void On(const realtime::RoomLeft&);
    void On(const realtime::Disconnected& notice);
    // Objects and their calls go their own way.
    void On(const realtime::ObjectSpawned&) {}
    void On(const realtime::RemoteCall&) {}
    void On(const realtime::Resumed&) {}

    Ref<CanvasGroup> OnlineUI;
    // One of these shows at a time.
    Ref<CanvasGroup> NotEnoughLevel, Info, Region, RoomList, Gameplay;
    Ref<LocalizedText> NotEnoughLevelText;
    Ref<PagedList> InfoPages;
    std::vector<Ref<Object>> Info_Descriptions;
    Ref<Dropdown> Region_Dropdown;
    Ref<HeistRoomList> Rooms;
    Ref<Toggle> CreateRoom_PrivateRoomToggle;
    Ref<InputField> PrivateRoom_CharacterNameInput;
    Ref<HeistGameplayUI> GameplayUI;

    RoutineHandle WaitForLeader;
    int SameIDCounter = 1;
};

}  // namespace game
