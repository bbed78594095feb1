#include <algorithm>
#include <ranges>

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/ui/Prize.h"
#include "game/stage/ui/UIManager.h"
#include "game/trading/market/TradeReplies.h"
#include "game/trading/market/TradeUI.h"
#include "rules/trading/Transports.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace PopupKeys;

const ReplyLadder BUY_LADDER{
    .Function = API::SmugglingBuy,
    .Errors = {SmugglingBuyError, SmugglingBuyExeError, SmugglingBuyExeErrorReturnInt, SmugglingBuyExeErrorReturnJson},
    .Codes = {{0, SmugglingBuyExeErrorParams, EReport::Bug},
              {1, SmugglingBuyExeErrorWrongParams, EReport::Bug},
              {SmugglingBuyReply::NO_UNIT, SmugglingBuyExeErrorNoUnit, EReport::Bug},
              {SmugglingBuyReply::NO_WAREHOUSE, SmugglingBuyExeErrorNoWarehouse, EReport::Bug},
              {SmugglingBuyReply::INVENTORY_FULL, SmugglingBuyInventoryFull}},
    .NotEnough = {SmugglingBuyNotEnoughMoney},
    .bReadsPenalty = true};

const ReplyLadder SELL_LADDER{
    .Function = API::SmugglingSell,
    .Errors = {SmugglingSellError, SmugglingSellExeError, SmugglingSellExeErrorReturnInt,
               SmugglingSellExeErrorReturnJson, SmugglingSellExeErrorReturnJsonInt,
               SmugglingSellExeErrorReturnJsonIntParse},
    .Codes = {{0, SmugglingSellExeErrorParams, EReport::Bug},
              {1, SmugglingSellExeErrorWrongParams, EReport::Bug},
              {SmugglingSellReply::NO_UNIT, SmugglingSellExeErrorNoUnit, EReport::Bug},
              {SmugglingSellReply::NO_WAREHOUSE, SmugglingSellExeErrorNoWarehouse, EReport::Bug},
              {SmugglingSellReply::STOCK_SHORT, SmugglingSellExeErrorLimit, EReport::Bug},
              {SmugglingSellReply::NO_VEHICLE, SmugglingSellExeErrorNoVehicle},
              {SmugglingSellReply::OVERLOADED, SmugglingSellExeErrorCapacity, EReport::Bug},
              {SmugglingSellReply::NO_ITEM, SmugglingSellExeErrorItems, EReport::Bug},
              {SmugglingSellReply::NO_TRANSPORT_DATA, SmugglingSellExeErrorIndex, EReport::Bug}},
    .bReadsPenalty = true};

Cargo Stock() {
    return CargoOf(Account().MyWarehouse);
}

auto Vehicles() {
    return Account().MyWarehouse.Garage | std::views::values;
}

// The one that is seen on the road: the largest that is free.
std::string LeadVehicle() {
    const auto unitsOf = [](const auto& vehicle) { return HaulCapacity(Account(), std::span(&vehicle, 1)); };
    return std::ranges::max(Vehicles(), {}, unitsOf).ItemID;
}

bool OnBuySuccess(const Order& order, const TradeUI::Updates& screen, const Reply& reply) {
    if (reply.Code() == SmugglingBuyReply::OVER_LIMIT) {
        const int64_t room = Account().WarehouseData.InventoryLimit - CountOf(Stock());
        ShowOutcome(SmugglingBuyInventoryLimit, {}, {Format(Formats::Number, room)});
        return true;
    }
    if (reply.Code() != SmugglingBuyReply::BOUGHT) return HandleNewPrices(reply, screen.Redraw);
    Account().UpdateMoney(-order.Total, false, true);
    SetCargo(Account().MyWarehouse, Joined(Stock(), order.Amounts));
    screen.AfterPurchase();
    ShowPurchased(SmugglingBuySuccess);
    return true;
}

// The earning, and for a delivery that was caught what was seized of each good.
FormatArguments Tally(const Reply& reply, bool bIsCaught) {
    FormatArguments tally{Format(Formats::Money, reply.Require<int64_t>(JsonKeys::Earning))};
    if (!bIsCaught) return tally;
    for (const std::string_view good : SMUGGLING_TRADE.Goods) {
        tally.push_back(InUnits(reply.Require<int>(good)));
    }
    return tally;
}

