/*
 * Takes the player through a stay in the crew room and keeps the `Crew` that its parts read and
 * change. A leader fills in their own half on joining and calls `Initialize` at once; a driver
 * sends their data to the master and gets there only through `OnSyncDataReceived`. From then on
 * the handlers for players and statuses keep plates, figures and the seat in step with the other
 * game. The way out runs from `LeaveRoom` or a kick to `OnLeftRoom`, where `Dismantle` undoes the
 * setup. `bIsLeaving` and `bIsHeistFinished` decide which late events still count.
 */
#include "game/heist/crew/HeistGameplayUI.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/items/Items.h"
#include "game/frame/sound/SoundManager.h"
#include "game/heist/HeistOnline.h"
#include "game/heist/crew/HeistAreaMap.h"
#include "game/heist/crew/HeistChat.h"
#include "game/heist/crew/HeistCrewPanel.h"
#include "game/heist/crew/HeistInventory.h"
#include "game/heist/crew/HeistPlan.h"
#include "game/heist/crew/HeistStart.h"
#include "game/heist/lobby/HeistOnlineUI.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Heist.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using realtime::ETarget;

constexpr std::string_view USER_JOINED = "user_joined";
constexpr std::string_view USER_DISCONNECTED = "user_disconnected";

EHeistRole RoleOf(bool bIsLeader) {
    return bIsLeader ? EHeistRole::Leader : EHeistRole::Driver;
}

// The braces fill the record by position, so their order must follow its declaration. What is left
// out, such as the vehicle, starts at its default.
DriverRecord RecordOf(const realtime::Identity& driver, const InitialData& data) {
    return {driver.ID, driver.Name, data.Level, data.SP, data.DS};
}

LeaderRecord RecordOf(const realtime::Identity& leader, const SyncData& data) {
    // The weapon travels as an ID and is looked up in this game's own items, so `Crew` points to a
    // local definition.
    const Weapon* weapon = AllItems().AllWeapons.Find(data.Weapon.value_or(""));
    return {leader.Name, data.Level, data.SS, data.HPRatio, data.AP, weapon, data.bDualWield, data.Ammo, data.Gear};
}

}  // namespace

void HeistGameplayUI::Cut(Menu& panel, bool bIsShown) {
    // The callbacks are dropped first because one may be left from a click: after
    // `OnClick_Main_Plan`, `Main->OnHideEnd` holds the call that shows `Plan`, and a cut must not
    // set it off.
    panel.OnShowEnd = panel.OnHideEnd = {};
    panel.bIsInstant = true;
    bIsShown ? panel.Show() : panel.Hide();
    panel.bIsInstant = false;
}

// The driver's room opens only once the leader has answered.
void HeistGameplayUI::OnJoinedRoom(const std::string& roomName) {
    ++Visit;
    Crew = {};
    // This has to follow the reset of `Crew`, which would wipe it, and come before the use of
    // `OwnPlate` and `OtherPlate`, which pick their roles by it.
    Crew.bIsLeader = Relay().IsMasterClient();
    bIsInRoom = true;
    bIsLeaving = bIsHeistFinished = false;
    Stage().VacancyText->UpdateParameters({roomName});
    Start->Reset();
    if (Crew.bIsLeader) return BecomeLeader();
    Send(HeistKeys::RPC_SendInitialData, {ToJson(InitialData::Mine().Text())}, ETarget::Master);
}

void HeistGameplayUI::BecomeLeader() {
    const AccountManager& me = Account();
    Crew.LeaderName = me.CharacterName;
    Crew.LeaderLevel = me.Level;
    Crew.LeaderShootingSkill = me.ShootingSkill;
    // Both sides are cast so that 50 of 200 gives 0.25, where a division of whole numbers would
    // give 0.
    Crew.LeaderHealthPointsRatio = static_cast<float>(me.HealthPoints) / static_cast<float>(me.GetMaxHealthPoints());
    Initialize();
}

