/*
 * Leads the player through the online heist screen: level gate, region, room list and crew room.
 * Taps send requests to the relay, and the answers come back as notices through the Listener set
 * in Initialize, where std::visit picks the matching On overload. Those overloads switch panels
 * and hand crew events to GameplayUI. The order is to authenticate, connect, join the lobby and
 * then enter a room. One who joins another's room also starts WaitForLeader, which throws them out
 * again unless it is stopped in time.
 */
#include "game/heist/lobby/HeistOnlineUI.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Telemetry.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/calls/ServerLink.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/text/TimeText.h"
#include "game/heist/HeistOnline.h"
#include "game/heist/crew/HeistGameplayUI.h"
#include "game/heist/lobby/HeistRoomList.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Realtime.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using realtime::EDisconnectCause;
using realtime::ERoomError;

// In step with RealtimeKeys::Regions, which OnClick_Connect reads with the dropdown's index:
// choosing north_america gives index 1 and so Regions[1]. A change of order must be made in both.
constexpr std::array REGIONS{"europe", "north_america", "asia"};
constexpr int CREW_SIZE = 2;
// A leader's game answers a newcomer at once. One that has not after so many seconds never will.
constexpr float LEADER_TIMEOUT = 10;

void Report(ERoomError code, std::string_view message) {
    Telemetry::SendRealtimeReport(std::to_string(static_cast<int>(code)), message);
}

}  // namespace

void HeistOnlineUI::ShowCooldown(std::string_view popup, Action afterOK) {
    // Rounded up, so that 0.4 seconds left reads as 1 and not as 0.
    const auto left = std::chrono::ceil<std::chrono::seconds>(Utility::TimeUntil(Account().NextTimes.Heist));
    ShowOutcome(popup, std::move(afterOK), {GetTimeTextInHMS(left.count())});
}

void HeistOnlineUI::Initialize() {
    UIManager::CloseStats();
    if (!HeistOnline::IsUnlocked()) return ShowLevelGate();

    std::vector<std::string> regions;
    for (const std::string_view key : REGIONS) regions.push_back(Localization::Text(key));
    Region_Dropdown->SetOptions(std::move(regions));
    // Each notice type in the variant needs an On that accepts it, or this does not compile.
    Network::Instance->Listener = Bound(
        this, [this](const realtime::Notice& notice) { std::visit([this](const auto& what) { On(what); }, notice); });
    ShowPanel(Region);
    GameManager::Instance->ChangeMusic(SoundManager::HEIST);
    Authenticate(UIManager::HideLoading);
}

void HeistOnlineUI::ShowLevelGate() {
    NotEnoughLevelText->UpdateParameters(NameAndNumberOfLevel(Account().LevelLimits.Heist));
    ShowPanel(NotEnoughLevel);
}

// After a failure the regions are still there, and Connect tries again.
void HeistOnlineUI::Authenticate(Action onAuthenticated) {
    // Callers continue in the callback, which runs at once when the account is already
    // initialized. If fetching the key fails, it is not called and a popup is shown instead.
    if (Account().bIsRealtimeInitialized) return onAuthenticated();
    UIManager::ShowLoading();
    Account().GetRealtimeAuthKey(std::move(onAuthenticated),
                                 [] { ShowOutcome(BadNews(PopupKeys::GetRealtimeTokenError)); });
}

void HeistOnlineUI::ShowPanel(const Ref<CanvasGroup>& panel) {
    // The argument must be one of these five, as any other would hide them all.
    for (const auto& each : {NotEnoughLevel, Info, Region, RoomList, Gameplay}) each->SetVisible(each == panel);
}

void HeistOnlineUI::ShowCrewRoom() {
    // The crew room's appearance counts as the leader's answer, so the timeout ends here.
    WaitForLeader.Stop();
    ShowPanel(Gameplay);
}

Routine HeistOnlineUI::AwaitLeader() {
    co_await Seconds(LEADER_TIMEOUT);
    GameplayUI->LeaveRoom();
    ShowOutcome(BadNews(PopupKeys::RealtimeJoinRoomError));
}

