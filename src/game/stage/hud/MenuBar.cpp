#include "game/stage/hud/MenuBar.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/stage/ui/UIManager.h"

namespace game {

void MenuBar::OnSetUp() {
    bIsShown &= Account().Tutorial1.bIsCompleted;
    CharMenu->SetVisible(bIsShown);
    CheckHints();
}

void MenuBar::ChangeVisibility(bool bIsVisible) {
    if (!Account().Tutorial1.bIsCompleted || std::exchange(bIsShown, bIsVisible) == bIsVisible) return;
    CharMenu->SetVisible(bIsVisible);
    bIsVisible ? UIManager::CheckHospitalJailTime() : UIManager::HideHospitalJailTime();
    if (bIsOpen) Close();
}

void MenuBar::Describe(Fields& fields) {
    FIELDS(CharMenu);
}

}  // namespace game
