#pragma once

#include <algorithm>
#include <cstdint>
#include <string>
#include <string_view>

#include "rules/Tuning.h"

// The bank's terms, and the answers of its functions that the game acts on.
namespace rules {

// The least that can be deposited or transferred.
inline constexpr std::int64_t MIN_BANK_AMOUNT = 100;
// There is only one kind of deposit.
inline constexpr int DEPOSIT_TYPE = 0;

struct OpenAccountCode {
    enum : int { LevelTooLow = 2, AlreadyHave, Opened };
};
struct ChangePinCode {
    enum : int { NoAccount = 2, WrongPin, Changed };
};
struct TransferCode {
    enum : int { ToSelf = 2, NoReceiver, ReceiverHasNoAccount, NoAccount, WrongPin, ReceiverFull, LevelTooLow };
};
struct DepositCode {
    enum : int { NoAccount = 2 };
};

// These two come under "Result".
struct DepositResult {
    enum : int { OverWhatIsLeft, OverLimit, AccountFull, MoneyShort, Deposited };
};
struct TransferResult {
    enum : int { MoneyShort, Transferred };
};

// What another player has transferred or, without a name, has lost by attacking the player.
struct Gift_Json {
    std::string Name;
    std::int64_t Money = 0;
};
BOOST_DESCRIBE_STRUCT(Gift_Json, (), (Name, Money))

constexpr bool IsPin(std::string_view text) {
    constexpr std::size_t PIN_LENGTH = 4;
    return text.size() == PIN_LENGTH && std::ranges::all_of(text, [](char c) { return c >= '0' && c <= '9'; });
}

// What of a deposit reaches the account.
inline std::int64_t AfterTax(const Tuning& tuning, std::int64_t deposit) {
    return deposit - PercentOf(tuning.Rates.TaxRate, deposit);
}

}  // namespace rules
