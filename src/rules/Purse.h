#pragma once

#include <cstdint>

#include "rules/Limits.h"
#include "rules/Prices.h"
#include "rules/records/PlayerRecords.h"

namespace rules {

// Everything a player can pay with. Each change stays within the limits and returns what really moved.
struct Purse {
    Money_Json Money;
    SafeCapacity_Json SafeCapacity;
    std::int64_t Bank = 0;
    int Coins = 0;

    std::int64_t GetTotalMoney() const { return SaturatingAdd(SaturatingAdd(Money.Cash, Money.Safe), Bank); }

    // A gain fills the home safe before it goes to cash. A loss takes cash, then the safe, then the bank if allowed.
    std::int64_t AddMoney(std::int64_t amount, bool bBankAccount = false);
    std::int64_t AddToBank(std::int64_t amount);
    int AddCoins(int amount);

    // Purchases may draw on the bank.
    bool CanPay(const Prices_Json& prices, EPaymentMethod method) const;
    void Pay(const Prices_Json& prices, EPaymentMethod method);

    bool operator==(const Purse&) const = default;
};

}  // namespace rules
