#include "game/launch/MainMenu.h"

#include "engine/core/Display.h"
#include "engine/os/OperatingSystem.h"
#include "engine/templates/Fields.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/launch/CharacterCreation.h"
#include "game/launch/Panels.h"
#include "game/launch/StartGame.h"
#include "strings/Links.h"
#include "strings/Popup.h"

namespace game {

void MainMenu::OnSetUp() {
    Menu::OnSetUp();
    DiscordButton->SetActive(!Links::Discord.empty());
}

void MainMenu::ReinitializeCharacter(bool bIsFullInitialization) {
    CreateCharacterMenu->CharacterReset();
    CreateCharacterMenu->bIsReinitializing = true;
    CreateCharacterMenu->bIsFullReinitializing = bIsFullInitialization;
    StartMenu->GotoCharacterCreation();
}

void MainMenu::OnClick_StartGame() {
    if (bIsMoving) return;
    OnHideEnd = Bound(StartMenu.Get(), &StartGame::ResetUI);
    Hide();
}

void MainMenu::OnClick_Options() {
    if (!bIsMoving) SwitchPanels(*this, *OptionsMenu);
}

void MainMenu::OnClick_Quit() {
    AskFirst(PopupKeys::AreYouSureQuit, QuitGame);
}

void MainMenu::OnClick_Discord() {
    OperatingSystem::Get().OpenLink(Links::Discord);
}

void MainMenu::QuitGame() {
    Display::Get().bWantsToQuit = true;
}

void MainMenu::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(CreateCharacterMenu, StartMenu, OptionsMenu, DiscordButton);
    HANDLERS(OnClick_StartGame, OnClick_Options, OnClick_Quit, OnClick_Discord);
}
REGISTER_COMPONENT(MainMenu, .Needs = "RectTransform");

}  // namespace game
