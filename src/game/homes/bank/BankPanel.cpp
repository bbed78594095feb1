#include "game/homes/bank/BankPanel.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/ui/Forms.h"
#include "rules/homes/Bank.h"

namespace game {

void BankPanel::Open(Action backToMenu) {
    BackToMenu = std::move(backToMenu);
    Clearing(Inputs)();
    OnOpened();
}

Action BankPanel::Clearing(std::vector<Ref<InputField>> inputs) {
    return [inputs = std::move(inputs)] {
        for (const Ref<InputField>& input : inputs) {
            if (input) input->SetTextWithoutNotify({});
        }
    };
}

std::optional<int64_t> BankPanel::ReadAmount(InputField& input, std::string_view belowMinimum) {
    const int64_t amount = TypedAmount(input);
    if (amount >= MIN_BANK_AMOUNT) return amount;
    amount > 0 ? ShowOutcome(belowMinimum) : ShowOutcome(PopupKeys::InvalidAmountofMoney, Clearing({&input}));
    return std::nullopt;
}

bool BankPanel::CheckPin(InputField& input, std::string_view invalid) {
    if (IsPin(input.GetText())) return true;
    ShowOutcome(invalid, Clearing({&input}));
    return false;
}

void BankPanel::ShowNoAccount(const Action& backToMenu) {
    Account().bHasBankAccount = false;
    ShowOutcome(PopupKeys::BankNoAccount, backToMenu);
}

void BankPanel::Describe(Fields& fields) {
    FIELDS(Inputs);
}

}  // namespace game
