#include "rules/Purse.h"

#include <algorithm>

#include "rules/Limits.h"

namespace rules {

std::int64_t Purse::AddMoney(std::int64_t amount, bool bBankAccount) {
    std::int64_t moved = 0;
    if (amount > 0) {
        // A safe that holds more than it should spills its excess into the cash.
        moved += AddClamped(Money.Safe, amount, 0, std::max<std::int64_t>(SafeCapacity.Capacity, 0));
        moved += AddClamped(Money.Cash, SaturatingAdd(amount, -moved), 0, MAX_MONEY);
    } else if (amount < 0) {
        moved += AddClamped(Money.Cash, amount, 0, MAX_MONEY);
        moved += AddClamped(Money.Safe, amount - moved, 0, MAX_MONEY);
        if (bBankAccount) moved += AddToBank(amount - moved);
    }
    return moved;
}

std::int64_t Purse::AddToBank(std::int64_t amount) {
    return AddClamped(Bank, amount, 0, MAX_MONEY);
}

int Purse::AddCoins(int amount) {
    return AddClamped(Coins, amount, 0, MAX_COINS);
}

bool Purse::CanPay(const Prices_Json& prices, EPaymentMethod method) const {
    return method == EPaymentMethod::Coins ? Coins >= prices.Coins : GetTotalMoney() >= prices.Money;
}

void Purse::Pay(const Prices_Json& prices, EPaymentMethod method) {
    if (method == EPaymentMethod::Coins) {
        AddCoins(-prices.Coins);
    } else {
        AddMoney(-prices.Money, true);
    }
}

}  // namespace rules
