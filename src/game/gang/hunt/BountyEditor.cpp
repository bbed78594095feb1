/*
 * Edits the bounty list on a draft and saves it in one request. The draft is copied from the saved
 * list when first needed, and adding and removing touch that copy alone. A new entry passes the
 * objections, a lookup of the player's id, and the objections again. Leave goes straight on if
 * nothing changed, and otherwise asks whether to save; UpdateBountyList then sends the draft and
 * OnUpdateSuccess enters the answer.
 */
#include "game/gang/hunt/BountyEditor.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/PlayerLookup.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/ui/Forms.h"
#include "game/gang/GangLadder.h"
#include "game/gang/GangScreen.h"
#include "game/stage/ui/UIManager.h"
#include "rules/gang/GangCodes.h"
#include "strings/GangTexts.h"
#include "strings/JsonParameterKeys.h"
#include "strings/Sounds.h"

namespace game {
namespace {

constexpr PlayerLookup LOOKUP{PopupKeys::GangBountyListAccountNotFound, PopupKeys::GangBountyListAccountError};

// Two of the refusals carry the gang's figures. BookGang enters them, so that the next
// FindObjection judges by what the server holds.
const GangLadder UPDATE_LADDER{
    .Ladder =
        {.Function = API::GangBountyList,
         .Errors = {PopupKeys::GangBountyListError, PopupKeys::GangBountyListExeError,
                    PopupKeys::GangBountyListExeErrorReturnInt, PopupKeys::GangBountyListExeErrorReturnJson,
                    PopupKeys::GangBountyListExeErrorReturnJsonInt,
                    PopupKeys::GangBountyListExeErrorReturnJsonIntParse},
         .Codes = {{0, PopupKeys::GangBountyListExeErrorParams, EReport::Bug},
                   {1, PopupKeys::GangBountyListExeErrorWrongParams, EReport::Bug},
                   {BountyListReply::DUPLICATE, PopupKeys::GangBountyListExeErrorDuplicate}},
         .Results = {{BountyListReply::SAME_GANG, PopupKeys::GangBountyListExeErrorSameGang, EReport::None, BookGang},
                     {BountyListReply::SAFE_SHORT, PopupKeys::GangBountyListNotEnoughMoney, EReport::None, BookGang}}},
    .NoGang = PopupKeys::GangBountyListExeErrorNoGang,
    .Needs = {EGangPermissions::BountyList, BountyListReply::FORBIDDEN, PopupKeys::GangBountyListExeErrorPermission}};

// True means the reply has been dealt with. False hands it back to GangLadder::Settle, which tries
// its other rungs.
bool OnUpdateSuccess(const Reply& reply, const Action& afterUpdate) {
    if (reply.ResultCode() == BountyListReply::SAVED) {
        MyGang().NextBountyListUpdate = Time::Now() + Account().CooldownTimes.BountyList;
        BookGang(reply);
        ShowOutcome(GoodNews(PopupKeys::GangBountyListSuccess), afterUpdate);
        return true;
    }
    // A refusal for coming too soon is known by its shape: it has a time and no result.
    if (reply.Has(JsonKeys::Result) || !reply.Has(JsonKeys::Time)) return false;
    // The server's time replaces the one held here, and the countdown runs to it when the editor
    // is next opened.
    MyGang().NextBountyListUpdate = reply.Require<DateTime>(JsonKeys::Time);
    ShowOutcome(PopupKeys::GangBountyListExeErrorTime, afterUpdate);
    return true;
}

void Enter(Object& panel) {
    ShowPanel(panel);
    SoundManager::PlaySFX(Sounds::Select);
}

}  // namespace

void BountyEditor::Open(Action closeScreen) {
    CloseScreen = std::move(closeScreen);
    ShowPanel(Owner());
    Enter(*EditList);
    RestartCountdown();
}

void BountyEditor::RestartCountdown() {
    // Must come before Start. If the time has already passed, the timer may call back at once, and
    // shutting the buttons afterwards would undo that.
    SetAvailable(false);
    CountdownTimer->Start(MyGang().NextBountyListUpdate, Bound(this, [this] { SetAvailable(true); }));
}

void BountyEditor::SetAvailable(bool bIsAvailable) {
    EditList_TimeText->Show(bIsAvailable ? GangTexts::EDIT_LIST_AVAILABLE : GangTexts::EDIT_LIST_UNAVAILABLE);
    EditList_NewBountyButton->SetInteractable(bIsAvailable);
    EditList_RemoveBountyButton->SetInteractable(bIsAvailable);
    EditList_SaveText->SetActive(bIsAvailable);
}

// Makes the draft at first use, and later changes to the saved list don't reach it. Leave looks at
// Edit directly instead, so that merely passing through creates no draft.
BountyDraft& BountyEditor::Draft() {
    return Edit ? *Edit : Edit.emplace(MyGang().BountyList);
}

void BountyEditor::OnClick_EditList_NewBounty() {
    EmptyInputs();
    Enter(*NewBounty);
}

void BountyEditor::OnClick_EditList_Add() {
    const BountyItem_Json entry{.Name = TypedName(*NewBounty_NameInput), .Bounty = TypedAmount(*NewBounty_BountyInput)};
    // There is no id yet. This round spares a lookup for an entry that would be refused anyway.
    if (const auto objection = Draft().FindObjection(entry, MyGang())) return UIManager::Warn(*objection);
    // The entry is captured by value, so what was judged is what gets added, even if the fields
    // are edited while the lookup runs.
    LOOKUP.Find(entry.Name, Bound(this, [this, entry](const std::string& id) {
                    OnGetAccountSuccess({id, entry.Name, entry.Bounty});
                }));
}

// Names are found without regard to case, so only the id tells for sure who it is.
void BountyEditor::OnGetAccountSuccess(BountyItem_Json entry) {
    // The draft and the safe may also have changed since the first round.
    if (const auto objection = Draft().FindObjection(entry, MyGang())) return UIManager::Warn(*objection);
    Draft().Add(std::move(entry));
    ShowOutcome(GoodNews(PopupKeys::GangBountyNewBountyAdded), Bound(this, &BountyEditor::EmptyInputs));
}

void BountyEditor::EmptyInputs() {
    NewBounty_NameInput->SetTextWithoutNotify("");
    NewBounty_BountyInput->SetTextWithoutNotify("");
}

void BountyEditor::OnClick_EditList_RemoveBounty() {
    RemoveBounty_List->Show(Draft().List());
    Enter(*RemoveBounty);
}

void BountyEditor::OnClick_EditList_Remove(int index) {
    // The index is a row of the list last shown, so the list is redrawn after each removal to keep
    // rows and draft in line. A negative index turns into a huge size_t, which Remove ignores.
    Draft().Remove(index);
    RemoveBounty_List->Show(Draft().List());
    SoundManager::PlaySFX(Sounds::Select);
}

void BountyEditor::OnClick_BackToEditList() {
    Enter(*EditList);
}

void BountyEditor::Leave(Action afterLeaving) {
    // Shared by the ways out: nothing to save, changes not wanted, and a save that has been
    // answered. The draft is dropped before going on, so the next visit starts from the saved
    // list.
    const Action finish = Bound(this, [this, afterLeaving = std::move(afterLeaving)] {
        Edit.reset();
        afterLeaving();
    });
    if (!Edit || !Edit->IsChanged()) return finish();
    // Overfilling the safe changes the question but forbids nothing: the same two answers follow.
    AskToSave(Edit->WouldOverfill(MyGang()) ? PopupKeys::GangBountyListSafeFull : PopupKeys::SaveChanges,
              Bound(this, [this, finish] { UpdateBountyList(finish); }), finish);
}

void BountyEditor::UpdateBountyList(const Action& afterUpdate) {
    // Nothing is sent if the permission is known to be gone. The OK then closes the screen, and
    // afterUpdate is not called.
    if (UPDATE_LADDER.WarnIfForbidden(CloseScreen)) return;
    // Edit holds a draft here, since Leave has checked it. afterUpdate is passed twice, for
    // success and for the OK of the ladder's error popups, so a failed save also leads out and
    // drops the draft.
    UPDATE_LADDER.Send({{"BountyList", JsonObject({{JsonParameterKeys::List, Edit->List()}})}},
                       [afterUpdate](const Reply& reply) { return OnUpdateSuccess(reply, afterUpdate); },
                       {afterUpdate, CloseScreen});
}

void BountyEditor::Describe(Fields& fields) {
    FIELDS(EditList, NewBounty, RemoveBounty, EditList_TimeText, CountdownTimer, EditList_NewBountyButton,
           EditList_RemoveBountyButton, EditList_SaveText, NewBounty_NameInput, NewBounty_BountyInput,
           RemoveBounty_List);
    HANDLERS(OnClick_EditList_NewBounty, OnClick_EditList_Add, OnClick_EditList_RemoveBounty, OnClick_EditList_Remove,
             OnClick_BackToEditList);
}
REGISTER_COMPONENT(BountyEditor);

}  // namespace game
