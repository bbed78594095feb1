/*
 * Runs the garage of the player's own warehouse on the shared garage screen. Buying and getting
 * out of the impound go through the payment dialog; selling and abandoning go through a plain
 * question. The reply then reaches a handler that changes the money and the vehicle's record on
 * this side, shows the popup and calls `onChanged` last, so that the panel redraws from the
 * finished state. A handler that doesn't recognise a reply returns false before it has changed
 * anything.
 */
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/stage/payment/Purchase.h"
#include "game/trading/garage/TransportGarageUI.h"
#include "rules/trading/Transports.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace PopupKeys;
using namespace WarehouseVehicleReply;

// The codes are qualified because the purchase has its own set, while the ladders below use those
// of WarehouseVehicleReply. NotEnough has two popups since the player may pay in money or in
// coins. A full garage and a low level carry no bug report of their own here, as they can happen
// in ordinary play.
const ReplyLadder BUY_LADDER{
    .Function = API::WarehouseBuyVehicle,
    .Errors = {WarehouseBuyVehicleError, WarehouseBuyVehicleExeError, WarehouseBuyVehicleExeErrorReturnInt,
               WarehouseBuyVehicleExeErrorReturnJson},
    .Codes = {{0, WarehouseBuyVehicleExeErrorParams, EReport::Bug},
              {1, WarehouseBuyVehicleExeErrorWrongParams, EReport::Bug},
              {WarehouseBuyVehicleReply::NO_WAREHOUSE, WarehouseBuyVehicleExeErrorNoWarehouse, EReport::Bug},
              {WarehouseBuyVehicleReply::WRONG_ITEM, WarehouseBuyVehicleExeErrorWrongItem, EReport::Bug},
              {WarehouseBuyVehicleReply::GARAGE_FULL, WarehouseBuyVehicleExeErrorGarageFull},
              {WarehouseBuyVehicleReply::NO_ID, WarehouseBuyVehicleExeErrorID, EReport::Bug},
              {WarehouseBuyVehicleReply::NO_ITEM, WarehouseBuyVehicleExeErrorItem, EReport::Bug},
              {WarehouseBuyVehicleReply::LEVEL_TOO_LOW, WarehouseBuyVehicleExeErrorLevel}},
    .NotEnough = {WarehouseBuyVehicleNotEnoughMoney, WarehouseBuyVehicleNotEnoughCoins},
    .bReadsPenalty = true};

// An impounded vehicle has no code here. The server tells of it by sending an impound time, which
// OnSellSuccess looks for. Nothing is paid, so there is no NotEnough.
const ReplyLadder SELL_LADDER{.Function = API::WarehouseSellVehicle,
                              .Errors = {WarehouseSellVehicleError, WarehouseSellVehicleExeError,
                                         WarehouseSellVehicleExeErrorReturnInt, WarehouseSellVehicleExeErrorReturnJson},
                              .Codes = {{0, WarehouseSellVehicleExeErrorParams, EReport::Bug},
                                        {1, WarehouseSellVehicleExeErrorWrongParams, EReport::Bug},
                                        {NO_WAREHOUSE, WarehouseSellVehicleExeErrorNoWarehouse, EReport::Bug},
                                        {NOT_FOUND, WarehouseSellVehicleExeErrorNotFound, EReport::Bug},
                                        {NO_ITEM, WarehouseSellVehicleExeErrorItem, EReport::Bug}}};

// NOT_IMPOUNDED is missing on purpose: OnUnimpoundSuccess takes it as a reason to correct the
// record.
const ReplyLadder UNIMPOUND_LADDER{
    .Function = API::WarehouseUnimpoundVehicle,
    .Errors = {WarehouseUnimpoundVehicleError, WarehouseUnimpoundVehicleExeError,
               WarehouseUnimpoundVehicleExeErrorReturnInt, WarehouseUnimpoundVehicleExeErrorReturnJson},
    .Codes = {{0, WarehouseUnimpoundVehicleExeErrorParams, EReport::Bug},
              {1, WarehouseUnimpoundVehicleExeErrorWrongParams, EReport::Bug},
              {NO_WAREHOUSE, WarehouseUnimpoundVehicleExeErrorNoWarehouse, EReport::Bug},
              {NOT_FOUND, WarehouseUnimpoundVehicleExeErrorNotFound, EReport::Bug}},
    .NotEnough = {WarehouseUnimpoundVehicleNotEnoughMoney, WarehouseUnimpoundVehicleNotEnoughCoins},
    .bReadsPenalty = true};

// As with the impound, NOT_IMPOUNDED is left to the handler. The handler reads nothing from this
// reply but its code.
const ReplyLadder ABANDON_LADDER{
    .Function = API::WarehouseAbandonVehicle,
    .Errors = {WarehouseAbandonVehicleError, WarehouseAbandonVehicleExeError, WarehouseAbandonVehicleExeErrorReturnInt,
               WarehouseAbandonVehicleExeErrorReturnIntParse},
    .Codes = {{0, WarehouseAbandonVehicleExeErrorParams, EReport::Bug},
              {1, WarehouseAbandonVehicleExeErrorWrongParams, EReport::Bug},
              {NO_WAREHOUSE, WarehouseAbandonVehicleExeErrorNoWarehouse, EReport::Bug},
              {NOT_FOUND, WarehouseAbandonVehicleExeErrorNotFound, EReport::Bug}}};

AccountManager::Warehouse& MyWarehouse() {
    return Account().MyWarehouse;
}

bool OnBuySuccess(const Vehicle& model, const Action& onChanged, const Reply& reply, const Purchase& purchase) {
    // A purchase is recognised by the new vehicle's ID, not by a code. Without one the function
    // leaves before Pay, so the player isn't charged.
    const auto instanceID = reply.Text(JsonKeys::InstanceID);
    if (!instanceID) return false;
    purchase.Pay();
    MyWarehouse().NewVehicle(*instanceID, model.ID);
    ShowBought(model, WarehouseBuyVehicleSuccess);
    onChanged();
    return true;
}

