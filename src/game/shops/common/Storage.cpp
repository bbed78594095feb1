#include "game/shops/common/Storage.h"

#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "rules/shops/Nickname.h"
#include "strings/Formats.h"

namespace game {

Storage Storage::Garage() {
    const auto& home = Account().SafehouseInventory;
    return {home.Garage, Account().InventoryLimits.GarageLimits.at(home.Level)};
}

Storage Storage::Armory() {
    const auto& home = Account().SafehouseInventory;
    return {home.Armory, Account().InventoryLimits.ArmoryLimits.at(home.Level)};
}

std::string Storage::Text() const {
    return Format(Formats::Ratio, Count, Limit);
}

bool TakeNickname(InputField& input, std::string_view refusal, std::optional<std::string>& nickname) {
    const std::string typed = input.GetText();
    if (!typed.empty() && !IsNickname(typed)) {
        ShowOutcome(refusal, Bound(&input, &InputField::SetTextWithoutNotify, ""));
        return false;
    }
    nickname = typed.empty() ? std::nullopt : std::optional(typed);
    return true;
}

}  // namespace game
