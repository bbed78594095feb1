/*
 * Ties a thing in the world to the one screen it opens. Open requests the screen, which arrives
 * later in the handler, and closing from either side ends in Opener::Close.
 */
#include "game/stage/world/Opener.h"

#include "engine/templates/Fields.h"
#include "game/stage/ui/UIManager.h"

namespace game {

void OpenedScreen::Close() {
    IngameUI->Close();
}

void OpenedScreen::Describe(Fields& fields) {
    HANDLERS(OnClick_Close);
}

void Opener::Open() {
    bIsAwaitingScreen = true;
    UIManager::OpenScreen<OpenedScreen>(Opens.Key, this, [this](OpenedScreen& screen) {
        // Close clears the flag during loading, so a screen that arrives after it is destroyed
        // unseen.
        if (!std::exchange(bIsAwaitingScreen, false)) return screen.Owner().Destroy();
        UI = &screen;
        screen.IngameUI = this;
        screen.Hud = {EHud::MenuBar};
        if (bHidesPenalty) UIManager::HideHospitalJailTime();
        screen.Initialize();
        OnOpened();
    });
}

void Opener::Close() {
    bIsAwaitingScreen = false;
    if (!UI) return;
    // UI is already null when OnClosed runs, so a Close called from there returns early.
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
