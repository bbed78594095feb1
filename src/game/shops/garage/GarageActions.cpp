#include "game/shops/garage/GarageActions.h"

#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/account/calls/Booking.h"
#include "game/frame/sound/SoundManager.h"
#include "game/shops/garage/GarageLadders.h"
#include "game/stage/GameManager.h"
#include "game/stage/payment/Purchase.h"
#include "game/stage/ui/UIManager.h"
#include "rules/shops/ShopCodes.h"
#include "strings/Formats.h"
#include "strings/JsonKeys.h"
#include "strings/JsonParameterKeys.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {

namespace GarageActions {
namespace {

using namespace PopupKeys;

// Each of these two ends a reply that was understood.
bool Succeed(std::string_view popup, std::string_view sound, const Action& tell) {
    Invoke(tell);
    ShowOutcome(GoodNews(popup));
    SoundManager::PlayOneShotSFX(sound);
    return true;
}

bool FoundImpounded(const Reply& reply, const std::string& id, std::string_view popup, const Action& afterOK) {
    if (!reply.Has(JsonKeys::ImpoundTime)) return false;
    BookImpound(reply, id);
    ShowOutcome(popup, afterOK);
    return true;
}

void Dispose(const std::string& id) {
    Account().RemoveVehicle(id);
    if (!Account().CurrentVehicle && GameManager::Instance) GameManager::Instance->ChangeVehicle(std::nullopt);
}

void PayFor(const ReplyLadder& ladder, const PaymentOffer& offer, const std::string& id, const Listeners& listeners,
            std::function<bool(const Reply&, const Purchase&)> onReply) {
    if (GameManager::WarnIfConfined()) return;
    Buy(ladder, offer, {{"InstanceID", id}}, std::move(onReply), listeners.OnChanged);
}

}  // namespace

void Sell(const VehicleInstance& vehicle, const Listeners& listeners) {
    const std::string id = vehicle.InstanceID;
    const auto onReply = [=, price = vehicle.GetSalePrice(Account())](const Reply& reply) {
        if (reply.Code() != VEHICLE_SOLD)
            return FoundImpounded(reply, id, GarageSellExeErrorImpounded, listeners.OnChanged);
        Account().UpdateMoney(price);
        Dispose(id);
        return Succeed(GarageSellSuccess, Sounds::Sell, listeners.OnGone);
    };
    AskFirst(AreYouSureSellVehicle, [=] { GarageLadders::Sell().Send({{"InstanceID", id}}, onReply); });
}

void Abandon(const VehicleInstance& vehicle, const Listeners& listeners) {
    const std::string id = vehicle.InstanceID;
    const auto onReply = [=](const Reply& reply) {
        if (reply.Code() != VEHICLE_ABANDONED) return false;
        Notifications::OnUnimpoundVehicle(id);
        Dispose(id);
        return Succeed(GarageAbandonSuccess, Sounds::Abandon, listeners.OnGone);
    };
    AskFirst(AreYouSureAbandonVehicle, [=] {
        GarageLadders::Abandon(id).Send({{"InstanceID", id}}, onReply, listeners.OnChanged);
    });
}

void Repair(const VehicleInstance& vehicle, const Listeners& listeners) {
    const std::string id = vehicle.InstanceID;
    const auto onReply = [=](const Reply& reply, const Purchase& purchase) {
        if (reply.Code() != VEHICLE_REPAIRED)
            return FoundImpounded(reply, id, GarageRepairExeErrorImpounded, listeners.OnChanged);
        purchase.Pay();
        Account().MyVehicles.at(id).Repair();
        Invoke(listeners.OnRepaired);
        return Succeed(GarageRepairSuccess, Sounds::Repair, listeners.OnChanged);
    };
    PayFor(GarageLadders::Repair(id), {"repair", vehicle.GetRepairCosts(Account())}, id, listeners, onReply);
}

void Unimpound(const VehicleInstance& vehicle, const Listeners& listeners) {
    const std::string id = vehicle.InstanceID;
    const auto onReply = [=](const Reply& reply, const Purchase& purchase) {
        if (const auto left = reply.Duration(JsonKeys::Time)) {
            Account().ImpoundVehicle(id, *left, purchase.Prices);
            ShowOutcome(GarageUnimpoundExeErrorTime, listeners.OnChanged);
            return true;
        }
        if (reply.Code() != VEHICLE_RELEASED) return false;
        purchase.Pay();
        Account().MyVehicles.at(id).Unimpound();
        Notifications::OnUnimpoundVehicle(id);
        return Succeed(GarageUnimpoundSuccess, Sounds::Unimpound, listeners.OnChanged);
    };
    const PaymentOffer fee{.Purpose = "shop_release", .Prices = vehicle.UnimpoundFee, .MoneyTime = vehicle.ImpoundTime};
    PayFor(GarageLadders::Unimpound(id), fee, id, listeners, onReply);
}

void LowerLevel(const VehicleInstance& vehicle, const Listeners& listeners) {
    const std::string id = vehicle.InstanceID;
    const auto onReply = [=](const Reply& reply, const Purchase& purchase) {
        if (reply.Code() != CONDITION_LOWERED) return false;
        purchase.Pay();
        Account().MyVehicles.at(id).Condition = 0;
        return Succeed(GarageLowerLevelSuccess, Sounds::LowerLevel, listeners.OnChanged);
    };
    PayFor(GarageLadders::LowerLevel(id), {"shop_lower_level", vehicle.GetLowerLevelCosts(Account())}, id, listeners,
           onReply);
}

void SaveChanges(const std::optional<std::string>& instanceID, const std::optional<std::string>& nickname,
                 const Action& close) {
    const auto onReply = [=](const Reply& reply) {
        if (reply.Code() != VEHICLE_SAVED)
            return instanceID && FoundImpounded(reply, *instanceID, GarageUpdateExeErrorImpounded, close);
        Account().CurrentVehicle = instanceID;
        if (instanceID) Account().MyVehicles.at(*instanceID).Nickname = nickname;
        close();
        return true;
    };
    const Json choice = JsonObject(
        {{JsonParameterKeys::CurrentVehicle, instanceID}, {JsonParameterKeys::CurrentVehicleNickname, nickname}});
    GarageLadders::Update().Send({{"Vehicle", instanceID ? choice : Json(Formats::NullStringValue)}}, onReply, close);
}

}  // namespace GarageActions

}  // namespace game
