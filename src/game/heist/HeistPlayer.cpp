#include <limits>

// The remote calls of a heist: who may make each, what it must carry, and where in the crew room it goes.

#include "engine/templates/Fields.h"
#include "game/account/items/Items.h"
#include "game/frame/network/Network.h"
#include "game/heist/crew/HeistAreaMap.h"
#include "game/heist/crew/HeistChat.h"
#include "game/heist/crew/HeistGameplayUI.h"
#include "game/heist/crew/HeistInventory.h"
#include "game/heist/crew/HeistPlan.h"
#include "game/heist/crew/HeistStart.h"
#include "strings/Heist.h"

namespace game {
namespace {

using realtime::RemoteCall;

// A call on its way to the crew room. Its readers throw DataError for an argument that is absent or unusable.
struct Delivery {
    template <class T>
    static T Valid(std::optional<T> value) {
        if (!value) throw DataError("argument");
        return std::move(*value);
    }
    Json At(size_t index) const { return index < Call.Arguments.size() ? Call.Arguments[index] : Json(); }
    template <class T>
    T Get(size_t index) const {
        return Valid(FromJson<T>(At(index)));
    }
    // Amounts travel as 16 bits.
    int Amount(size_t index) const { return std::clamp<int>(Get<int>(index), 0, std::numeric_limits<int16_t>::max()); }

    HeistGameplayUI& UI;
    const RemoteCall& Call;
};

enum class ESender { Leader, Driver, Either };

// One remote call: who may make it, and what takes it.
struct Receiver {
    std::string_view Name;
    ESender From;
    void (*Receive)(const Delivery&);
    // The first call of each side. No other counts before it, and it counts only once.
    bool bIsIntroduction = false;
};

constexpr Receiver RECEIVERS[]{
    {HeistKeys::RPC_SendInitialData, ESender::Driver,
     [](const Delivery& in) { in.UI.OnInitialDataReceived(in.Valid(InitialData::Parse(in.At(0))), in.Call.Sender); },
     true},
    {HeistKeys::RPC_SendSyncData, ESender::Leader,
     [](const Delivery& in) { in.UI.OnSyncDataReceived(in.Valid(SyncData::Parse(in.At(0))), in.Call.Sender); }, true},
    {HeistKeys::RPC_UpdateStatus, ESender::Either,
     [](const Delivery& in) { in.UI.UpdateStatus(in.Get<EHeistStatus>(0)); }},
    {HeistKeys::RPC_UpdateLeaderGear, ESender::Leader,
     [](const Delivery& in) {
         in.UI.Inventory->UpdateLeaderGear(in.Valid(LeaderGear::Parse(in.At(0))), in.Amount(1));
     }},
    {HeistKeys::RPC_UpdateLeaderWeapon, ESender::Leader,
     [](const Delivery& in) {
         const Weapon* weapon = AllItems().AllWeapons.Find(in.Get<std::string>(0));
         in.UI.Inventory->UpdateLeaderWeapon(weapon, in.Get<bool>(1), in.Amount(2));
     }},
    {HeistKeys::RPC_UpdateDriverVehicle, ESender::Driver,
     [](const Delivery& in) {
         const Vehicle* vehicle = AllItems().AllVehicles.Find(in.Get<std::string>(0));
         in.UI.Inventory->UpdateDriverVehicle(vehicle, in.Amount(1), in.Amount(2));
     }},
    {HeistKeys::RPC_UpdateDriverVehicleArmor, ESender::Driver,
     [](const Delivery& in) { in.UI.Inventory->UpdateDriverVehicleArmor(in.Amount(0)); }},
    {HeistKeys::RPC_UpdateTimeofDay, ESender::Leader,
     [](const Delivery& in) { in.UI.Plan->UpdateTimeofDay(in.Get<int>(0)); }},
    {HeistKeys::RPC_SelectArea, ESender::Either,
     [](const Delivery& in) { in.UI.Area->UpdateAreaSelection(in.Get<int>(0)); }},
    {HeistKeys::RPC_NewMessage, ESender::Either,
     [](const Delivery& in) { in.UI.Chat->OnReceiveMessage(in.Get<std::string>(0)); }},
    {HeistKeys::RPC_SendResult, ESender::Leader,
     [](const Delivery& in) { in.UI.Start->OnReceivedResult(in.Get<HeistResult>(0)); }},
};

// A player's networked object. The copy in the other's game takes their calls.
class HeistPlayer : public NetworkObject {
private:
    void OnRemoteCall(const RemoteCall& call) override {
        // The leader has booked its own result already, straight from the server.
        if (IsMine()) return;
        if (!UI) UI = Owner().Parent()->FindInChildren<HeistGameplayUI>();
        const auto* receiver = std::ranges::find(RECEIVERS, call.Name, &Receiver::Name);
        if (!UI || receiver == std::end(RECEIVERS) || !IsExpected(*receiver, call)) return;
        try {
            receiver->Receive({*UI, call});
            bIsIntroduced = true;
        } catch (const DataError&) {
            // What cannot be read is dropped: it says nothing about this game that would be worth a report.
        }
    }

    bool IsExpected(const Receiver& receiver, const RemoteCall& call) const {
        const ESender sender = call.Sender.ID == Relay().Players().front().ID ? ESender::Leader : ESender::Driver;
        return (receiver.From == ESender::Either || receiver.From == sender) &&
               receiver.bIsIntroduction != bIsIntroduced;
    }

    Ref<HeistGameplayUI> UI;
    bool bIsIntroduced = false;
};
REGISTER_COMPONENT(HeistPlayer);

}  // namespace
}  // namespace game
