#pragma once

#include <vector>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/frame/Game.h"

namespace game {

class CharacterMenuPreferences;
class CharacterMenuTab;

// The player's own menu: the button in the corner of the game screen, and the tabs that it opens.
class CharacterMenu : public Component {
public:
    // Shows or hides the button, and with it the jail's or the hospital's overlay. Not before the first tutorial is
    // over.
    void ChangeVisibility(bool bIsVisible);
    void CheckHints();
    // Leaves the account for the main menu.
    static void StartLogout();

    bool bIsOpen = false;

    void Describe(Fields& fields) override;

private:
    void OnSetUp() override;
    void OnClick_Menu();
    void OnClick_Tab(int index);
    void OnClick_Logout();

    void Open();
    void Close();
    void FinishClosing();
    void HideTabs();

    Ref<CanvasGroup> CharMenu;
    Ref<Object> MenuHint;
    Ref<Object> UI;
    // These three are in the same order.
    std::vector<Ref<CharacterMenuTab>> Tabs;
    std::vector<Ref<Image>> Backgrounds;
    std::vector<Ref<Object>> Hints;
    Ref<CharacterMenuPreferences> Tactics;
};

}  // namespace game
