#include "game/homes/bank/BankUI.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/text/Phrases.h"
#include "game/homes/bank/BankHints.h"
#include "game/homes/bank/BankPanel.h"
#include "strings/Formats.h"
#include "strings/Localization.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr std::string_view NO_BALANCE = "bank_no_balance";

}  // namespace

std::string TaxRateText() {
    return Localization::Text(TextKeys::Percent, Account().Rates.TaxRate);
}

void BankUI::Initialize() {
    HolderText->SetLiteral(Account().CharacterName);
    BalanceText->SetText(Localization::Text(NO_BALANCE));
    Opening_NoBankAccountDescText->UpdateParameters({TaxRateText()});
    Opening_NotEnoughLevelDescText->UpdateParameters(NameAndNumberOfLevel(Account().LevelLimits.BankAccount));
    BankOperationsMenu();
}

// A refresh can bring another player's transfer at any time.
void BankUI::OnFrame() {
    if (!Account().bHasBankAccount || ShownBalance == Account().Bank) return;
    ShownBalance = Account().Bank;
    BalanceText->SetText(Format(Formats::Money, *ShownBalance));
}

void BankUI::BankOperationsMenu() {
    const bool bHasAccount = Account().bHasBankAccount;
    const bool bCanOpen = BankHints::CanOpenAccount();
    ShowOnly(*Opening);
    Opening_HasBankAccount->SetActive(bHasAccount);
    Opening_NoBankAccount->SetActive(bCanOpen);
    Opening_NotEnoughLevel->SetActive(!bHasAccount && !bCanOpen);
}

void BankUI::ShowOnly(const Object& panel) {
    for (Object* each : {Opening.Get(), &OpenAccount->Owner(), &DepositMoney->Owner(), &TransferMoney->Owner(),
                         &ChangePassword->Owner()}) {
        each->SetActive(each == &panel);
    }
}

void BankUI::OpenForm(BankPanel& form) {
    ShowOnly(form.Owner());
    form.Open(Bound(this, &BankUI::BankOperationsMenu));
    SoundManager::PlaySFX(Sounds::Select);
}

void BankUI::OnClick_Back() {
    BankOperationsMenu();
    SoundManager::PlaySFX(Sounds::Select);
}

void BankUI::Describe(Fields& fields) {
    OpenedScreen::Describe(fields);
    FIELDS(HolderText, BalanceText, Opening, Opening_HasBankAccount, Opening_NoBankAccount, Opening_NotEnoughLevel);
    FIELDS(Opening_NoBankAccountDescText, Opening_NotEnoughLevelDescText);
    FIELDS(OpenAccount, DepositMoney, TransferMoney, ChangePassword);
    HANDLERS(OnClick_OpenAccount, OnClick_DepositMoney, OnClick_TransferMoney, OnClick_ChangePassword, OnClick_Back);
}
REGISTER_COMPONENT(BankUI);

}  // namespace game