void HeistOnlineUI::OnClick_Info() {
    InfoPages->Show(static_cast<int>(Info_Descriptions.size()), Bound(this, [this](int, int page) {
                        // Texts are matched by position, counted from 0, so page 1 shows the
                        // second one and hides the rest.
                        for (int each = 0; const auto& text : Info_Descriptions) text->SetActive(each++ == page);
                    }));
    ShowPanel(Info);
    SoundManager::PlayOneShotSFX(Sounds::Select);
}

void HeistOnlineUI::OnClick_Info_Close() {
    ShowPanel(Region);
    SoundManager::PlayOneShotSFX(Sounds::Select);
}

void HeistOnlineUI::OnClick_Connect() {
    UIManager::ShowLoading();
    Authenticate(Bound(this, [this] {
        // The region is fixed at the tap, while the ID and token are read at each call. The relay
        // gets a first connection and also this function, with which it can open another, passing
        // the number it has heard.
        const auto open = [region = RealtimeKeys::Regions[Region_Dropdown->GetValue()]](std::optional<int> heard) {
            return Backend().OpenRealtime(region, Account().ID, Account().RealtimeToken, heard);
        };
        Relay().Connect(open({}), open);
    }));
}

void HeistOnlineUI::OnClick_CreateRoom() {
    if (!MayEnterRoom()) return;
    const std::string& me = Account().CharacterName;
    // At a counter of 1 the room bears the plain character name, and at 2 the name is formatted
    // with the number 2. On(CreateFailed) raises the counter when a name is taken, so the next tap
    // tries a different one.
    const std::string name = SameIDCounter > 1 ? Format(Formats::TextAndParenthesis, me, SameIDCounter) : me;
    Request(realtime::CreateRoom{name, CREW_SIZE, !CreateRoom_PrivateRoomToggle->IsOn()});
}

void HeistOnlineUI::OnClick_Join(int row) {
    if (!MayEnterRoom()) return;
    // A row that no longer has a room sends nothing.
    if (const auto name = Rooms->RoomAt(row)) Request(realtime::JoinRoom{*name});
}

void HeistOnlineUI::OnClick_JoinPrivateRoom() {
    // Rooms are named in OnClick_CreateRoom after their creator's character, so that name is typed
    // here, with its number if one was added.
    const std::string name = PrivateRoom_CharacterNameInput->GetText();
    if (Relay().IsConnected() && !name.empty()) Request(realtime::JoinRoom{name});
}

// Refuses silently without a connection, but with a popup during the cooldown, whose OK closes the
// whole screen.
bool HeistOnlineUI::MayEnterRoom() {
    if (!Relay().IsConnected()) return false;
    if (!HeistOnline::IsCoolingDown()) return true;
    ShowCooldown(PopupKeys::HeistExeErrorTime, Bound(this, &HeistOnlineUI::OnClick_Close));
    return false;
}

// Does not wait for the outcome, which arrives later as RoomJoined, CreateFailed or JoinFailed.
void HeistOnlineUI::Request(const realtime::Request& request) {
    UIManager::ShowLoading();
    Relay().Send(request);
}

void HeistOnlineUI::OnClick_RoomList_Back() {
    // On(Disconnected) returns early when the disconnect was asked for, so the panel is changed
    // here. OnClick_Close dismantles the crew room itself for the same reason.
    Relay().Disconnect();
    ShowPanel(Region);
}

// Hanging up takes no time, so there is nothing to wait for.
void HeistOnlineUI::OnClick_Close() {
    GameplayUI->Dismantle();
    Relay().Disconnect();
    Close();
}

void HeistOnlineUI::On(const realtime::ConnectedToMaster&) {
    Rooms->Await();
    CreateRoom_PrivateRoomToggle->SetOn(false);
    // The room list appears with LobbyJoined, which also takes down the loading screen that
    // OnClick_Connect put up.
    Relay().Send(realtime::JoinLobby{std::string(RealtimeKeys::HeistLobby)});
}

void HeistOnlineUI::On(const realtime::LobbyJoined&) {
    ShowPanel(RoomList);
    UIManager::HideLoading();
}

void HeistOnlineUI::On(const realtime::RoomListUpdate& update) {
    Rooms->Update(update.Rooms);
}

