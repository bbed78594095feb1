/*
 * Shows the gang's bounties, collects those that the player's last kills have earned, and leads to
 * the editor. UpdateDetails redraws everything from the account, so the reply handlers correct the
 * account and announce or book the change instead of touching the labels. Going back from the
 * editor and closing the screen both pass through its Leave, so that changes get their offer to be
 * saved.
 */
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Forms.h"
#include "game/frame/ui/Prize.h"
#include "game/gang/GangHints.h"
#include "game/gang/GangLadder.h"
#include "game/gang/GangScreen.h"
#include "game/gang/hunt/BountyEditor.h"
#include "game/stage/ui/UIManager.h"
#include "rules/gang/GangCodes.h"
#include "strings/Formats.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// The server knows of no kill, so those held here are dropped, and CheckBounties reckons without
// them at the next redraw.
void ForgetKills(const Reply&) {
    Account().LastKills = {};
    AnnounceGang();
}

// With the list empty HasBounties turns false, and the redraw hides both the collect button and
// the advice.
void ForgetList(const Reply&) {
    MyGang().BountyList.clear();
    AnnounceGang();
}

// Needs keeps its default of None, as collecting takes no permission, and Settle then skips that
// test. If the list has changed, BookGang enters the new one, so the player can see what is on it
// now.
const GangLadder COLLECT_LADDER{
    .Ladder = {.Function = API::GangCollectBounty,
               .Errors = {PopupKeys::GangCollectBountyError, PopupKeys::GangCollectBountyExeError,
                          PopupKeys::GangCollectBountyExeErrorReturnInt, PopupKeys::GangCollectBountyExeErrorReturnJson,
                          PopupKeys::GangCollectBountyExeErrorReturnJsonInt,
                          PopupKeys::GangCollectBountyExeErrorReturnJsonIntParse},
               .Codes = {{CollectBountyReply::NO_KILL, PopupKeys::GangCollectBountyExeErrorNoKill, EReport::Bug,
                          ForgetKills},
                         {CollectBountyReply::NO_LIST, PopupKeys::GangCollectBountyExeErrorNoList, EReport::None,
                          ForgetList}},
               .Results = {{CollectBountyReply::LIST_CHANGED, PopupKeys::GangCollectBountyExeErrorListUpdated,
                            EReport::None, BookGang}}},
    .NoGang = PopupKeys::GangCollectBountyExeErrorNoGang};

bool OnCollectSuccess(const Reply& reply) {
    if (reply.ResultCode() != CollectBountyReply::COLLECTED) return false;
    Account().UpdateMoney(reply.Require<int64_t>(JsonKeys::Bounty));
    // Cleared before BookGang, so that a redraw it sets off doesn't count the same kills as still
    // to be paid.
    Account().LastKills = {};
    BookGang(reply);
    ShowPrize({Headlines::Paid, Sprite::Named("gang-hunt-icons#0")}, PopupKeys::GangCollectBountySuccess);
    SoundManager::PlayOneShotSFX(Sounds::TakeShare);
    return true;
}

// The players on whom the gang has put a price. Any member collects here, and some may change the list.
class GangHuntUI : public GangScreen {
public:
    void UpdateDetails() override {
        // Without the permission the button stays in view but dead, and a text appears with it.
        const bool bMayEdit = GangHints::MayUse(EGangPermissions::BountyList);
        Selection_EditListButton->SetInteractable(bMayEdit);
        Selection_PermissionText->SetActive(!bMayEdit);
        Hint->SetActive(GangHints::HasBounties());
        CapitalMoneyText->SetText(Format(Formats::Money, MyGang().Safe.Money));
        BountyList_List->Show(MyGang().BountyList);
        CheckBounties();
    }

    void Describe(Fields& fields) override {
        GangScreen::Describe(fields);
        FIELDS(Selection, Selection_EditListButton, Selection_PermissionText, Hint, Editor, CapitalMoneyText);
        FIELDS(BountyList, BountyList_List, BountyList_TotalKillText, BountyList_Advice, BountyList_CollectButton);
        HANDLERS(OnClick_BountyList, OnClick_BountyList_Back, OnClick_Collect, OnClick_EditList, OnClick_EditList_Back);
    }

private:
    void OnOpened() override { UIManager::ShowTutorial(ETutorialType::GangBounty); }

    void CheckBounties() {
        // A copy, because the next line would otherwise strike the unearned bounties from the
        // gang's own list.
        std::vector<BountyItem_Json> earned = MyGang().BountyList;
        std::erase_if(earned, [](const BountyItem_Json& bounty) { return !IsEarned(bounty, Account().LastKills); });
        if (earned.empty()) {
            BountyList_TotalKillText->Empty();
        } else {
            // The number earned and their sum: bounties of 500 and 700 give 2 and 1200.
            BountyList_TotalKillText->UpdateParameters({earned.size(), Format(Formats::Money, TotalBounty(earned))});
        }
        // With no bounties, both advice and button are hidden. With bounties but none earned, the
        // advice shows beside a dead button. Once one is earned, the advice goes and the button
        // works.
        BountyList_Advice->SetActive(earned.empty() && GangHints::HasBounties());
        BountyList_CollectButton->Owner().SetActive(GangHints::HasBounties());
        BountyList_CollectButton->SetInteractable(!earned.empty());
    }

    void OnClick_BountyList() {
        ShowPanel(*BountyList);
        SoundManager::PlaySFX(Sounds::Select);
    }

    void OnClick_BountyList_Back() {
        ShowPanel(*Selection);
        SoundManager::PlaySFX(Sounds::Select);
    }

    // Nothing is sent along, so what CheckBounties reckons decides only whether the button can be
    // pressed.
    void OnClick_Collect() { COLLECT_LADDER.Send({}, OnCollectSuccess); }

    void OnClick_EditList() { Editor->Open(Closer()); }
    void OnClick_EditList_Back() {
        // The panel changes only when Leave goes on, so the question about saving and its reply
        // come while the editor is still up.
        Editor->Leave(Bound(this, [this] { ShowPanel(*Selection); }));
    }
    // Also runs when the editor was never opened. There is no draft then, and Leave goes straight
    // on to closing.
    void OnClick_Close() override { Editor->Leave(Closer()); }

    Ref<Object> Selection, Selection_PermissionText, Hint, BountyList;
    // How to earn a bounty, for whoever has earned none.
    Ref<Object> BountyList_Advice;
    Ref<Button> Selection_EditListButton, BountyList_CollectButton;
    Ref<BountyRows> BountyList_List;
    Ref<LocalizedText> BountyList_TotalKillText;
    Ref<TextComponent> CapitalMoneyText;
    Ref<BountyEditor> Editor;
};
REGISTER_COMPONENT(GangHuntUI);

}  // namespace
}  // namespace game
