#include "game/casino/CasinoTable.h"

#include "engine/input/Input.h"
#include "engine/templates/Fields.h"
#include "game/frame/world/CameraController.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {

void CasinoTable::OnClick(const TapHit&) {
    if (bIsSelected) return;
    bIsSelected = true;
    PreviousCamLocation = GameManager::Instance->CamController->GetCameraLocation();
    PreviousCamSize = GameManager::Instance->CamController->GetCameraSize();
    Walk({View->Position().XY(), PreviousCamLocation.z}, CamSize,
         [type = FirstVisit] { UIManager::ShowTutorial(type); });
    OnOpened();
}

// The way out is in the world, where no key reaches it.
void CasinoTable::OnFrame() {
    const bool bCanLeave = bIsSelected && !UIManager::IsBlockingInput() && !UIManager::IsStatsOpen();
    if (bCanLeave && Input::WasKeyPressed("Escape")) OnClick_Close();
}

void CasinoTable::OnClick_Close() {
    if (IsSpinning()) return;
    bIsSelected = false;
    Walk(PreviousCamLocation, PreviousCamSize);
}

void CasinoTable::Walk(Vec3 camLocation, float camSize, Action onArrival) {
    View->SetActive(bIsSelected);
    PlayButtonHighlighter->ToggleHighlight(bIsSelected);
    UIManager::BlackScreen();
    Hud = bIsSelected ? HudHold{EHud::MenuBar} : HudHold{};

    GameManager& director = *GameManager::Instance;
    director.CamController->CutTo(camLocation, camSize);
    director.FootstepsSFX(true, std::move(onArrival));
}

void CasinoTable::Describe(Fields& fields) {
    FIELDS(PlayButtonHighlighter, View, CamSize, FirstVisit);
    HANDLERS(OnClick_Close);
}

}  // namespace game
