#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/account/Refreshes.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/crime/Confinement.h"
#include "rules/Penalties.h"
#include "rules/crime/Hospital.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Popup.h"

namespace game {
namespace {

// Why the player is here, by the account's `HospitalReason`. The last also stands for a reason that is not known.
constexpr std::array<std::string_view, 3> INFO{"hospital_room_player", "hospital_room_partner", "hospital_room_fail"};

const ReplyLadder DISCHARGE_LADDER{
    .Function = API::HospitalDischarge,
    .Errors = {PopupKeys::HospitalDischargeError, PopupKeys::HospitalDischargeExeError,
               PopupKeys::HospitalDischargeExeErrorReturnInt, PopupKeys::HospitalDischargeExeErrorReturn},
    .Codes = {{0, PopupKeys::HospitalDischargeExeErrorKeys, EReport::Bug},
              {1, PopupKeys::HospitalDischargeExeErrorWrongKeys, EReport::Bug}}};

// The screen over the hospital room: what happened, how long it takes to mend, and the way to leave at once.
class HospitalRoomUI : public ConfinementUI {
public:
    void Initialize(Confinement& room) override {
        ConfinementUI::Initialize(room);
        const int reason = Account().HospitalReason;
        InfoText->UpdateText(INFO[std::min<size_t>(reason, INFO.size() - 1)]);
        LossText->Owner().SetActive(Account().HospitalLoss > 0);
        LossText->UpdateParameters({Format(Formats::Money, Account().HospitalLoss)});
        if (reason == static_cast<int>(EHospitalReason::Partner))
            BookMaritalStatus({.Proposals = Account().Marriage.Proposals});
        StartCountdown(Account().NextTimes.Hospital);
    }

    void Describe(Fields& fields) override {
        ConfinementUI::Describe(fields);
        FIELDS(InfoText, LossText);
        HANDLERS(OnClick_WatchAd);
    }

private:
    void OnTimeOver() override {
        Account().EndHospitalStay();
        ShowFree();
    }

    void OnClick_WatchAd() {
        DISCHARGE_LADDER.Send({}, [screen = Ref(this)](const Reply& reply) {
            if (reply.Code() != DISCHARGED) return false;
            Account().EndHospitalStay();
            Notifications::CancelNotification(Notifications::HOSPITAL);
            if (screen) screen->ShowDischarged();
            ShowOutcome(GoodNews(PopupKeys::HospitalDischargeSuccess));
            return true;
        });
    }

    void ShowDischarged() {
        InfoText->Owner().SetActive(false);
        ShowFree();
    }

    // Until the server has heard that the room was left, every login begins in it.
    void OnClick_GotoSafehouseMansion() override {
        CallServer(API::UpdateHospitalCheck);
        GoHome();
    }

    Ref<LocalizedText> InfoText;
    Ref<LocalizedText> LossText;
};
REGISTER_COMPONENT(HospitalRoomUI);

}  // namespace
}  // namespace game
