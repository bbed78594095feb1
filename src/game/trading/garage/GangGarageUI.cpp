/*
 * Runs the gang's garage on the shared garage screen, with the gang's safe as the purse. A click
 * is first checked against the permission and the figures known here, then put to the player as a
 * question, and its "yes" sends the call. The reply goes to a handler that corrects the vehicle's
 * record and shows the popup; after that the gang's figures are booked and the panel is told to
 * redraw. A handler returns false for a result it doesn't know, and then nothing is booked or
 * redrawn by this path.
 */
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Telemetry.h"
#include "game/trading/garage/GangGarageLadders.h"
#include "game/trading/garage/TransportGarageUI.h"
#include "rules/gang/Gangs.h"
#include "rules/trading/Transports.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace PopupKeys;
using namespace GangGarageLadders;

// A reply without a result code also compares unequal to BOUGHT, so it returns false before
// anything is added. The new vehicle's ID comes from the server; the model gives only its ItemID.
bool OnGangBuy(const Vehicle& model, const Reply& reply) {
    if (reply.ResultCode() != GangBuyVehicleReply::BOUGHT) return false;
    MyGang().NewVehicle(reply.Require<std::string>(JsonKeys::InstanceID), model.ID);
    ShowBought(model, BuyVehicleGangSuccess);
    return true;
}

// SOLD and NOT_FOUND both mean that the gang no longer has the vehicle, so both remove it and only
// the popup differs. The price isn't added here, as the safe's figure comes with the gang's data.
bool OnGangSell(const std::string& id, const Reply& reply) {
    const bool bIsSold = reply.ResultCode() == GangSellVehicleReply::SOLD;
    if (!bIsSold && reply.ResultCode() != GangVehicleReply::NOT_FOUND) return false;
    MyGang().RemoveVehicle(id);
    bIsSold ? ShowDone(SellVehicleGangSuccess, Sounds::Sell) : ShowOutcome(SellVehicleGangExeErrorNotFound);
    return true;
}

// The server sends the time left, not a date, so it is added to the present: 10 minutes left at
// 12:00 gives 12:10. A vehicle that is no longer in the garage is skipped, but the popup and the
// report still follow. The panel keeps the button off while the time it knows is running, so this
// reply shows that the two sides disagree.
void HoldLonger(const std::string& id, TimeSpan timeLeft) {
    if (GangGarageInstance* vehicle = FindByID(MyGang().Garage, id)) vehicle->ImpoundTime = Time::Now() + timeLeft;
    ShowOutcome(UnimpoundVehicleGangExeErrorTime);
    Telemetry::SendBugReport(API::GangUnimpoundVehicle, UnimpoundVehicleGangExeErrorTime);
}

// Even the refusals return true, because each has corrected the local record and the list must be
// redrawn from it.
bool OnGangUnimpound(const std::string& id, const Reply& reply) {
    if (reply.ResultCode() == GangVehicleReply::NOT_FOUND) {
        MyGang().RemoveVehicle(id);
        ShowOutcome(UnimpoundVehicleGangExeErrorNotFound);
    } else if (reply.ResultCode() == GangUnimpoundReply::NOT_IMPOUNDED) {
        MyGang().ReleaseVehicle(id);
        ShowOutcome(UnimpoundVehicleGangExeErrorNotImpounded);
    } else if (reply.ResultCode() == GangUnimpoundReply::STILL_HELD) {
        HoldLonger(id, reply.Require<TimeSpan>(JsonKeys::Time));
    } else if (reply.ResultCode() == GangUnimpoundReply::RELEASED) {
        MyGang().ReleaseVehicle(id);
        ShowDone(PopupKeys::UnimpoundVehicleSuccess, Sounds::Unimpound);
    } else {
        return false;
    }
    return true;
}

// NOT_IMPOUNDED keeps the vehicle and only clears its impound, since just an impounded one can be
// abandoned. The other two results take it out of the garage.
bool OnGangAbandon(const std::string& id, const Reply& reply) {
    if (reply.ResultCode() == GangVehicleReply::NOT_FOUND) {
        MyGang().RemoveVehicle(id);
        ShowOutcome(AbandonVehicleGangExeErrorNotFound);
    } else if (reply.ResultCode() == GangAbandonReply::NOT_IMPOUNDED) {
        MyGang().ReleaseVehicle(id);
        ShowOutcome(AbandonVehicleGangExeErrorNotImpounded);
    } else if (reply.ResultCode() == GangAbandonReply::ABANDONED) {
        MyGang().RemoveVehicle(id);
        ShowDone(AbandonVehicleGangSuccess, Sounds::Abandon);
    } else {
        return false;
    }
    return true;
}

