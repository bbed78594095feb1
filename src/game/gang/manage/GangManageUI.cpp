/*
 * Opens the panels for running the gang and keeps their tiles in step with the player's
 * permissions. UpdateDetails locks the tiles that the player may not use and passes the refresh on
 * to the Upgrade and Share panels. The click handlers just open the panel behind their tile.
 */
#include "engine/templates/Fields.h"
#include "engine/ui/controls/Button.h"
#include "game/gang/GangHints.h"
#include "game/gang/GangScreen.h"
#include "game/gang/manage/ManagePanel.h"
#include "game/stage/ui/UIManager.h"

namespace game {
namespace {

// Where the gang is run: four tiles, three of which need a permission, and a panel behind each.
class GangManageUI : public GangScreen {
public:
    void UpdateDetails() override {
        // The pairs hold references, so SetInteractable acts on the real buttons.
        const std::pair<Button&, EGangPermissions> tiles[] = {{*UpgradeButton, EGangPermissions::UpgradeHQ},
                                                              {*ShareButton, EGangPermissions::Share},
                                                              {*MembersButton, EGangPermissions::Members}};
        bool bMayUseAll = true;
        for (const auto& [button, permission] : tiles) {
            button.SetInteractable(GangHints::MayUse(permission));
            // One missing permission is enough to bring up the note: true, true and false leave
            // false, and PermissionInfo is shown.
            bMayUseAll &= GangHints::MayUse(permission);
        }
        PermissionInfo->SetActive(!bMayUseAll);
        Hint->SetActive(GangHints::CanAffordUpgrade());
        // Only these two panels are refreshed. The members panel works on its own copy of the
        // members, which may hold edits that are not yet saved.
        Upgrade->UpdateDetails();
        Share->UpdateDetails();
    }

    void Describe(Fields& fields) override {
        GangScreen::Describe(fields);
        FIELDS(UpgradeButton, ShareButton, MembersButton, PermissionInfo, Hint, Upgrade, Share, Members, Info);
        HANDLERS(OnClick_Upgrade, OnClick_Share, OnClick_Members, OnClick_Info);
    }

private:
    void OnOpened() override {
        Hud = {EHud::MenuBar, EHud::Statistics};
        UIManager::StartFadeOutScreen();
    }

    void OnClick_Close() override {
        UIManager::StartFadeOutScreen();
        Close();
    }

    void OnClick_Upgrade() { Upgrade->Open(); }
    void OnClick_Share() { Share->Open(); }
    void OnClick_Members() { Members->Open(); }
    void OnClick_Info() { Info->Open(); }

    Ref<Button> UpgradeButton, ShareButton, MembersButton;
    Ref<Object> PermissionInfo, Hint;
    Ref<ManagePanel> Upgrade, Share, Members, Info;
};
REGISTER_COMPONENT(GangManageUI);

}  // namespace
}  // namespace game
