/*
 * Opens a member's screen in a fixed order, and checks a typed gang name.
 */
#include "game/gang/GangScreen.h"

#include "game/account/AccountManager.h"
#include "game/frame/ui/Forms.h"
#include "game/stage/ui/UIManager.h"
#include "rules/gang/Gangs.h"
#include "strings/Popup.h"

namespace game {

void GangScreen::Initialize() {
    // What is known is drawn first, so OnOpened finds a filled screen. Changes that the last call
    // brings in are drawn by UpdateDetails again, through Gang::OnGangChanged.
    UpdateDetails();
    OnOpened();
    Account().Refresh.HurryData();
}

Action GangScreen::Closer() {
    return Bound(this, [this] { Close(); });
}

bool WarnIfNoGangName(std::string_view name) {
    const auto fault = FindGangNameFault(name);
    if (fault)
        UIManager::Warn(fault == EGangNameFault::Length ? PopupKeys::InvalidGangNameLength
                                                        : PopupKeys::InvalidGangName);
    return fault.has_value();
}

}  // namespace game
