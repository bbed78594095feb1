#include "game/shops/common/ShopScreen.h"

#include "engine/templates/Fields.h"
#include "game/avatar/Extra.h"

namespace game {

void ShopScreen::Initialize() {
    Enter(Bound(this, &ShopScreen::Close));
}

void ShopScreen::Enter(Action onExit) {
    OnExit = std::move(onExit);
    if (Room) {
        Room->SetParent(nullptr);
        for (Extra* staff : Room->FindAllInChildren<Extra>()) staff->Initialize({});
    }
    FirstPanel->Show();
}

void ShopScreen::Dismiss(Menu& panel) {
    if (FirstPanel == &panel) panel.OnHideEnd = OnExit;
    panel.Hide();
}

void ShopScreen::SwitchTo(Menu& panel) {
    FirstPanel->OnHideEnd = Bound(&panel, &Menu::Show);
    panel.OnHideEnd = Bound(FirstPanel.Get(), &Menu::Show);
    FirstPanel->Hide();
}

void ShopScreen::OnDestroyed() {
    if (Room) Room->Destroy();
}

void ShopScreen::Describe(Fields& fields) {
    FIELDS(FirstPanel, Room);
}
REGISTER_COMPONENT(ShopScreen);

}  // namespace game
