#include "game/account/calls/PlayerLookup.h"

#include "engine/text/Unicode.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/account/calls/ServerLink.h"
#include "game/frame/ui/SceneUI.h"

namespace game {

std::string TypedName(const InputField& input) {
    const std::string typed = input.GetText();
    std::string name;
    for (std::string_view rest = typed; !rest.empty();) {
        const char32_t letter = TakeCodePoint(rest);
        AppendUtf8(name, letter == U'İ' ? U'I' : letter == U'ı' ? U'i' : letter);
    }
    return name;
}

void PlayerLookup::Find(std::string_view name, std::function<void(const std::string&)> onFound,
                        Action afterNotFound) const {
    SceneUI::ShowLoading();
    Backend().FindPlayer(name, std::move(onFound), [popups = *this, afterNotFound](const backend::Error& error) {
        if (error.Code == EErrorCode::AccountNotFound) return ShowOutcome(popups.NotFound, afterNotFound);
        ShowOutcome(BadNews(popups.Failure));
    });
}

}  // namespace game
