#pragma once

#include "rules/Protocol.h"

// Reads what a login brought into the account, the title data first. Both throw DataError when a key that cannot be
// done without is missing or unreadable; any other key that cannot be read counts as absent.
namespace game {

class AccountManager;

void LoadTitleData(AccountManager& account, const rules::PlayerInfo& info);
void LoadPlayerData(AccountManager& account, const rules::PlayerInfo& info);

}  // namespace game
