/*
 * Sets up what the screens for players without a gang share: the name field, the level check, and
 * the way into a gang that the server already knows of.
 */
#include "game/gang/joining/OutsiderScreen.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Telemetry.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/text/Phrases.h"
#include "game/gang/Gang.h"
#include "game/map/Map.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {

void OutsiderScreen::Initialize() {
    const int limit = Account().LevelLimits.Gang;
    NotEnoughLevelText->UpdateParameters(NameAndNumberOfLevel(limit));
    // With a limit of 5, level 5 passes and level 4 does not. The override runs before the rest of
    // a derived Initialize, so it must not rely on that.
    if (Account().Level < limit) ShowNotEnoughLevel();
    // A gang may have let the player in.
    Account().Refresh.HurryData();
}

void OutsiderScreen::OnAlreadyIn(const AlreadyInPopups& popups) {
    UIManager::BlackScreen();
    // The popups are copied, as the answer may come after this returns; their views must point to
    // text that lives that long.
    Account().RefreshGang([popups](bool bHasGang) {
        if (bHasGang) GameManager::Instance->CurrentMap->OnRefreshGangData();
        Gang* place = Gang::Current();
        if (bHasGang && place) return place->Refresh([popups] { ShowOutcome(GoodNews(popups.AlreadyIn)); });
        // Reached when there is no gang after all, or no place to show it in.
        UIManager::StartFadeOutScreen();
        Telemetry::SendBugReport(popups.Function, popups.GetGang, Json());
        UIManager::Warn(popups.GetGang);
    });
}

void OutsiderScreen::Describe(Fields& fields) {
    OpenedScreen::Describe(fields);
    FIELDS(GangNameInput, NotEnoughLevel, NotEnoughLevelText);
}

}  // namespace game
