#include "game/shops/common/ShopPanel.h"

#include "engine/ui/CanvasGroup.h"
#include "game/frame/ui/UIManager.h"
#include "game/shops/common/ShopScreen.h"
#include "strings/Popup.h"

namespace game {

void ShopPanel::OnCreated() {
    Menu::OnCreated();
    Base = Owner().FindInParents<ShopScreen>();
    OnShowBegin = Bound(this, &ShopPanel::ResetUI);
}

void ShopPanel::OnFrame() {
    Menu::OnFrame();
    CanvasComponent->bBlocksTouches = bIsShown && !bIsMoving;
}

void ShopPanel::AskToSave(Action save, Action discard) {
    UIManager::ShowLoading();
    UIManager::SpawnQuestionPopup(PopupKeys::SaveChanges, std::move(save), std::move(discard));
}

}  // namespace game
