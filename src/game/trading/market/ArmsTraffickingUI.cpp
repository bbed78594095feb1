#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/Phrases.h"
#include "game/trading/market/ArmsReplies.h"
#include "game/trading/market/TransportPicker.h"
#include "rules/gang/Gangs.h"
#include "rules/trading/Transports.h"
#include "strings/Formats.h"
#include "strings/Localization.h"
#include "strings/Sounds.h"

namespace game {
namespace {

using namespace PopupKeys;

// The gang's trade, paid for from its safe. A delivery begins with the choice of one of its vehicles.
class ArmsTraffickingUI : public TradeUI {
public:
    void Describe(Fields& fields) override {
        TradeUI::Describe(fields);
        FIELDS(VehicleSelection, ChanceofSuccessText);
        HANDLERS(OnClick_Select);
    }

private:
    Books ReadBooks() const override {
        const ArmsTraffickingPrices_Json& prices = Account().ArmsTraffickingPrices;
        const GangRecord& gang = MyGang();
        return {MarketOf(prices), prices.Month, prices.Day, CargoOf(gang.Inventory), ArmsLimit(Account(), gang.Level),
                gang.Safe.Money};
    }

    int64_t MaxCapacity() const override { return PayloadOf(Account(), ChosenVehicle.ItemID).CapacityBox; }

    void OnClick_Sell() override {
        VehicleSelection->Show(MyGang());
        TurnTo(VehicleSelection->Owner());
    }

    void OnClick_Select() {
        ChosenVehicle = *VehicleSelection->CurrentVehicleInstance();
        ChanceofSuccessText->SetText(AsPercent(ArmsChance(Account(), Account().Experience)));
        OpenForm(*Sell);
    }

    void SendPurchase(const Order& order) override {
        constexpr PurchaseRefusals REFUSALS{ArmsTraffickingBuyInventoryFull, ArmsTraffickingBuyInventoryLimit,
                                            ArmsTraffickingBuyNotEnoughMoney};
        const Updates screen = ScreenUpdates();
        if (ArmsReplies::BUY_LADDER.WarnIfForbidden(screen.Close) || WarnIfUnaffordable(order, REFUSALS)) return;
        ArmsReplies::BUY_LADDER.Send(order.ToArguments(ARMS_TRADE), std::bind_front(ArmsReplies::OnBuySuccess, screen),
                                     {screen.Redraw, screen.Close});
    }

    void SendDelivery(const Order& order) override {
        const GangRecord& gang = MyGang();
        if (WarnIfTooSoon(ArmsTraffickingSellTime) || ArmsReplies::SELL_LADDER.WarnIfForbidden(ScreenUpdates().Close))
            return;
        if (!Covers(CargoOf(gang.Inventory), order.Amounts)) return ShowOutcome(ArmsTraffickingSellInventory);
        if (CountOf(order.Amounts) > MaxCapacity()) return ShowOutcome(ArmsTraffickingSellExceedLimit);
        if (order.Total <= gang.Safe.Capacity - gang.Safe.Money) return SellArms(order);
        AskFirst(ArmsTraffickingSellSafeFull, Bound(this, &ArmsTraffickingUI::SellArms, order));
    }

    void SellArms(const Order& order) {
        Arguments arguments = order.ToArguments(ARMS_TRADE);
        arguments.Set("VehicleID", ChosenVehicle.ID);
        const DeliveryRun run{Sounds::ArmsTrafficking, ChosenVehicle.ItemID};
        const Updates screen = ScreenUpdates();
        const Action chooseAgain = Bound(this, &ArmsTraffickingUI::OnClick_Sell);
        ArmsReplies::SELL_LADDER.Send(arguments, std::bind_front(ArmsReplies::OnSellSuccess, run, screen, chooseAgain),
                                      {screen.Redraw, screen.Close});
    }

    Ref<TransportPicker> VehicleSelection;
    Ref<TextComponent> ChanceofSuccessText;

    GangGarageInstance ChosenVehicle;
};
REGISTER_COMPONENT(ArmsTraffickingUI);

}  // namespace
}  // namespace game