void HeistGameplayUI::Initialize() {
    BaseUI->ShowCrewRoom();
    CloseOverlays();
    // `CloseOverlays` has just cut `Main` to hidden, so it has to be shown after that call.
    Main->Show();
    Main_Leader->SetActive(Crew.bIsLeader);
    // The highlight and the hidden buttons may be left from `Finish` in an earlier room.
    Main_LeaveButton->ToggleHighlight(false);
    for (const auto& button : Main_Buttons) button->SetActive(true);
    UpdateSeat();
    Area->Reset();
    Chat->Reset();
    Chat->AddSystemMessage(USER_JOINED, Account().CharacterName);

    OwnPlate().SetHUD(Account().CharacterName, Account().Level, true,
                      Crew.bIsLeader ? EHeistStatus::Ready : EHeistStatus::NotReady);
    Stage().ShowFigure(RoleOf(Crew.bIsLeader), true, Account().Gender, HeistLooks::Mine());
    HeistStage::FadeTo(Stage().GameplayCamera);
    UIManager::HideLoading();
    SoundManager::PlayOneShotSFX(Sounds::HeistJoin);
}

// A guest who never introduces themselves takes up the seat all the same.
void HeistGameplayUI::UpdateSeat() {
    // The list includes the local player, so a guest is there from two upwards. Once the heist is
    // finished the vacancy sign stays away even if the guest leaves.
    const bool bIsTaken = Relay().Players().size() > 1;
    Main_KickButton->SetInteractable(bIsTaken);
    Stage().Vacancy->SetActive(!bIsTaken && !bIsHeistFinished);
}

void HeistGameplayUI::OnPlayerEnteredRoom(const realtime::Identity& player) {
    // The leader alone answers a newcomer. The sync data goes to that one player, and its arrival
    // is what makes the driver's game run `Initialize`.
    if (!Crew.bIsLeader) return;
    UpdateSeat();
    Chat->AddSystemMessage(USER_JOINED, player.Name);
    BaseUI->MyNetworkPlayer->Call(HeistKeys::RPC_SendSyncData, ETarget::Player, {ToJson(MakeSyncData().Text())},
                                  player.ID);
    SoundManager::PlayOneShotSFX(Sounds::HeistJoin);
}

// Takes a snapshot of the room as it stands, so a driver who comes late also gets the weapon,
// time, area and status settled before they joined.
SyncData HeistGameplayUI::MakeSyncData() const {
    const LeaderFigures figures{.Gender = Account().Gender,
                                .Level = Crew.LeaderLevel,
                                .SS = Crew.LeaderShootingSkill,
                                .HPRatio = Crew.LeaderHealthPointsRatio,
                                .AP = Crew.LeaderArmorPoints,
                                .Weapon = Crew.LeaderWeapon ? std::optional(Crew.LeaderWeapon->ID) : std::nullopt,
                                .bDualWield = Crew.bIsLeaderWeaponDualWield,
                                .Ammo = Crew.LeaderAmmo,
                                .Time = Crew.TimeofDay,
                                .Area = Area->ConfirmedArea()};
    return {figures, HeistLooks::Mine(), true, OwnPlate().Status(), Crew.LeaderGear};
}

void HeistGameplayUI::OnInitialDataReceived(const InitialData& data, const realtime::Identity& sender) {
    // The cast narrows the assignment to the driver's part of `Crew`; the leader's part keeps its
    // values.
    static_cast<DriverRecord&>(Crew) = RecordOf(sender, data);
    OtherPlate().SetHUD(sender.Name, data.Level, data.bVIP, EHeistStatus::NotReady);
    Stage().ShowFigure(EHeistRole::Driver, false, data.Gender, data);
}

void HeistGameplayUI::OnSyncDataReceived(const SyncData& data, const realtime::Identity& sender) {
    // Sync data that arrives after the player has asked to leave would otherwise open the room
    // again and hide the loading screen.
    if (bIsLeaving) return;
    // The leader's half comes from the message, the driver's from this game's own account. It must
    // all be in place before `Initialize`, which reads `Crew`.
    Crew = {RecordOf(sender, data), RecordOf({Account().ID, Account().CharacterName}, InitialData::Mine()), false,
            data.Time, data.Area};
    Initialize();
    OtherPlate().SetHUD(sender.Name, data.Level, data.bVIP, data.Status);
    // The callback reads `Crew` when it runs instead of keeping a copy of `data`, so gear or a
    // weapon changed in the meantime is shown as it is by then.
    Stage().ShowFigure(EHeistRole::Leader, false, data.Gender, data, Bound(this, [this] {
                           Stage().ShowLeaderGear(Crew.LeaderGear);
                           Stage().ShowLeaderWeapon(Crew.LeaderWeapon, Crew.bIsLeaderWeaponDualWield);
                       }));
}