void Settle(const Order& order, DeliveryRun run, const TradeUI::Updates& screen, const Reply& reply) {
    AccountManager& account = Account();
    run.bIsCaught = reply.ResultCode() == SmugglingSellReply::CAUGHT;
    const FormatArguments tally = Tally(reply, run.bIsCaught);

    // The popup tells of the earning, so the HUD announces only the card.
    const auto earning = reply.Require<int64_t>(JsonKeys::Earning);
    account.UpdateMoney(earning, false);
    ActivityResult result = BookRewards(reply, ECardType::CrimeWin);
    result.Take = earning;
    result.Verdict = run.bIsCaught ? Headlines::WentWrong : Headlines::WellDone;
    if (run.bIsCaught) account.MyWarehouse.RefreshGarage(reply.Part(JsonKeys::Garage));
    SetCargo(account.MyWarehouse, Without(Stock(), order.Amounts));
    BookCooldown(account.NextTimes.Smuggling, account.CooldownTimes.Smuggling, Notifications::SMUGGLING);
    screen.AfterDelivery();

    run.Play(
        [tally, result, news = run.bIsCaught ? BadNews(SmugglingSellCaughtSuccess) : GoodNews(SmugglingSellSuccess)] {
            ReturnFromDelivery();
            UIManager::SpawnPopup(
                news, [result] { UIManager::SpawnResultUI(result); }, tally);
        });
}

bool OnSellSuccess(const Order& order, const DeliveryRun& run, const TradeUI::Updates& screen, const Reply& reply) {
    if (reply.ResultCode() == SmugglingSellReply::CAUGHT || reply.ResultCode() == SmugglingSellReply::DELIVERED) {
        Settle(order, run, screen, reply);
    } else if (const auto wait = reply.Duration(JsonKeys::Time); wait && !reply.Has(JsonKeys::Result)) {
        BookCooldown(Account().NextTimes.Smuggling, *wait, Notifications::SMUGGLING);
        screen.StartTimers();
        ShowTooSoon(SmugglingSellTime, Account().NextTimes.Smuggling);
    } else {
        return HandleNewPrices(reply, screen.Redraw);
    }
    return true;
}

// The player's own trade, paid for with their own money and hauled by all the warehouse's free vehicles together.
class SmugglingUI : public TradeUI {
    Books ReadBooks() const override {
        const SmugglingPrices_Json& prices = Account().SmugglingPrices;
        return {MarketOf(prices),         prices.Month, prices.Day, Stock(), Account().WarehouseData.InventoryLimit,
                Account().GetTotalMoney()};
    }

    int64_t MaxCapacity() const override { return HaulCapacity(Account(), Vehicles()); }

    void SendPurchase(const Order& order) override {
        if (WarnIfUnaffordable(order,
                               {SmugglingBuyInventoryFull, SmugglingBuyInventoryLimit, SmugglingBuyNotEnoughMoney}))
            return;
        const Updates screen = ScreenUpdates();
        BUY_LADDER.Send(order.ToArguments(SMUGGLING_TRADE), std::bind_front(OnBuySuccess, order, screen),
                        screen.Redraw);
    }

    void SendDelivery(const Order& order) override {
        if (WarnIfTooSoon(SmugglingSellTime)) return;
        if (Vehicles().empty()) return ShowOutcome(SmugglingSellExeErrorNoVehicle);
        if (!Covers(Stock(), order.Amounts)) return ShowOutcome(SmugglingSellInventory);
        if (CountOf(order.Amounts) > MaxCapacity()) return ShowOutcome(SmugglingSellExceedLimit);
        const DeliveryRun run{Sounds::Smuggling, LeadVehicle()};
        SELL_LADDER.Send(order.ToArguments(SMUGGLING_TRADE),
                         std::bind_front(OnSellSuccess, order, run, ScreenUpdates()));
    }
};
REGISTER_COMPONENT(SmugglingUI);

}  // namespace
}  // namespace game
