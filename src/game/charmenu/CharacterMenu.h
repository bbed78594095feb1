#pragma once

#include <vector>

#include "engine/ui/Image.h"
#include "game/frame/Game.h"
#include "game/stage/hud/HudHold.h"
#include "game/stage/hud/MenuBar.h"

namespace game {

class CharacterMenuPreferences;
class CharacterMenuTab;

// The player's own menu: the button in the corner of the game screen, and the tabs that it opens.
class CharacterMenu : public MenuBar {
public:
    void CheckHints() override;
    // Leaves the account for the main menu.
    static void StartLogout();

    void Describe(Fields& fields) override;

private:
    void OnClick_Menu();
    void OnClick_Tab(int index);
    void OnClick_Logout();

    void Open();
    void Close() override;
    void FinishClosing();
    void HideTabs();

    Ref<Object> MenuHint;
    Ref<Object> UI;
    // These three are in the same order.
    std::vector<Ref<CharacterMenuTab>> Tabs;
    std::vector<Ref<Image>> Backgrounds;
    std::vector<Ref<Object>> Hints;
    Ref<CharacterMenuPreferences> Tactics;
    HudHold Hud;
};

}  // namespace game
