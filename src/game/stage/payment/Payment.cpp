#include "game/stage/payment/Payment.h"

#include <algorithm>

#include "engine/templates/Fields.h"
#include "engine/text/Unicode.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "game/account/AccountManager.h"
#include "game/frame/text/Countdown.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/text/Phrases.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Formats.h"
#include "strings/Popup.h"

namespace game {
namespace {

constexpr int DEFAULT_TEXT_SIZE = 49;
constexpr int TEXT_SIZE_THRESHOLD = 15;
constexpr int SHRINK_PER_CHARACTER = 2;

constexpr Color ENOUGH_COLOR = Color::FromHex(0xc9c3d8);
constexpr Color SHORT_COLOR = Color::FromHex(0xff6b5e);

void ShowPrice(Label& label, std::string price) {
    const int excess = std::max(static_cast<int>(CountCodePoints(price)) - TEXT_SIZE_THRESHOLD, 0);
    label.SetFontSize(static_cast<float>(DEFAULT_TEXT_SIZE - SHRINK_PER_CHARACTER * excess));
    label.SetText(std::move(price));
}

void ShowBalance(LocalizedText& label, std::string balance, bool bIsEnough) {
    label.UpdateParameters({std::move(balance)});
    label.UpdateColor(bIsEnough ? ENOUGH_COLOR : SHORT_COLOR);
}

}  // namespace

void Payment::Show(int64_t money, int coins, bool bCoinsOnly, Action onClickedMoney, Action onClickedCoins,
                   std::optional<DateTime> moneyTime, const std::string& purpose) {
    const std::string* text = Localization::Find(purpose);
    PurposeText->SetLiteral(text ? *text : purpose);
    Money = bCoinsOnly ? 0 : money;
    Coins = coins;
    OnClickedMoney = std::move(onClickedMoney);
    OnClickedCoins = std::move(onClickedCoins);

    ShowPrice(*CoinsText, InCoins(Coins));
    ShowPrice(*MoneyText, std::string(Formats::EmptyField));
    MoneyButton->SetInteractable(false);
    CoinsButton->SetInteractable(Account().Coins >= Coins);
    MoneyLock->SetActive(true);
    CountdownTimer->Stop();
    if (!bCoinsOnly) CountdownTimer->Start(moneyTime.value_or(Time::Now()), Bound(this, &Payment::OfferMoney));
    ShowBalances();

    PaymentCanvas->SetVisible(true);
    bIsOpen = true;
}

void Payment::Hide() {
    OnClickedMoney = nullptr;
    OnClickedCoins = nullptr;
    CountdownTimer->Stop();
    PaymentCanvas->SetVisible(false);
    bIsOpen = false;
}

void Payment::OnFrame() {
    // A popup would cover half of it.
    if (bIsOpen) PaymentCanvas->Alpha = UIManager::IsShowingPopup() ? 0 : 1;
}

void Payment::OfferMoney() {
    ShowPrice(*MoneyText, Format(Formats::Money, Money));
    MoneyButton->SetInteractable(Account().GetTotalMoney() >= Money || Account().Coins >= Coins);
    MoneyLock->SetActive(false);
}

void Payment::ShowBalances() {
    const int64_t total = Account().GetTotalMoney();
    ShowBalance(*MoneyBalanceText, Format(Formats::Money, total), total >= Money);
    ShowBalance(*CoinsBalanceText, Format(Formats::Number, Account().Coins), Account().Coins >= Coins);
}

void Payment::OnClick_Money() {
    if (Account().GetTotalMoney() >= Money) {
        Invoke(OnClickedMoney);
    } else if (Account().Coins >= Coins) {
        UIManager::Warn(PopupKeys::EnoughCoins);
    }
}

void Payment::OnClick_Coins() {
    if (Account().Coins >= Coins) Invoke(OnClickedCoins);
}

void Payment::Describe(Fields& fields) {
    FIELDS(PaymentCanvas, PurposeText, MoneyText, CoinsText, MoneyBalanceText, CoinsBalanceText, MoneyButton,
           CoinsButton, CountdownTimer, MoneyLock);
    HANDLERS(OnClick_Money, OnClick_Coins, OnClick_Close);
}
REGISTER_COMPONENT(Payment);

}  // namespace game
