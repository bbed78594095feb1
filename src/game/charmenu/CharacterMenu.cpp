/*
 * Opens and closes the player's menu, switches its tabs and logs out. Open shows the menu with no
 * tab chosen, and OnClick_Tab then brings up one at a time. Closing takes two steps: Close has
 * Tactics save and passes FinishClosing as the callback, so the menu stays on screen until that
 * runs.
 */
#include "game/charmenu/CharacterMenu.h"

#include "engine/scene/Spawner.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/charmenu/tabs/CharacterMenuPreferences.h"
#include "game/frame/ColorLibrary.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "strings/SceneNames.h"
#include "strings/Sounds.h"

namespace game {

void CharacterMenu::CheckHints() {
    bool bHasAnyHint = false;
    for (size_t i = 0; i < Tabs.size(); ++i) {
        const bool bHasHint = Tabs[i]->HasHint();
        Hints[i]->SetActive(bHasHint);
        // The loop does not end at the first hint, because each tab's own mark has to be set too.
        bHasAnyHint |= bHasHint;
    }
    MenuHint->SetActive(bHasAnyHint);
}

void CharacterMenu::OnClick_Menu() {
    bIsOpen ? Close() : Open();
}

void CharacterMenu::Open() {
    bIsOpen = true;
    HideTabs();
    UI->SetActive(true);
    Hud = {EHud::Statistics};
    SoundManager::PlayMusic(Sounds::CharacterMenuBackground);
    SoundManager::PlaySFX(Sounds::CharacterMenuOpenClose);
}

void CharacterMenu::Close() {
    bIsOpen = false;
    Tactics->Save(Bound(this, &CharacterMenu::FinishClosing));
}

void CharacterMenu::FinishClosing() {
    UI->SetActive(false);
    UIManager::DelayInput();
    Hud = {};
    GameManager::Instance->DefaultMusic();
    SoundManager::PlaySFX(Sounds::CharacterMenuOpenClose);
}

void CharacterMenu::HideTabs() {
    for (const auto& tab : Tabs) tab->Owner().SetActive(false);
    for (const auto& background : Backgrounds) background->SetColor(ColorLibrary::UIBlack);
}

void CharacterMenu::OnClick_Tab(int index) {
    HideTabs();
    Tabs.at(index)->Open();
    Backgrounds.at(index)->SetColor(ColorLibrary::UIWhite);
    // Comes after the tab's Open, so that a hint which opening has settled disappears at once.
    CheckHints();
    SoundManager::PlaySFX(Sounds::CharacterMenuSelect);
}

void CharacterMenu::OnClick_Logout() {
    AskFirst(PopupKeys::AreYouSureLogout, StartLogout);
    SoundManager::PlaySFX(Sounds::CharacterMenuSelect);
}

void CharacterMenu::StartLogout() {
    // The screen goes black first, which covers the logout and the change of scene.
    UIManager::BlackScreen();
    SoundManager::StopMusic(false);
    Account().Logout();
    Spawner::Get().LoadScene(SceneNames::MainMenu);
}

void CharacterMenu::Describe(Fields& fields) {
    MenuBar::Describe(fields);
    FIELDS(MenuHint, UI, Tabs, Backgrounds, Hints, Tactics);
    HANDLERS(OnClick_Menu, OnClick_Tab, OnClick_Logout);
}
REGISTER_COMPONENT(CharacterMenu, .Needs = "RectTransform");

}  // namespace game
