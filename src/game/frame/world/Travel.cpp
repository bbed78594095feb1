/*
 * Two tap handlers for getting about: one opens the map, the other moves the character and the
 * camera to another spot set in the template.
 */
#include "game/frame/world/Travel.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/avatar/Character.h"
#include "game/frame/GameManager.h"
#include "game/frame/ui/UIManager.h"
#include "game/frame/world/CameraController.h"
#include "game/map/Place.h"
#include "strings/Popup.h"

namespace game {

void Travel::OnClick(const TapHit&) {
    // Either warning returns before the map is touched, so no tutorial is shown either. Hospital
    // is tested first and wins if both flags are set.
    if (Account().bIsInHospital) return UIManager::Warn(PopupKeys::PenaltyWarningHospital);
    if (Account().bIsInJail) return UIManager::Warn(PopupKeys::PenaltyWarningJail);

    GameManager::Instance->OpenMap();
    GameManager::Instance->CurrentPlace->OnMapOpened();
    UIManager::ShowTutorial(ETutorialType::Map);
}
REGISTER_COMPONENT(Travel);

void Move::OnClick(const TapHit&) {
    GameManager& director = *GameManager::Instance;
    if (Account().bIsInHospital || Account().bIsInJail) {
        UIManager::StartFadeOutScreen();
    } else {
        UIManager::BlackScreen();
        director.FootstepsSFX(true);
    }
    // Character and camera are moved in the same tap, whichever screen effect was begun above.
    director.CurrentCharacter->UpdatePlacement(PlaceName);
    director.CamController->MoveCamera(CamLocation);
    director.CamController->ChangeSize(CamSize);
}

void Move::Describe(Fields& fields) {
    FIELDS(PlaceName, CamLocation, CamSize);
}
REGISTER_COMPONENT(Move);

}  // namespace game
