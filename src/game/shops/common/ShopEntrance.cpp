#include "game/shops/common/ShopEntrance.h"

#include "engine/templates/Fields.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "game/stage/tutorial/TutorialManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {

using EMusicContext = SoundManager::EMusicContext;
ENUM_NAMES(EMusicContext, ARMORY, GARAGE, SHOPPING, BUY_VEHICLE, GANG, WAREHOUSE);

void ShopEntrance::OnOpened() {
    UIManager::CloseStats();
    if (TutorialText) UIManager::ShowTutorial(*TutorialText);
    GameManager::Instance->ChangeMusic(MusicContext);
    if (!CamLocation) return;

    const CameraController& camera = *GameManager::Instance->CamController;
    PreviousCamLocation = camera.GetCameraLocation();
    PreviousCamSize = camera.GetCameraSize();
    GameManager::Instance->FadeToView(*CamLocation, CamSize);
}

void ShopEntrance::OnClosed() {
    if (CamLocation) GameManager::Instance->FadeToView(PreviousCamLocation, PreviousCamSize);
    GameManager::Instance->DefaultMusic();
    if (NextTutorialStep) TutorialManager::Instance->MoveOnTo(*NextTutorialStep);
}

void ShopEntrance::Describe(Fields& fields) {
    Opener::Describe(fields);
    FIELDS(CamLocation, CamSize, MusicContext, TutorialText, NextTutorialStep);
}
REGISTER_COMPONENT(ShopEntrance);

}  // namespace game
