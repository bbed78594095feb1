#include "game/frame/world/Opener.h"

#include "engine/templates/Fields.h"
#include "game/frame/ui/UIManager.h"

namespace game {

void OpenedScreen::Close() {
    IngameUI->Close();
}

void OpenedScreen::Describe(Fields& fields) {
    HANDLERS(OnClick_Close);
}

void Opener::Open() {
    UIManager::OpenScreen<OpenedScreen>(Opens.Key, [opener = Ref(this)](OpenedScreen& screen) {
        if (!opener) return screen.Owner().Destroy();
        opener->UI = &screen;
        screen.IngameUI = opener;
        screen.Hud = {EHud::MenuBar};
        if (opener->bHidesPenalty) UIManager::HideHospitalJailTime();
        screen.Initialize();
        opener->OnOpened();
    });
}

void Opener::Close() {
    if (!UI) return;
    std::exchange(UI, nullptr)->Owner().Destroy();
    if (bHidesPenalty) UIManager::CheckHospitalJailTime();
    OnClosed();
}

// A penalty can take the player elsewhere while the screen is open.
void Opener::OnDestroyed() {
    if (UI) UI->Owner().Destroy();
}

void Opener::Describe(Fields& fields) {
    FIELDS(Opens, bHidesPenalty);
}
REGISTER_COMPONENT(Opener, .ImpliedBy = "opens");

}  // namespace game