// The gang's garage, paid for from its safe, for members who have the permission.
class GangGarageUI : public TransportGarageUI {
    void Initialize() override {
        Hud = {EHud::MenuBar, EHud::Statistics};
        TransportGarageUI::Initialize();
        Account().Refresh.HurryData();
    }

    std::vector<Transport> Vehicles() const override {
        std::vector<Transport> vehicles;
        // The sorted IDs give the order that the base class promises. `at` throws for an ID that
        // the map lacks, so the two must be kept in step.
        for (const std::string& id : MyGang().Garage_SortedByDate) {
            const GangGarageInstance& own = MyGang().Garage.at(id);
            vehicles.push_back({id, own.ItemID, own.bIsImpounded, own.ImpoundTime, {.Money = own.UnimpoundFee}});
        }
        return vehicles;
    }

    int GarageLimit() const override { return GangGarageLimit(Account(), MyGang().Level); }
    std::optional<int64_t> Capital() const override { return MyGang().Safe.Money; }
    bool TakesCoins() const override { return false; }

    Action GoBack() { return Bound(this, &GangGarageUI::Close); }

    // The call, for a question's "yes". Every result that its handler knows brings the gang's figures too.
    Action Request(const GangLadder& ladder, Arguments arguments, ReplyLadder::Handler onReply, Action onChanged) {
        // The handler comes first, as it may add or remove the vehicle, then the gang's figures,
        // and last the redraw, which so sees both changes.
        const auto book = [onReply, onChanged](const Reply& reply) {
            if (!onReply(reply)) return false;
            BookGang(reply);
            onChanged();
            return true;
        };
        // The ladder is held by reference and must outlive the dialog, as the namespace's
        // constants do. The rest is copied, because this runs long after the click.
        return [&ladder, arguments, book, endings = GangLadder::Endings{onChanged, GoBack()}] {
            ladder.Send(arguments, book, endings);
        };
    }

    void BuyVehicle(const Vehicle& model, Action onChanged) override {
        if (BUY.WarnIfForbidden(GoBack())) return;
        // A full garage is refused at the limit itself: with 5 places, the fifth vehicle is the
        // last.
        if (std::ssize(MyGang().Garage) >= GarageLimit()) return ShowOutcome(BuyVehicleGangGarageFull);
        // A safe that holds exactly the price is enough: 1000 buys at 1000, 999 doesn't.
        if (MyGang().Safe.Money < model.GetPrices(Account()).Money) return ShowOutcome(BuyVehicleGangNotEnoughMoney);
        AskFirst(AreYouSureBuyVehicle,
                 Request(BUY, {{"ItemID", model.ID}}, std::bind_front(OnGangBuy, model), onChanged));
    }

    void SellVehicle(const Transport& vehicle, Action onChanged) override {
        if (SELL.WarnIfForbidden(GoBack())) return;
        const Action sell = Request(SELL, {{"ID", vehicle.ID}}, std::bind_front(OnGangSell, vehicle.ID), onChanged);
        const int64_t price = SalePriceOf(vehicle);
        // What the safe can still take. With a capacity of 10000 and 9000 inside, room is 1000, so
        // a vehicle worth 1500 brings up a second question that names both sums. A "yes" there
        // sells it all the same. Both figures are those of the click, not of the answer.
        const int64_t room = MyGang().Safe.Capacity - MyGang().Safe.Money;
        AskFirst(AreYouSureSellVehicle, [=] {
            if (price <= room) return sell();
            AskFirst(SellVehicleGangSafeLimit, sell, {Format(Formats::Money, room), Format(Formats::Money, price)});
        });
    }

    void UnimpoundVehicle(const Transport& vehicle, Action onChanged) override {
        if (UNIMPOUND.WarnIfForbidden(GoBack())) return;
        // The impound time isn't tested here. The panel's button does that, and the server may
        // still answer STILL_HELD.
        if (MyGang().Safe.Money < vehicle.UnimpoundFee.Money) return ShowOutcome(UnimpoundVehicleGangNotEnoughMoney);
        AskFirst(AreYouSureUnimpound,
                 Request(UNIMPOUND, {{"ID", vehicle.ID}}, std::bind_front(OnGangUnimpound, vehicle.ID), onChanged));
    }

    void Abandon(const Transport& vehicle, Action onChanged) override {
        if (ABANDON.WarnIfForbidden(GoBack())) return;
        AskFirst(AreYouSureAbandonVehicle,
                 Request(ABANDON, {{"ID", vehicle.ID}}, std::bind_front(OnGangAbandon, vehicle.ID), onChanged));
    }
};
REGISTER_COMPONENT(GangGarageUI);

}  // namespace
}  // namespace game
