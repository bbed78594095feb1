/*
 * Runs the button with which the driver declares readiness and the leader starts the heist, and
 * settles the outcome with the server. A driver's tap registers a changed vehicle or area before
 * readiness is shown, and a leader's tap checks the crew and sends the start request. Registration
 * holds the driver's stake from the first request until Withdraw takes it, and Lapse ends the
 * readiness when its lifetime is over. Results go through a settler that still works after the
 * room visit, and bHasConcluded lets the driver's part end once until Reset.
 */
#include "game/heist/crew/HeistStart.h"

#include "engine/templates/Fields.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/ServerLink.h"
#include "game/heist/HeistOnline.h"
#include "game/heist/crew/HeistGameplayUI.h"
#include "game/heist/crew/HeistLadders.h"
#include "game/heist/lobby/HeistOnlineUI.h"
#include "game/stage/ui/UIManager.h"
#include "rules/heist/HeistCodes.h"
#include "strings/Heist.h"
#include "strings/JsonParameterKeys.h"

namespace game {
namespace {

namespace Keys = StringLibrary::JsonParameterKeys;

constexpr std::string_view READY = "ready";
constexpr std::string_view NOT_READY = "not_ready";
constexpr std::string_view START_HEIST = "start_heist";

// Returns the popup for the first obstacle, so the order is what the leader gets to hear: with
// neither driver nor weapon, the missing driver is named.
std::optional<std::string_view> WhyNotStart(const HeistCrew& crew) {
    if (!crew.HasDriver()) return PopupKeys::HeistExeErrorDriver;
    if (!crew.LeaderWeapon || !crew.LeaderWeaponInstanceID) return PopupKeys::HeistExeErrorWeapon;
    if (!crew.DriverVehicle) return PopupKeys::HeistExeErrorVehicle;
    if (!IsArea(crew.SelectedAreaIndex)) return PopupKeys::HeistExeErrorArea;
    if (!crew.bIsDriverReady) return PopupKeys::HeistExeErrorDriverNotReady;
    return std::nullopt;
}

std::optional<std::string_view> WhyNotReady(const HeistCrew& crew) {
    if (!crew.DriverVehicle || !crew.DriverVehicleInstanceID) return PopupKeys::HeistDriverNoVehicle;
    if (crew.DriverVehicle->Seats < MIN_HEIST_SEATS) return PopupKeys::HeistDriverExeErrorSeats;
    if (!IsArea(crew.SelectedAreaIndex)) return PopupKeys::HeistDriverNoArea;
    return std::nullopt;
}

Json ParamsOf(const HeistCrew& crew) {
    boost::json::object params = JsonObject({{Keys::Driver, crew.DriverID}, {Keys::Time, crew.TimeofDay}});
    // Kept in a local so that both iterators below come from the same object. The gear ids become
    // fields beside driver and time. This insert skips keys that are already present, whereas the
    // weapon is assigned and would overwrite.
    const Json gear = ToJson(crew.LeaderGearInstanceIDs);
    params.insert(gear.as_object().begin(), gear.as_object().end());
    params[Keys::Weapon] = ToJson(crew.LeaderWeaponInstanceID);
    return params;
}

// Needs a chosen vehicle, as its type is read directly. StartHeist and DeclareReady refuse before
// this point if there is none.
HeistStake StakeOf(const HeistCrew& crew) {
    return {.bIsLeader = crew.bIsLeader,
            .WeaponInstanceID = crew.LeaderWeaponInstanceID,
            .ArmorPoints = crew.LeaderArmorPoints,
            .VehicleInstanceID = crew.DriverVehicleInstanceID,
            .bIsOnMotorcycle = crew.DriverVehicle->Type == EVehicleType::Motorcycle};
}

// Any record reads as a result, with its defaults. One that is meant as such says how the heist came out.
std::optional<HeistResult> ResultIn(const Reply& reply) {
    return reply.Has(JsonKeys::Result) ? reply.As<HeistResult>() : std::nullopt;
}

bool RefuseForGood(std::string_view popup, const Action& close) {
    ShowOutcome(popup, close);
    return true;
}

// True for the reply that says that the cooldown still runs.
bool RefuseForNow(const Reply& reply, std::string_view popup, const Action& close) {
    const auto left = reply.Duration(JsonKeys::Time);
    if (!left) return false;
    // ShowCooldown is not given the duration and works it out from the account, so the cooldown is
    // started first.
    HeistOnline::StartCooldown(*left);
    HeistOnlineUI::ShowCooldown(popup, close);
    return true;
}

}  // namespace

void HeistStart::Reset() {
    bIsVehicleUpdated = bIsAreaUpdated = bHasConcluded = false;
    // The first registration after a reset goes out with Override set, and OnRegistered turns it
    // off for later ones. SetReady picks its label by role, so the crew must already say who
    // leads.
    bDriverOverride = true;
    SetReady(false);
}

void HeistStart::OnVehicleUpdated() {
    bIsVehicleUpdated = true;
    SetReady(false);
}

void HeistStart::OnAreaUpdated() {
    bIsAreaUpdated = true;
    SetReady(false);
}

// The label says what the next tap does.
void HeistStart::SetReady(bool bIsReady) {
    HeistCrew& crew = HeistGameplayUI::Around(*this).Crew;
    crew.bIsDriverReady = bIsReady;
    Main_ReadyStartHeistButtonText->Show(crew.bIsLeader ? START_HEIST : bIsReady ? NOT_READY : READY);
    Main_ReadyStartHeistButtonHighlighter->ToggleHighlight(!bIsReady);
}

void HeistStart::OnClick_Main_ReadyStartHeist() {
    const HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    if (room.Main->bIsMoving) return;
    if (HeistOnline::IsCoolingDown()) return HeistOnlineUI::ShowCooldown(PopupKeys::HeistExeErrorTime, Closer());
    room.Crew.bIsLeader ? StartHeist() : DeclareReady();
}

void HeistStart::StartHeist() {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    if (const auto refusal = WhyNotStart(room.Crew)) return ShowOutcome(*refusal);

    // The stake is taken now, so it stays that of the request even if the crew changes before the
    // reply.
    const auto onReply = [room = Ref(&room), settle = Settler(StakeOf(room.Crew)),
                          close = Closer()](const Reply& reply) {
        if (const auto result = ResultIn(reply)) {
            // Sent before settling, because settle may finish the room. OnReceivedResult does
            // nothing without a Registration, which the leader's path does not make.
            if (room) room->Send(HeistKeys::RPC_SendResult, {ToJson(TextOf(reply.Result))}, realtime::ETarget::All);
            settle(*result);
            return true;
        }
        if (reply.Code() == HeistCodes::LEVEL_TOO_LOW) return RefuseForGood(PopupKeys::HeistExeErrorLevel, close);
        // After the level check, any code but NO_DRIVER is tried as a cooldown. If it carries no
        // time, the handler returns false.
        if (reply.Code() != HeistCodes::NO_DRIVER) return RefuseForNow(reply, PopupKeys::HeistExeErrorTime, close);
        // NO_DRIVER while a driver is in the room is told as a driver who is not ready. An empty
        // place, or a room that is gone, is told as no driver.
        ShowOutcome(room && room->Crew.HasDriver() ? PopupKeys::HeistExeErrorDriverNotReady
                                                   : PopupKeys::HeistExeErrorDriver);
        return true;
    };
    HEIST_LADDER.Send({{"Params", ParamsOf(room.Crew)}}, onReply);
}

void HeistStart::DeclareReady() {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    // Taking readiness back needs neither a check nor the server. Nor does declaring it again with
    // nothing changed: ready, not ready and ready again make one registration, unless it lapses in
    // between.
    if (!room.Crew.bIsDriverReady) {
        if (const auto refusal = WhyNotReady(room.Crew)) return ShowOutcome(*refusal);
        if (bIsVehicleUpdated || bIsAreaUpdated) return Register();
    }
    SetReady(!room.Crew.bIsDriverReady);
    room.SetStatus();
}

void HeistStart::Register() {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    if (!Relay().IsInRoom()) return;
    // The first player in the relay's list is named as the leader, so this relies on that order.
    Arguments arguments{{"Leader", Relay().Players().front().ID}, {"Override", bDriverOverride}};
    if (bIsVehicleUpdated) arguments.Set("Vehicle", room.Crew.DriverVehicleInstanceID);
    if (bIsAreaUpdated) arguments.Set("Area", room.Crew.SelectedAreaIndex);
    // An earlier stake stays until OnRegistered replaces it, so a refused change leaves the last
    // one standing.
    if (!Registration) Registration = StakeOf(room.Crew);

    // The time is taken before sending, so a slow answer cannot stretch the lifetime: asked at
    // 12:00:00 and answered at 12:00:04, it counts from 12:00:00. An answer for an earlier visit
    // or a concluded part is dropped, but Registration remains for Withdraw.
    const Action onRegistered = Bound(this, [this, visit = room.Visit, askedAt = Time::Now()] {
        if (visit == HeistGameplayUI::Around(*this).Visit && !bHasConcluded) OnRegistered(askedAt);
    });
    HEIST_DRIVER_LADDER.Send(arguments, [onRegistered, close = Closer()](const Reply& reply) {
        if (reply.Code() == HeistDriverCodes::LEVEL_TOO_LOW)
            return RefuseForGood(PopupKeys::HeistDriverExeErrorLevel, close);
        if (reply.Code() != HeistDriverCodes::REGISTERED)
            return RefuseForNow(reply, PopupKeys::HeistDriverExeErrorTime, close);
        onRegistered();
        return true;
    });
}

void HeistStart::OnRegistered(DateTime askedAt) {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    Registration = StakeOf(room.Crew);
    bIsVehicleUpdated = bIsAreaUpdated = bDriverOverride = false;
    // Without this stop, the earlier expiry would take back the new readiness.
    Lapse.Stop();
    Lapse = StartRoutine(LapseAt(askedAt + HEIST_REGISTRATION_LIFETIME));
    SetReady(true);
    room.SetStatus();
    UIManager::HideLoading();
}

// Otherwise both would see "ready" while the server no longer knows of it.
Routine HeistStart::LapseAt(DateTime expiry) {
    co_await Until([expiry] { return Time::Now() >= expiry; });
    // Marking both makes the next tap register vehicle and area again.
    OnVehicleUpdated();
    OnAreaUpdated();
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    if (room.OwnPlate().Status() == EHeistStatus::Ready) room.SetStatus();
}

void HeistStart::OnReceivedResult(const HeistResult& claimed) {
    if (Registration) Conclude(claimed);
}

void HeistStart::Conclude(std::optional<HeistResult> claimed) {
    // Tests and sets the flag in one step, so a second call before the next Reset does nothing.
    if (std::exchange(bHasConcluded, true)) return;
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    UIManager::ShowLoading();
    Withdraw(std::move(claimed), Bound(&room, [&room, visit = room.Visit] {
                 if (visit == room.Visit) room.ShowLeaderLeft();
             }));
}

void HeistStart::Withdraw(std::optional<HeistResult> claimed, Action onNoHeist) {
    Lapse.Stop();
    // The stake is moved out before the call, so a second Withdraw, such as the one from
    // OnDestroyed, finds none and sends nothing.
    const auto stake = std::exchange(Registration, std::nullopt);
    if (!stake) return Invoke(onNoHeist);
    CallServer(API::HeistDriverLeave, {}, [claimed, onNoHeist, settle = Settler(*stake)](const Reply& reply) {
        // A reply with a result record outranks the claim, even when it tells of no heist. The
        // claim counts only when there is no such record.
        const auto result = reply.HasResult() ? ResultIn(reply) : claimed;
        if (!result) return Invoke(onNoHeist);
        settle(*result);
        BookBalances(reply, false);
    });
}

// A penalty can take the whole lobby away.
void HeistStart::OnDestroyed() {
    if (ServerLink::IsConnected()) Withdraw();
}

std::function<void(const HeistResult&)> HeistStart::Settler(HeistStake stake) {
    HeistGameplayUI& room = HeistGameplayUI::Around(*this);
    // Without the panel the result is booked unseen. With it the result is shown even if the
    // player has moved on, but a newer visit is not finished: asked in visit 3 and answered in
    // visit 4, Finish is skipped.
    return [stake, room = Ref(&room), visit = room.Visit, panel = Result](const HeistResult& result) {
        if (!panel) return BookUnseenHeist(result, stake);
        if (room->Visit == visit) room->Finish();
        panel->SetupResultUI(result, stake, room->Stage().ShownVehicle);
    };
}

Action HeistStart::Closer() const {
    return Bound(&HeistGameplayUI::Around(*this), &HeistGameplayUI::CloseNetwork);
}

void HeistStart::Describe(Fields& fields) {
    FIELDS(Main_ReadyStartHeistButtonText, Main_ReadyStartHeistButtonHighlighter, Result);
    HANDLERS(OnClick_Main_ReadyStartHeist);
}
REGISTER_COMPONENT(HeistStart);

}  // namespace game
