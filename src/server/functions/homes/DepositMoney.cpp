#include "rules/homes/Bank.h"
#include "server/runner/Function.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"

namespace server {
namespace {

void RefuseOverLimit(const Deposit_Json& window, bool bOpensWindow, std::int64_t amount) {
    if (amount <= window.Limit - window.Amount) return;
    Refuse({{JsonKeys::Result, bOpensWindow ? DepositResult::OverLimit : DepositResult::OverWhatIsLeft},
            {JsonKeys::Limit, window.Limit},
            {JsonKeys::Amount, window.Amount}});
}

Reply DepositMoney(Call& call) {
    call.Arguments.Int("Type", DEPOSIT_TYPE, DEPOSIT_TYPE);
    const std::int64_t amount = call.Arguments.Long("Amount", MIN_BANK_AMOUNT);
    const std::int64_t net = AfterTax(call.Tuning, amount);
    Player& player = call.Player;

    RefuseWithPenalty(call);
    RefuseIf(!player.bHasBankAccount, DepositCode::NoAccount);
    Deposit_Json& window = player.Deposit;
    const bool bOpensWindow = window.Time <= call.Now;
    if (bOpensWindow) window = {.Time = call.Now + call.Tuning.CooldownTimes.Deposit, .Limit = window.Limit};
    RefuseOverLimit(window, bOpensWindow, amount);
    const std::int64_t room = MAX_MONEY - player.Bank;
    RefuseIf(net > room, {{JsonKeys::Result, DepositResult::AccountFull}, {JsonKeys::Limit, room}});
    RefuseIf(player.Money.Cash + player.Money.Safe < amount,
             Reply{{JsonKeys::Result, DepositResult::MoneyShort}}.With(Shortfall(player, EPaymentMethod::Money)));

    player.AddMoney(-amount);
    player.AddToBank(net);
    window.Amount += amount;
    return {{JsonKeys::Result, DepositResult::Deposited}, {JsonKeys::Time, bOpensWindow}};
}

const Function FUNCTION{API::DepositMoney, DepositMoney};

}  // namespace
}  // namespace server
