#pragma once

#include <optional>

#include "game/frame/Game.h"

namespace engine {
class Button;
class CanvasGroup;
class Label;
}  // namespace engine

namespace game {

class Countdown;
class LocalizedText;

// The dialog in which the player chooses between money and coins. It checks that the price can be met and runs the
// caller's action; it charges nothing, and stays open until it is hidden. Features reach it through Purchase.h.
class Payment : public Component {
public:
    // Until `moneyTime`, a countdown takes the place of the money price. `purpose` is as for `PaymentOffer`.
    void Show(int64_t money, int coins, bool bCoinsOnly, Action onClickedMoney, Action onClickedCoins,
              std::optional<DateTime> moneyTime = {}, const std::string& purpose = {});
    void Hide();

    void Describe(Fields& fields) override;

    bool bIsOpen = false;

private:
    void OnCreated() override { Hide(); }
    void OnFrame() override;

    void OnClick_Money();
    void OnClick_Coins();
    void OnClick_Close() { Hide(); }

    void OfferMoney();
    void ShowBalances();

    Ref<CanvasGroup> PaymentCanvas;
    Ref<Label> PurposeText;
    Ref<Label> MoneyText;
    Ref<Label> CoinsText;
    Ref<LocalizedText> MoneyBalanceText;
    Ref<LocalizedText> CoinsBalanceText;
    // One that could do nothing is disabled.
    Ref<Button> MoneyButton, CoinsButton;
    Ref<Countdown> CountdownTimer;
    Ref<Object> MoneyLock;

    int64_t Money = 0;
    int Coins = 0;
    Action OnClickedMoney;
    Action OnClickedCoins;
};

}  // namespace game
