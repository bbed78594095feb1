/*
 * Lists the players who ask to join the gang and sends the answers to them in one call on closing.
 * The answers gather in the Applications rows; OnClick_Close closes at once when nothing has
 * changed, and otherwise checks the permission and asks whether to save. The reply goes to
 * OnSaveSuccess, which books the gang before it tells the player the outcome.
 */
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/LocalizedText.h"
#include "game/frame/ui/RequestRows.h"
#include "game/gang/GangLadder.h"
#include "game/gang/GangScreen.h"
#include "game/stage/ui/UIManager.h"
#include "rules/gang/GangCodes.h"
#include "rules/gang/Gangs.h"
#include "strings/JsonParameterKeys.h"
#include "strings/Sounds.h"

namespace game {
namespace {

// BookGang is attached to the CHANGED result, so the local gang is brought up to date along with
// the error popup.
const GangLadder SAVE_LADDER{
    .Ladder = {.Function = API::GangApplications,
               .Errors = {PopupKeys::GangApplicationsError, PopupKeys::GangApplicationsExeError,
                          PopupKeys::GangApplicationsExeErrorReturnInt, PopupKeys::GangApplicationsExeErrorReturnJson,
                          PopupKeys::GangApplicationsExeErrorReturnJsonIntParse,
                          PopupKeys::GangApplicationsExeErrorReturnJsonInt},
               .Codes = {{0, PopupKeys::GangApplicationsExeErrorParams, EReport::Bug},
                         {1, PopupKeys::GangApplicationsExeErrorWrongParams, EReport::Bug}},
               .Results = {{ApplicationsReply::CHANGED, PopupKeys::GangApplicationsExeErrorApplications, EReport::Bug,
                            BookGang}}},
    .NoGang = PopupKeys::GangApplicationsExeErrorNoGang,
    .Needs = {EGangPermissions::Applications, ApplicationsReply::FORBIDDEN,
              PopupKeys::GangApplicationsExeErrorPermission}};

// Never below zero: with a limit of 20 and 23 members the difference is -3, and 0 is returned. The
// cast keeps the subtraction signed, as an unsigned size would wrap round instead.
int FreePlaces() {
    return std::max(MemberLimit(Account(), MyGang().Level) - static_cast<int>(MyGang().Members.size()), 0);
}

bool OnSaveSuccess(const Reply& reply, const Action& close) {
    if (reply.ResultCode() != ApplicationsReply::OVER_LIMIT && reply.ResultCode() != ApplicationsReply::SAVED)
        return false;
    // Booked before FreePlaces() is called below, which counts from MyGang() and would otherwise
    // give the number from before the save.
    BookGang(reply);
    if (reply.ResultCode() == ApplicationsReply::OVER_LIMIT) {
        ShowOutcome(PopupKeys::GangApplicationsExeErrorExceedLimit, close, {FreePlaces()});
    } else {
        ShowOutcome(GoodNews(PopupKeys::GangApplicationsSuccess), close);
        SoundManager::PlayOneShotSFX(Sounds::SendReport);
    }
    return true;
}

// Lets in or turns away those who ask to join. The answers are sent together, as it is closed.
class GangApplicationsUI : public GangScreen {
public:
    void UpdateDetails() override {
        FreePlacesText->UpdateParameters({FreePlaces()});
        Applications->Update(MyGang().Applications);
        Instructions->SetActive(!MyGang().Applications.empty());
    }

    void Describe(Fields& fields) override {
        GangScreen::Describe(fields);
        FIELDS(Applications, Instructions, FreePlacesText);
    }

private:
    void OnOpened() override { Applications->Show(MyGang().Applications); }

    void OnClick_Close() override {
        if (Applications->TotalChanges() == 0) return Close();
        // Checked before the question, so that a player without the permission is not asked to
        // save answers that would be refused.
        if (SAVE_LADDER.WarnIfForbidden(Closer())) return;
        AskToSave(RequestRows::SEND_ANSWERS, Bound(this, &GangApplicationsUI::SaveChanges), Closer());
    }

    void SaveChanges() {
        // Taken before the call and copied into the handler, which therefore does not touch this
        // screen's members when the reply comes.
        const Action close = Closer();
        SAVE_LADDER.Send({{"Applications", JsonObject({{JsonParameterKeys::Applications, Applications->Concluded()}})}},
                         [close](const Reply& reply) { return OnSaveSuccess(reply, close); }, {close, close});
    }

    Ref<RequestRows> Applications;
    Ref<Object> Instructions;
    Ref<LocalizedText> FreePlacesText;
};
REGISTER_COMPONENT(GangApplicationsUI);

}  // namespace
}  // namespace game
