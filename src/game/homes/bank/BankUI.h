#pragma once

#include <optional>

#include "game/frame/text/LocalizedText.h"
#include "game/stage/world/Opener.h"

namespace game {

class BankPanel;

// The teller's screen: the player's balance over either the menu of operations or the form of one of them.
class BankUI : public OpenedScreen {
public:
    // Shows the menu that goes with the state of the account.
    void BankOperationsMenu();

    void Describe(Fields& fields) override;

private:
    void Initialize() override;
    void OnFrame() override;
    void ShowOnly(const Object& panel);
    void OpenForm(BankPanel& form);

    void OnClick_OpenAccount() { OpenForm(*OpenAccount); }
    void OnClick_DepositMoney() { OpenForm(*DepositMoney); }
    void OnClick_TransferMoney() { OpenForm(*TransferMoney); }
    void OnClick_ChangePassword() { OpenForm(*ChangePassword); }
    void OnClick_Back();

    Ref<TextComponent> HolderText, BalanceText;
    Ref<Object> Opening, Opening_HasBankAccount, Opening_NoBankAccount, Opening_NotEnoughLevel;
    Ref<LocalizedText> Opening_NoBankAccountDescText, Opening_NotEnoughLevelDescText;
    Ref<BankPanel> OpenAccount, DepositMoney, TransferMoney, ChangePassword;

    std::optional<int64_t> ShownBalance;
};

// "5%".
std::string TaxRateText();

}  // namespace game
