#pragma once

#include "engine/ui/controls/Button.h"
#include "game/frame/text/Countdown.h"
#include "game/stage/world/Opener.h"
#include "game/trading/market/OrderForm.h"

namespace game {

class TradeTerminal;

// The trading screen: a menu, the forms to buy and to deliver, the week's prices, and how it all works. What derives
// from it says whose goods and money these are, and deals with the server.
class TradeUI : public OpenedScreen {
public:
    // What a reply does to the screen. Each does nothing once the screen is gone.
    struct Updates {
        Action Redraw;
        Action AfterPurchase;
        Action AfterDelivery;
        Action StartTimers;
        Action Close;
    };

    void Describe(Fields& fields) override;

protected:
    // The trader's position, as the account has it now.
    struct Books {
        Market Prices;
        int PricesMonth = 0;
        int PricesDay = 0;
        Cargo Stock;
        int64_t InventoryLimit = 0;
        int64_t Capital = 0;
    };

    // The popups of a purchase that the game itself can tell will fail.
    struct PurchaseRefusals {
        std::string_view InventoryFull;
        std::string_view InventoryLimit;
        std::string_view NotEnoughMoney;
    };

    virtual Books ReadBooks() const = 0;
    // How much the next delivery can carry.
    virtual int64_t MaxCapacity() const = 0;
    // Neither gets an empty order.
    virtual void SendPurchase(const Order& order) = 0;
    virtual void SendDelivery(const Order& order) = 0;
    virtual void OnClick_Sell() { OpenForm(*Sell); }

    // True when it cannot be done, and the player has been told why.
    bool WarnIfUnaffordable(const Order& order, const PurchaseRefusals& refusals) const;
    bool WarnIfTooSoon(std::string_view popup) const;

    Updates ScreenUpdates();
    void TurnTo(Object& panel);
    void OpenForm(OrderForm& form);

    Ref<OrderForm> Sell;

private:
    void Initialize() override;
    TradeTerminal& Terminal() const;
    void Redraw();
    void NextTimeCountdown();
    Routine FollowPrices();
    void ShowOnly(Object& panel);

    void OnClick_Buy() { OpenForm(*Buy); }
    void OnClick_Tables() { TurnTo(Tables->Owner()); }
    void OnClick_Info() { TurnTo(*Info); }
    void OnClick_Back() { TurnTo(*Main); }
    void OnClick_Order() { SendPurchase(Buy->Entered()); }
    void OnClick_Deliver() { SendDelivery(Sell->Entered()); }

    Ref<Object> Main, Info, BackButton;
    Ref<OrderForm> Buy;
    Ref<PriceTables> Tables;
    Ref<TextComponent> CapitalMoneyText;
    std::vector<Ref<Quote>> TodaysQuotes;
    Ref<Button> SellButton;
    Ref<Countdown> NextTimeText;
    Ref<Object> Hint;
    Ref<LocalizedText> Info_InfoText;
};

}  // namespace game
