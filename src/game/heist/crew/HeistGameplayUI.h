#pragma once

#include "engine/ui/controls/Button.h"
#include "game/frame/ui/Highlighter.h"
#include "game/frame/ui/Menu.h"
#include "game/heist/crew/HeistStage.h"
#include "rules/realtime/Messages.h"

namespace game {

class HeistAreaMap;
class HeistChat;
class HeistCrewPanel;
class HeistInventory;
class HeistOnlineUI;
class HeistPlan;
class HeistStart;

// The crew room: who is in it, what each is doing, and the ways out. The master of the room is the leader. Planning,
// equipping, chatting and starting are each the job of one of its parts, which all work on its `Crew`.
class HeistGameplayUI : public Component {
public:
    // For a part.
    static HeistGameplayUI& Around(const Component& part) { return *part.Owner().FindInParents<HeistGameplayUI>(); }
    // Shows or hides a sliding panel at once.
    static void Cut(Menu& panel, bool bIsShown);

    void OnJoinedRoom(const std::string& roomName);
    void OnPlayerEnteredRoom(const realtime::Identity& player);
    // While a player's connection is lost.
    void SetAway(const realtime::Identity& player, bool bIsAway) const;
    void OnPlayerLeftRoom(const realtime::Identity& player);
    void OnMasterClientSwitched();
    void OnLeftRoom();

    void OnInitialDataReceived(const InitialData& data, const realtime::Identity& sender);
    void OnSyncDataReceived(const SyncData& data, const realtime::Identity& sender);
    void UpdateStatus(EHeistStatus status);

    // To the other player.
    void Send(std::string_view call, std::vector<Json> arguments,
              realtime::ETarget target = realtime::ETarget::Others) const;
    // On the own plate, here and in the other's game. Without a status it is whether the player is ready.
    void SetStatus(std::optional<EHeistStatus> status = {});
    PlayerHUD& OwnPlate() const;
    PlayerHUD& OtherPlate() const;
    HeistStage& Stage() const;

    // The heist has been settled: nothing is left to do here but leave.
    void Finish();
    // Tells the driver that there will be no heist, and takes them back to the list.
    void ShowLeaderLeft();
    void LeaveRoom();
    void CloseNetwork();
    // Undoes all that being in a room has set up. It does nothing outside one.
    void Dismantle();

    void Describe(Fields& fields) override;

    HeistCrew Crew;
    bool bIsHeistFinished = false;
    // It changes with every room entered or left, so that a late reply can tell whether its room is still there.
    int Visit = 0;

    Ref<HeistOnlineUI> BaseUI;
    Ref<Menu> Main;
    Ref<HeistPlan> Plan;
    Ref<HeistAreaMap> Area;
    Ref<HeistInventory> Inventory;
    Ref<HeistStart> Start;
    Ref<HeistChat> Chat;

private:
    void Initialize();
    void BecomeLeader();
    SyncData MakeSyncData() const;
    // Whether there is somebody to drive, or to kick.
    void UpdateSeat();
    void CloseOverlays();
    void CloseRoom() const;

    void OnClick_Main_Plan();
    void OnClick_Main_Crew();
    void OnClick_Main_KickPlayers();
    void OnClick_Main_Leave();

    Ref<HeistCrewPanel> CrewPanel;
    Ref<Object> Main_Leader;
    Ref<Highlighter> Main_LeaveButton;
    std::vector<Ref<Object>> Main_Buttons;
    Ref<Button> Main_KickButton;

    bool bIsInRoom = false;
    // Otherwise, to have left the room is to have been kicked.
    bool bIsLeaving = false;
};

}  // namespace game
