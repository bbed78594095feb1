#include "game/account/calls/PlayerLookup.h"

#include "game/account/calls/ReplyLadder.h"
#include "game/account/calls/ServerLink.h"
#include "game/frame/ui/SceneUI.h"

namespace game {

void PlayerLookup::Find(std::string_view name, std::function<void(const std::string&)> onFound,
                        Action afterNotFound) const {
    SceneUI::ShowLoading();
    Backend().FindPlayer(name, std::move(onFound), [popups = *this, afterNotFound](const backend::Error& error) {
        if (error.Code == EErrorCode::AccountNotFound) return ShowOutcome(popups.NotFound, afterNotFound);
        ShowOutcome(BadNews(popups.Failure));
    });
}

}  // namespace game