void HeistOnlineUI::On(const realtime::RoomJoined& room) {
    MyNetworkPlayer = SpawnHelper::SpawnNetworkObject(RealtimeKeys::HeistPlayer);
    GameplayUI->OnJoinedRoom(room.Name);
    // The master client has nobody to wait for. For others the clock runs until ShowCrewRoom, or
    // until a change of master, leaving the room or a disconnect stops it.
    if (!Relay().IsMasterClient()) WaitForLeader = StartRoutine(AwaitLeader());
}

void HeistOnlineUI::On(const realtime::CreateFailed& failure) {
    // A taken name is an ordinary case and is not reported, unlike the other failures. Nothing is
    // retried here: the player sees the popup and taps again.
    if (failure.Code == ERoomError::NameTaken) {
        ++SameIDCounter;
    } else {
        Report(failure.Code, failure.Message);
    }
    ShowOutcome(BadNews(PopupKeys::RealtimeCreateRoomError));
}

void HeistOnlineUI::On(const realtime::JoinFailed& failure) {
    switch (failure.Code) {
        case ERoomError::Full: return ShowOutcome(PopupKeys::RealtimeJoinRoomErrorFull);
        case ERoomError::Closed: return ShowOutcome(PopupKeys::RealtimeJoinRoomErrorClosed);
        case ERoomError::DoesNotExist: return ShowOutcome(PopupKeys::RealtimeJoinRoomErrorNotExist);
        // The three cases above have popups of their own. The remaining codes are reported, so
        // that their number and message are not lost behind the general popup.
        default: Report(failure.Code, failure.Message); return ShowOutcome(BadNews(PopupKeys::RealtimeJoinRoomError));
    }
}

void HeistOnlineUI::On(const realtime::PlayerEntered& notice) {
    GameplayUI->OnPlayerEnteredRoom(notice.Player);
}

void HeistOnlineUI::On(const realtime::PlayerAway& notice) {
    GameplayUI->SetAway(notice.Player, true);
}

void HeistOnlineUI::On(const realtime::PlayerBack& notice) {
    GameplayUI->SetAway(notice.Player, false);
}

void HeistOnlineUI::On(const realtime::PlayerLeft& notice) {
    GameplayUI->OnPlayerLeftRoom(notice.Player);
}

void HeistOnlineUI::On(const realtime::MasterChanged&) {
    // The wait was for the old master client, so its timeout no longer applies.
    WaitForLeader.Stop();
    GameplayUI->OnMasterClientSwitched();
}

void HeistOnlineUI::On(const realtime::RoomLeft&) {
    WaitForLeader.Stop();
    ShowPanel(RoomList);
    GameplayUI->OnLeftRoom();
}

void HeistOnlineUI::On(const realtime::Disconnected& notice) {
    // Comes before the early return below, or the timeout would go on running after a disconnect
    // that was asked for.
    WaitForLeader.Stop();
    // A crew that is done needs no relay, and should not be torn away from its result.
    if (notice.Cause == EDisconnectCause::AskedFor || GameplayUI->bIsHeistFinished) return;
    // The token has run out, most likely. The next attempt fetches a new one.
    if (notice.Cause == EDisconnectCause::NotAuthenticated) Account().bIsRealtimeInitialized = false;
    GameplayUI->Dismantle();
    ShowPanel(Region);
    ShowOutcome(BadNews(PopupKeys::RealtimeConnectServerError));
}

void HeistOnlineUI::Describe(Fields& fields) {
    OpenedScreen::Describe(fields);
    FIELDS(OnlineUI, NotEnoughLevel, Info, Region, RoomList, Gameplay, NotEnoughLevelText, InfoPages,
           Info_Descriptions);
    FIELDS(Region_Dropdown, Rooms, CreateRoom_PrivateRoomToggle, PrivateRoom_CharacterNameInput, GameplayUI);
    HANDLERS(OnClick_Info, OnClick_Info_Close, OnClick_Connect, OnClick_CreateRoom, OnClick_Join);
    HANDLERS(OnClick_JoinPrivateRoom, OnClick_RoomList_Back);
}
REGISTER_COMPONENT(HeistOnlineUI);

}  // namespace game
