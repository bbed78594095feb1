#include "rules/homes/Bank.h"
#include "server/functions/homes/BankPin.h"
#include "server/runner/Function.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

Reply OpenBankAccount(Call& call) {
    const std::string pin = ReadPin(call, "Password");

    RefuseWithPenalty(call);
    RefuseIf(call.Player.bHasBankAccount, OpenAccountCode::AlreadyHave);
    RefuseIf(call.Level() < call.Tuning.LevelLimits.BankAccount, OpenAccountCode::LevelTooLow);

    SetPin(call, pin);
    call.Player.bHasBankAccount = true;
    return OpenAccountCode::Opened;
}

Reply BankChangePassword(Call& call) {
    const std::string oldPin = ReadPin(call, "OldPassword");
    const std::string newPin = ReadPin(call, "NewPassword");

    RefuseIf(!call.Player.bHasBankAccount, ChangePinCode::NoAccount);
    if (!TryPin(call, oldPin)) return ChangePinCode::WrongPin;

    SetPin(call, newPin);
    return ChangePinCode::Changed;
}

const Function OPEN{API::OpenBankAccount, OpenBankAccount};
const Function CHANGE_PIN{API::BankChangePassword, BankChangePassword};

}  // namespace
}  // namespace server
