#include "game/shops/common/TakeNickname.h"

#include "game/account/calls/ReplyLadder.h"
#include "rules/shops/Nickname.h"

namespace game {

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
