#pragma once

#include "game/frame/ui/Menu.h"

namespace game {

class CharacterCreation;
class StartGame;

// The first panel: start, options, quit, and the way to the community.
class MainMenu : public Menu {
public:
    void ReinitializeCharacter(bool bIsFullInitialization);

    void Describe(Fields& fields) override;

private:
    void OnSetUp() override;

    void OnClick_StartGame();
    void OnClick_Options();
    void OnClick_Quit();
    void OnClick_Discord();
    static void QuitGame();

    Ref<CharacterCreation> CreateCharacterMenu;
    Ref<StartGame> StartMenu;
    Ref<Menu> OptionsMenu;
    Ref<Object> DiscordButton;
};

}  // namespace game