void HeistGameplayUI::UpdateStatus(EHeistStatus status) {
    if (!IsStatus(status) || bIsHeistFinished) return;
    OtherPlate().SetStatus(status);
    // A status that compares above `NotReady` changes the plate but leaves the driver's readiness
    // alone. This leans on the order of the enum, so take care when adding to it.
    if (Crew.bIsLeader && status <= EHeistStatus::NotReady) Crew.bIsDriverReady = status == EHeistStatus::Ready;
}

void HeistGameplayUI::Send(std::string_view call, std::vector<Json> arguments, ETarget target) const {
    // Without a network player of its own this game drops the call silently.
    if (BaseUI->MyNetworkPlayer) BaseUI->MyNetworkPlayer->Call(call, target, std::move(arguments));
}

void HeistGameplayUI::SetStatus(std::optional<EHeistStatus> status) {
    // The leader always counts as ready. The plate is set before the call because the status sent
    // is read back from it.
    const bool bIsReady = Crew.bIsLeader || Crew.bIsDriverReady;
    OwnPlate().SetStatus(status.value_or(bIsReady ? EHeistStatus::Ready : EHeistStatus::NotReady));
    Send(HeistKeys::RPC_UpdateStatus, {ToJson(OwnPlate().Status())});
}

PlayerHUD& HeistGameplayUI::OwnPlate() const {
    return Stage().Plate(RoleOf(Crew.bIsLeader), true);
}

PlayerHUD& HeistGameplayUI::OtherPlate() const {
    return Stage().Plate(RoleOf(!Crew.bIsLeader), false);
}

HeistStage& HeistGameplayUI::Stage() const {
    return *BaseUI->IngameUI->Owner().Find<HeistOnline>()->Stage;
}

void HeistGameplayUI::SetAway(const realtime::Identity& player, bool bIsAway) const {
    // `Finish` has cleared both plates, so a lost connection no longer marks them.
    if (!bIsHeistFinished) (player.ID == Relay().LocalID() ? OwnPlate() : OtherPlate()).SetAway(bIsAway);
}

void HeistGameplayUI::OnPlayerLeftRoom(const realtime::Identity& player) {
    Chat->AddSystemMessage(USER_DISCONNECTED, player.Name);
    Stage().RemovePlayer(RoleOf(!Crew.bIsLeader));
    if (!Crew.bIsLeader) return;
    UpdateSeat();
    // Again only the driver's part is reset, so the leader's own choices are kept for the next
    // guest. It comes before the repaint, which then finds no trace of the old driver.
    static_cast<DriverRecord&>(Crew) = {};
    Stage().ShowVehicle(nullptr);
    Area->Repaint();
}

void HeistGameplayUI::OnMasterClientSwitched() {
    // The master is the leader, so a switch tells the driver that the leader has gone. It no
    // longer matters once the heist is finished or this player is leaving too.
    if (!bIsHeistFinished && !bIsLeaving) Start->Conclude();
}

void HeistGameplayUI::ShowLeaderLeft() {
    // It is set before the message appears, so if the room goes while the driver is still reading,
    // `OnLeftRoom` doesn't report a kick.
    bIsLeaving = true;
    ShowOutcome(PopupKeys::RealtimeLeaderLeft, Bound(this, &HeistGameplayUI::LeaveRoom));
}

void HeistGameplayUI::Finish() {
    bIsHeistFinished = true;
    CloseRoom();
    CloseOverlays();
    // This must follow `CloseOverlays`, which hides `Main` along with the rest.
    Cut(*Main, true);
    OwnPlate().ClearStatus();
    OtherPlate().ClearStatus();
    Main_LeaveButton->ToggleHighlight(true);
    for (const auto& button : Main_Buttons) button->SetActive(false);
    HeistStage::FadeTo(Stage().GameplayCamera);
}

