/*
 * Looks up a gang by name and lets the player apply to it or withdraw. The screen moves between
 * panels for the search, no result, the result and too low a level. ShowResult stores the gang
 * found, and the buttons work from that copy until the next search. All three server calls go
 * through Ask, which drops replies to a screen that has gone; the handlers return true for the
 * replies they deal with and leave the others to the ladder. If the server finds the player
 * already in a gang, OnAlreadyIn takes over.
 */
#include "engine/templates/Fields.h"
#include "engine/ui/controls/Button.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "game/frame/ui/Forms.h"
#include "game/gang/GangScreen.h"
#include "game/gang/joining/OutsiderScreen.h"
#include "game/gang/members/GangRoster.h"
#include "game/stage/ui/UIManager.h"
#include "rules/Limits.h"
#include "rules/gang/GangCodes.h"
#include "strings/Formats.h"
#include "strings/GangTexts.h"
#include "strings/Localization.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder SEARCH_LADDER{
    .Function = API::SearchGang,
    .Errors = {PopupKeys::SearchGangError, PopupKeys::SearchGangExeError, PopupKeys::SearchGangExeErrorReturnInt,
               PopupKeys::SearchGangExeErrorReturnJson},
    .Codes = {{0, PopupKeys::SearchGangExeErrorParams, EReport::Bug},
              {1, PopupKeys::SearchGangExeErrorWrongParams, EReport::Bug},
              {SearchGangReply::NAME_LENGTH, PopupKeys::InvalidGangNameLength},
              {SearchGangReply::NAME_CHARACTER, PopupKeys::InvalidGangName}}};

// NOT_FOUND is reported as a bug, since the name comes from a search that found the gang; a full
// gang or queue is an ordinary refusal.
const ReplyLadder SEND_LADDER{
    .Function = API::GangSendRequest,
    .Errors = {PopupKeys::SendRequestGangError, PopupKeys::SendRequestGangExeError,
               PopupKeys::SendRequestGangExeErrorReturnInt, PopupKeys::SendRequestGangExeErrorReturn},
    .Codes = {{0, PopupKeys::SendRequestGangExeErrorParams, EReport::Bug},
              {SendRequestReply::NAME_LENGTH, PopupKeys::InvalidGangNameLength},
              {SendRequestReply::NAME_CHARACTER, PopupKeys::InvalidGangName},
              {SendRequestReply::NOT_FOUND, PopupKeys::SendRequestGangExeErrorNoGang, EReport::Bug},
              {SendRequestReply::GANG_FULL, PopupKeys::SendRequestGangExeErrorGangFull},
              {SendRequestReply::QUEUE_FULL, PopupKeys::SendRequestGangExeErrorQueueFull},
              {SendRequestReply::APPLIED, PopupKeys::SendRequestGangExeErrorAlreadyApplied}}};

const ReplyLadder CANCEL_LADDER{
    .Function = API::GangCancelRequest,
    .Errors = {PopupKeys::CancelRequestGangError, PopupKeys::CancelRequestGangExeError,
               PopupKeys::CancelRequestGangExeErrorReturnInt, PopupKeys::CancelRequestGangExeErrorReturn},
    .Codes = {{0, PopupKeys::CancelRequestGangExeErrorParams, EReport::Bug},
              {CancelRequestReply::NAME_LENGTH, PopupKeys::InvalidGangNameLength},
              {CancelRequestReply::NAME_CHARACTER, PopupKeys::InvalidGangName},
              {CancelRequestReply::NOT_FOUND, PopupKeys::CancelRequestGangExeErrorNoGang, EReport::Bug}}};

// Finds a gang by its name, and sends or withdraws the player's application to it.
class SearchGangUI : public OutsiderScreen {
public:
    void Describe(Fields& fields) override {
        OutsiderScreen::Describe(fields);
        FIELDS(Search, NoResult, SearchResult, GangNameText, MembersText, ReputationText, SendCancelButton,
               SendCancelText, MembersInfo);
        HANDLERS(OnClick_Search, OnClick_MembersInfo, OnClick_SendOrCancel, OnClick_Back);
    }

private:
    void ShowNotEnoughLevel() override { ShowPanel(*NotEnoughLevel); }

    // A screen that has gone was closed by the gang that the player is now in, and has nothing more to say.
    void Ask(const ReplyLadder& ladder, const Arguments& arguments, bool (SearchGangUI::*onReply)(const Reply&)) {
        // Ref(this) lets the handler notice that the screen has gone, and the || then stops before
        // the member function is called. True is returned in that case, so the ladder takes the
        // reply as settled.
        ladder.Send(arguments, [screen = Ref(this), onReply](const Reply& reply) {
            return !screen || (screen.Get()->*onReply)(reply);
        });
    }

    void OnClick_Search() {
        const std::string name = GangNameInput->GetText();
        if (!WarnIfNoGangName(name)) Ask(SEARCH_LADDER, {{"Name", name}, {"Apply", 1}}, &SearchGangUI::OnSearchSuccess);
    }

