/*
 * Handles taps on two kinds of spot: Travel leaves through the map, while Move shifts the
 * character and the camera within the place.
 */
#include "game/stage/world/Travel.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/avatar/Character.h"
#include "game/frame/world/CameraController.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {

void Travel::OnClick(const TapHit&) {
    // A true result ends the tap here, before the map opens or its tutorial shows.
    if (GameManager::WarnIfConfined()) return;

    GameManager::Instance->OpenMap();
    GameManager::Instance->CurrentPlace->OnMapOpened();
    UIManager::ShowTutorial(ETutorialType::Map);
}
REGISTER_COMPONENT(Travel);

void Move::OnClick(const TapHit&) {
    GameManager& director = *GameManager::Instance;
    if (Account().IsConfined()) {
        UIManager::StartFadeOutScreen();
    } else {
        // Black comes before the shift below, so the jump isn't seen. A confined player gets no
        // footsteps.
        UIManager::BlackScreen();
        director.FootstepsSFX(true);
    }
    director.CurrentCharacter->UpdatePlacement(PlaceName);
    director.CamController->CutTo(CamLocation, CamSize);
}

void Move::Describe(Fields& fields) {
    FIELDS(PlaceName, CamLocation, CamSize);
}
REGISTER_COMPONENT(Move);

}  // namespace game