void HeistGameplayUI::CloseOverlays() {
    Inventory->Close();
    Area->Close();
    CrewPanel->Close();
    Cut(*Plan, false);
    Cut(*Main, false);
}

void HeistGameplayUI::CloseRoom() const {
    // The check sits here so that `Finish` and `LeaveRoom` can call this for either player; for a
    // driver it does nothing.
    if (Crew.bIsLeader) Relay().Send(realtime::SetRoomFlags{.bIsOpen = false, .bIsVisible = false});
}

void HeistGameplayUI::OnClick_Main_Plan() {
    if (Main->bIsMoving) return;
    // The plan slides in only after `Main` has gone, so the callback must be set before `Hide`.
    // The check on `bIsMoving` keeps a second click from changing it halfway.
    Main->OnHideEnd = Bound(Plan.Get(), &Menu::Show);
    Main->Hide();
    SetStatus(EHeistStatus::ChangingPlan);
}

void HeistGameplayUI::OnClick_Main_Crew() {
    if (Main->bIsMoving) return;
    CrewPanel->Open();
    SetStatus(EHeistStatus::CheckingCrew);
}

void HeistGameplayUI::OnClick_Main_KickPlayers() {
    if (Main->bIsMoving || Relay().Players().size() < 2) return;
    // The ID is captured at the click, not at the answer. If the guest leaves and another takes
    // the seat while the question is open, the newcomer isn't the one kicked.
    AskFirst(PopupKeys::AreYouSureKickDriver, Bound(this, [driver = Relay().Players().back().ID] {
                 Relay().Send(realtime::Kick{driver});
                 UIManager::HideLoading();
             }));
}

void HeistGameplayUI::OnClick_Main_Leave() {
    if (Main->bIsMoving) return;
    // The choice is made when the action runs, so a heist that finishes while the question is open
    // leads to `CloseNetwork`.
    const Action leave = Bound(this, [this] { bIsHeistFinished ? CloseNetwork() : LeaveRoom(); });
    // Whoever is alone, or has done the job, lets nobody down.
    const bool bIsMissed = Relay().Players().size() > 1 && !bIsHeistFinished;
    bIsMissed ? AskFirst(PopupKeys::AreYouSureLeaveGame, leave) : leave();
}

// The room may have gone while the player was reading a question.
void HeistGameplayUI::LeaveRoom() {
    if (!Relay().IsInRoom()) return UIManager::HideLoading();
    bIsLeaving = true;
    UIManager::ShowLoading();
    // The room is closed before the request to leave, while a leader is still its master and can
    // do so.
    CloseRoom();
    Relay().Send(realtime::LeaveRoom{});
}

void HeistGameplayUI::OnLeftRoom() {
    Dismantle();
    const auto closeIfCoolingDown = [this] {
        if (HeistOnline::IsCoolingDown()) CloseNetwork();
    };
    // `Dismantle` leaves `bIsLeaving` as it is, so it can still be read here; the next
    // `OnJoinedRoom` clears it. A kicked player gets the message first and the same check
    // afterwards.
    if (bIsLeaving) return closeIfCoolingDown();
    ShowOutcome(PopupKeys::RealtimeKicked, Bound(this, closeIfCoolingDown));
}

void HeistGameplayUI::CloseNetwork() {
    BaseUI->OnClick_Close();
}

void HeistGameplayUI::Dismantle() {
    // The flag is cleared as it is tested, so a repeated call stops here and `Visit` rises once
    // for each exit.
    if (!std::exchange(bIsInRoom, false)) return;
    ++Visit;
    bIsHeistFinished = false;
    Start->Withdraw();
    CloseOverlays();
    Stage().Clear();
    HeistStage::FadeTo(Stage().RoomListCamera);
}

void HeistGameplayUI::Describe(Fields& fields) {
    FIELDS(BaseUI, Main, Plan, Area, Inventory, Start, Chat, CrewPanel, Main_Leader, Main_LeaveButton, Main_Buttons,
           Main_KickButton);
    HANDLERS(OnClick_Main_Plan, OnClick_Main_Crew, OnClick_Main_KickPlayers, OnClick_Main_Leave);
}
REGISTER_COMPONENT(HeistGameplayUI);

}  // namespace game
