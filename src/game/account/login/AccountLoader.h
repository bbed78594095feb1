#pragma once

#include <functional>
#include <vector>

#include "rules/Protocol.h"

// Reads what a login brought into the account, the title data first. It is done in steps that are short enough for a
// phone's frame. They throw DataError when a key that cannot be done without is missing or unreadable; any other key
// that cannot be read counts as absent.
namespace game {

class AccountManager;

using LoadStep = std::function<void(AccountManager& account, const rules::PlayerInfo& info)>;
std::vector<LoadStep> TitleDataSteps();
std::vector<LoadStep> PlayerDataSteps();

}  // namespace game
