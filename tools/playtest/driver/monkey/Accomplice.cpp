/*
 * Plays one side of a two-player heist over the realtime relay, with no game of its own. React
 * drains the waiting notices and hands each to an On overload, which answers at once, so nothing
 * happens between calls to it. As a driver it joins a room, signs on and reports Ready; as a
 * leader it opens one, introduces itself to whoever enters, and starts the heist on their Ready.
 * Say speaks to the room, while Self.Ask goes to the server.
 */
#include "playtest/driver/monkey/Accomplice.h"

#include <algorithm>

#include "game/account/items/Items.h"
#include "game/heist/HeistPayloads.h"
#include "local/LocalServer.h"
#include "playtest/driver/Session.h"
#include "strings/API.h"
#include "strings/Heist.h"
#include "strings/Realtime.h"

namespace playtest {
namespace {

using namespace game;
using namespace realtime;
using namespace HeistKeys;

constexpr int CHOSEN_AREA = 0;
constexpr int ROUNDS_SHOWN = 12;

// A slot names an instance, and the catalog wants the item behind it. The slot must be filled and
// its instance must be in the inventory, as neither is checked.
std::string CatalogID(const server::Player& owner, const EquipmentSlot& slot) {
    return std::ranges::find(owner.Inventory, slot.value(), &InventoryItem::InstanceID)->ItemID;
}

}  // namespace

Accomplice::Accomplice(Session& session, const Neighbour& who) : Self(who) {
    Self.Recover();
    server::LocalServer& server = session.Server();
    // The token is issued straight from the server's store, without a login, and is good for one
    // hour.
    const std::string token = server.Stored().Tokens.Issue(server::ETokenKind::Realtime, who.ID(), server.Now() + 1h);
    Relay.Connect(server.Connect()->Open({Target(RealtimeKeys::Regions.front(), who.ID()), token}));
    React();
}

void Accomplice::OpenRoom() {
    Relay.Send(CreateRoom{Self.Name});
    React();
}

void Accomplice::JoinRoomOf(const std::string& leaderName) {
    Relay.Send(JoinRoom{leaderName});
    React();
}

void Accomplice::React() {
    while (const auto notice = Relay.Poll()) std::visit([this](const auto& what) { On(what); }, *notice);
}

void Accomplice::Chat(std::string_view line) {
    Say(RPC_NewMessage, {ToJson(line)});
}

void Accomplice::KickDriver() {
    if (Relay.IsMasterClient()) Relay.Send(Kick{Relay.Players().back().ID});
}

void Accomplice::On(const RoomJoined& room) {
    Relay.Send(SpawnObject{std::string(RealtimeKeys::HeistPlayer)});
    // The first player listed is taken for the leader. Alone in the room, it is the leader itself
    // and has nobody to sign on with.
    if (room.Players.size() > 1) SignOn(room.Players.front().ID);
}

void Accomplice::On(const PlayerEntered&) {
    const server::Player record = Self.Record();
    Say(RPC_SendSyncData, {ToJson(ToText(JsonObject({{"Gender", record.Gender}})))});
    Say(RPC_UpdateLeaderWeapon, {ToJson(CatalogID(record, record.CurrentWeapons.Secondary)), false, ROUNDS_SHOWN});
    Say(RPC_SelectArea, {CHOSEN_AREA});
}

void Accomplice::On(const RemoteCall& call) {
    const bool bIsReady = call.Name == RPC_UpdateStatus && call.Arguments.at(0) == ToJson(EHeistStatus::Ready);
    if (bIsReady && Relay.IsMasterClient()) StartHeist(call.Sender.ID);
}

void Accomplice::SignOn(const std::string& leaderID) {
    const server::Player record = Self.Record();
    const Vehicle& car = AllItems().AllVehicles.At(CatalogID(record, record.CurrentVehicle));
    Self.Ask(API::HeistDriver,
             {{"Leader", leaderID}, {"Override", 1}, {"Vehicle", *record.CurrentVehicle}, {"Area", CHOSEN_AREA}});
    Say(RPC_SendInitialData, {ToJson(ToText(JsonObject({{"Gender", record.Gender}})))});
    Say(RPC_UpdateDriverVehicle, {ToJson(car.ID), car.Armor, car.Seats});
    Say(RPC_SelectArea, {CHOSEN_AREA});
    // Ready goes last, because a leader such as StartHeist's caller begins on it, and the server
    // must know the driver by then.
    Say(RPC_UpdateStatus, {ToJson(EHeistStatus::Ready)});
}

void Accomplice::StartHeist(const std::string& driverID) {
    boost::json::object params = ToJson(CurrentGear_Json{}).as_object();
    params["Driver"] = driverID;
    params["Time"] = 0;
    params["Weapon"] = Self.Record().CurrentWeapons.Secondary.value();
    const Json result = Self.Ask(API::Heist, {{"Params", params}});
    // Only an answer with a Result is passed on to the driver.
    if (Member<std::string>(result, "Result")) Say(RPC_SendResult, {ToJson(TextOf(result))});
}

void Accomplice::Say(std::string_view call, std::initializer_list<Json> arguments) {
    Relay.Send(SendCall{std::string(call), arguments});
}

}  // namespace playtest
