#pragma once

#include "game/account/AccountManager.h"

// What is worth doing at the bank. The teller and the map mark it, and the screen offers it.
namespace game::BankHints {

inline bool CanOpenAccount() {
    return Account().Level >= Account().LevelLimits.BankAccount && !Account().bHasBankAccount;
}

}  // namespace game::BankHints
