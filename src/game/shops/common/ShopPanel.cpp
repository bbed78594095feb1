#include "game/shops/common/ShopPanel.h"

#include "engine/ui/CanvasGroup.h"
#include "game/shops/common/ShopScreen.h"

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

}  // namespace game