bool OnSellSuccess(const Transport& vehicle, const Action& onChanged, const Reply& reply) {
    if (reply.Code() == DONE) {
        // The reply's amount isn't read: the price is worked out here, by the same function that
        // the panel showed it with. `vehicle` is the copy bound at the click, so removing the
        // original from the garage doesn't touch it.
        Account().UpdateMoney(SalePriceOf(vehicle));
        MyWarehouse().RemoveVehicle(vehicle.ID);
        ShowDone(WarehouseSellVehicleSuccess, Sounds::Sell);
    } else if (const auto until = reply.Get<DateTime>(JsonKeys::ImpoundTime)) {
        // The sale fell through because the vehicle has been impounded. Both fees are then
        // required, as this garage takes money and coins. The function still returns true after
        // `onChanged`, so that the list shows the impound.
        const Prices_Json fee{reply.Require<int64_t>(JsonKeys::Fee), reply.Require<int>(JsonKeys::FeeCoins)};
        MyWarehouse().ImpoundVehicle(vehicle.ID, *until, fee);
        ShowOutcome(WarehouseSellVehicleExeErrorImpounded);
    } else {
        return false;
    }
    onChanged();
    return true;
}

// The purchase is paid only on DONE. If the vehicle turns out to be free already, it is released
// at no cost.
bool OnUnimpoundSuccess(const std::string& id, const Action& onChanged, const Reply& reply, const Purchase& purchase) {
    if (reply.Code() == DONE) {
        purchase.Pay();
        ShowDone(WarehouseUnimpoundVehicleSuccess, Sounds::Unimpound);
    } else if (reply.Code() == NOT_IMPOUNDED) {
        ShowOutcome(WarehouseUnimpoundVehicleExeErrorNotImpounded);
    } else {
        return false;
    }
    // Shared by both outcomes above; an unknown code has returned by now and leaves the vehicle
    // impounded.
    MyWarehouse().ReleaseVehicle(id);
    onChanged();
    return true;
}

// A vehicle that isn't impounded stays in the garage and is only marked as free, so a stale list
// can't cost the player one.
bool OnAbandonSuccess(const std::string& id, const Action& onChanged, const Reply& reply) {
    if (reply.Code() == DONE) {
        MyWarehouse().RemoveVehicle(id);
        ShowDone(WarehouseAbandonVehicleSuccess, Sounds::Abandon);
    } else if (reply.Code() == NOT_IMPOUNDED) {
        MyWarehouse().ReleaseVehicle(id);
        ShowOutcome(WarehouseAbandonVehicleExeErrorNotImpounded);
    } else {
        return false;
    }
    onChanged();
    return true;
}

// The garage of the player's own warehouse, paid for with their money or coins.
class WarehouseGarageUI : public TransportGarageUI {
    // Both parts of the fee are passed on, where the gang's garage fills in the money alone. The
    // sorted IDs must all be in the map, or `at` throws.
    std::vector<Transport> Vehicles() const override {
        std::vector<Transport> vehicles;
        for (const std::string& id : MyWarehouse().Garage_SortedByDate) {
            const WarehouseGarageInstance& own = MyWarehouse().Garage.at(id);
            vehicles.push_back({id, own.ItemID, own.bIsImpounded, own.ImpoundTime, own.UnimpoundFee});
        }
        return vehicles;
    }

    int GarageLimit() const override { return Account().WarehouseData.GarageLimit; }
    bool TakesCoins() const override { return true; }

    // Only the room is tested here, with the last place still free to fill: 4 of 5 passes, 5 of 5
    // doesn't. Funds are left to the payment step, whose ladder has the popups for too little
    // money or coins.
    void BuyVehicle(const Vehicle& model, Action onChanged) override {
        if (std::ssize(MyWarehouse().Garage) >= GarageLimit())
            return ShowOutcome(WarehouseBuyVehicleExeErrorGarageFull);
        Buy(BUY_LADDER, {model.ItemName, model.GetPrices(Account())}, {{"ItemID", model.ID}},
            std::bind_front(OnBuySuccess, model, onChanged));
    }

    void SellVehicle(const Transport& vehicle, Action onChanged) override {
        // The whole vehicle is copied into the question, because the handler needs its ItemID for
        // the price as well as its ID.
        AskFirst(AreYouSureSellVehicle, [=] {
            SELL_LADDER.Send({{"ID", vehicle.ID}}, std::bind_front(OnSellSuccess, vehicle, onChanged));
        });
    }

    // No separate question is asked, as the payment dialog serves as one. The impound time goes
    // along with both prices, and neither the time nor the funds are tested here. The handler is
    // bound to the ID and `onChanged`; the reply and the purchase are added when it is called.
    void UnimpoundVehicle(const Transport& vehicle, Action onChanged) override {
        Buy(UNIMPOUND_LADDER, {"shop_release", vehicle.UnimpoundFee, false, vehicle.ImpoundTime}, {{"ID", vehicle.ID}},
            std::bind_front(OnUnimpoundSuccess, vehicle.ID, onChanged));
    }

    void Abandon(const Transport& vehicle, Action onChanged) override {
        // The ID is enough here, since no price has to be worked out afterwards.
        AskFirst(AreYouSureAbandonVehicle, [id = vehicle.ID, onChanged] {
            ABANDON_LADDER.Send({{"ID", id}}, std::bind_front(OnAbandonSuccess, id, onChanged));
        });
    }
};
REGISTER_COMPONENT(WarehouseGarageUI);

}  // namespace
}  // namespace game