    bool OnSearchSuccess(const Reply& reply) {
        if (reply.Code() == SearchGangReply::ALREADY_IN) {
            // This case returns without the HideLoading below, as OnAlreadyIn puts up a black
            // screen and sees to the rest.
            OnAlreadyIn(
                {API::SearchGang, PopupKeys::SearchGangExeErrorAlreadyIn, PopupKeys::SearchGangExeErrorGetGang});
            return true;
        }
        if (reply.Code() == SearchGangReply::NOT_FOUND) {
            ShowPanel(*NoResult);
        } else if (reply.Has(JsonKeys::Name)) {
            ShowResult(reply);
        } else {
            return false;
        }
        // Neither panel above comes with a popup, so the loading screen is taken down here.
        UIManager::HideLoading();
        return true;
    }

    void ShowResult(const Reply& reply) {
        // Stored first, because IsFull and ShowRequest below read the counts from Found.
        Found = FoundGang::Read(reply);
        NumofApplications = reply.Require<int>(JsonKeys::NumofApp);
        GangNameText->SetText(Found.Name);
        ReputationText->SetText(Format(Formats::Number, Found.Reputation));
        MembersText->SetText(Format(Formats::Ratio, Found.MemberCount(), Found.MemberLimit) +
                             (IsFull() ? Localization::Text(TextKeys::Full) : ""));
        ShowRequest(reply.Int(JsonKeys::Applied) != 0);
        ShowPanel(*SearchResult);
    }

    // At the limit and over it both count as full: 30 of 30 and 31 of 30 alike.
    bool IsFull() const { return Found.MemberCount() >= Found.MemberLimit; }

    void ShowRequest(bool bIsPending) {
        bHasAlreadySentRequest = bIsPending;
        SendCancelText->UpdateText(bIsPending ? GangTexts::CANCEL_REQUEST : GangTexts::SEND_REQUEST);
        // A pending application can be withdrawn even from a full gang. With 30 of 30 members the
        // button is off for sending but on for cancelling.
        SendCancelButton->SetInteractable(bIsPending || !IsFull());
    }

    void OnClick_MembersInfo() { MembersInfo->Show(Found); }

    void OnClick_Back() {
        ShowPanel(*Search);
        GangNameInput->SetTextWithoutNotify("");
    }

    // The label and the branch both follow bHasAlreadySentRequest. The name sent is that of the
    // gang found, not the text in the field, which the player may have edited since.
    void OnClick_SendOrCancel() {
        if (bHasAlreadySentRequest)
            return Ask(CANCEL_LADDER, {{"Name", Found.Name}}, &SearchGangUI::OnCancelRequestSuccess);
        // The count from the last search is enough to refuse without a call. If the queue has
        // filled up since, the server answers QUEUE_FULL, which brings the same popup.
        if (NumofApplications >= MAX_NUMBER_OF_GANG_APPLICATIONS) {
            return UIManager::Warn(PopupKeys::SendRequestGangExeErrorQueueFull);
        }
        Ask(SEND_LADDER, {{"Name", Found.Name}}, &SearchGangUI::OnSendRequestSuccess);
    }

    bool OnSendRequestSuccess(const Reply& reply) {
        // A reply without a code becomes -1 and falls to the default, which leaves it to
        // SEND_LADDER.
        switch (reply.Code().value_or(-1)) {
            case SendRequestReply::ALREADY_IN: OnAdmitted(API::GangSendRequest); return true;
            case SendRequestReply::LEVEL_TOO_LOW:
                ShowOutcome(PopupKeys::SendRequestGangExeErrorLevel, Bound(this, &SearchGangUI::ShowNotEnoughLevel));
                return true;
            case SendRequestReply::SENT: OnRequestChanged(true, PopupKeys::SendRequestGangSuccess); return true;
            default: return false;
        }
    }

    bool OnCancelRequestSuccess(const Reply& reply) {
        switch (reply.Code().value_or(-1)) {
            case CancelRequestReply::ALREADY_IN: OnAdmitted(API::GangCancelRequest); return true;
            case CancelRequestReply::WITHDRAWN:
                OnRequestChanged(false, PopupKeys::CancelRequestGangSuccess);
                return true;
            default: return false;
        }
    }

    // Both calls share these popups; the function name tells them apart in the bug report that
    // OnAlreadyIn may send.
    static void OnAdmitted(std::string_view function) {
        OnAlreadyIn({function, PopupKeys::SendRequestGangExeErrorAlreadyIn, PopupKeys::SendRequestGangExeErrorGetGang});
    }

    void OnRequestChanged(bool bIsPending, std::string_view popup) {
        SoundManager::PlayOneShotSFX(Sounds::SendReport);
        // ShowRequest is handed on as the popup's follow-up. It turns the same button from sending
        // to cancelling or back, without a new search.
        ShowOutcome(GoodNews(popup), Bound(this, [this, bIsPending] { ShowRequest(bIsPending); }));
    }

    Ref<Object> Search, NoResult, SearchResult;
    Ref<TextComponent> GangNameText, MembersText, ReputationText;
    Ref<Button> SendCancelButton;
    Ref<LocalizedText> SendCancelText;
    Ref<GangRoster> MembersInfo;

    // As of the last search.
    FoundGang Found;
    int NumofApplications = 0;
    bool bHasAlreadySentRequest = false;
};
REGISTER_COMPONENT(SearchGangUI);

}  // namespace
}  // namespace game
