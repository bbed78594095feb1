#include "game/crime/jail/JailCellUI.h"

#include <memory>

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/BankHold.h"
#include "game/account/Notifications.h"
#include "game/account/ads/AdManager.h"
#include "game/account/calls/Booking.h"
#include "game/account/calls/PendingReply.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/crime/Interludes.h"
#include "game/stage/GameManager.h"
#include "game/stage/payment/Purchase.h"
#include "game/stage/ui/UIManager.h"
#include "rules/crime/Jail.h"
#include "strings/API.h"
#include "strings/Popup.h"
#include "strings/Sounds.h"

namespace game {
namespace {

const ReplyLadder ESCAPE_LADDER{
    .Function = API::EscapeJail,
    .Errors = {PopupKeys::JailEscapeError, PopupKeys::JailEscapeExeError, PopupKeys::JailEscapeExeErrorReturnInt,
               PopupKeys::JailEscapeExeErrorReturnJson, PopupKeys::JailEscapeExeErrorReturnJsonIntParse,
               PopupKeys::JailEscapeExeErrorReturnJsonInt},
    .Codes = {{EscapeCodes::ALREADY_TRIED, PopupKeys::JailEscapeExeErrorAlreadyTried}}};

const ReplyLadder BAIL_LADDER{.Function = API::PayBail,
                              .Errors = {PopupKeys::JailPayBailError, PopupKeys::JailPayBailExeError,
                                         PopupKeys::JailPayBailExeErrorReturnInt, PopupKeys::JailPayBailExeErrorReturn},
                              .Codes = {{0, PopupKeys::JailPayBailExeErrorParams, EReport::Bug},
                                        {1, PopupKeys::JailPayBailExeErrorWrongParams, EReport::Bug}}};

const ReplyLadder LAWYER_LADDER{
    .Function = API::CallLawyer,
    .Errors = {PopupKeys::CallLawyerError, PopupKeys::CallLawyerExeError, PopupKeys::CallLawyerExeErrorReturnInt,
               PopupKeys::CallLawyerExeErrorReturnIntParse}};

const ReplyLadder AD_LADDER{.Function = API::GetOutofJail,
                            .Errors = {PopupKeys::GetOutofJailError, PopupKeys::GetOutofJailExeError,
                                       PopupKeys::GetOutofJailExeErrorReturnInt, PopupKeys::GetOutofJailExeErrorReturn},
                            .Codes = {{0, PopupKeys::GetOutofJailExeErrorKeys, EReport::Bug},
                                      {1, PopupKeys::GetOutofJailExeErrorWrongKeys, EReport::Bug}}};

void SetFreeEarly() {
    Account().EndJailTerm();
    Notifications::CancelNotification(Notifications::JAIL);
}

// Empty, with nothing changed, unless the reply says how an attempt went.
std::optional<EEscapeResult> BookEscape(const Reply& reply) {
    const auto result = reply.Get<EEscapeResult>(JsonKeys::Result);
    if (!reply.Float(JsonKeys::JailbreakSkill)) return std::nullopt;
    if (result == EEscapeResult::Escaped) {
        SetFreeEarly();
        return result;
    }

    const auto term = FindJailTerm(reply);
    if (result != EEscapeResult::Caught || !term) return std::nullopt;
    Account().SetJailTerm(*term, true);
    Notifications::SetupNotification(Notifications::JAIL);
    return result;
}

}  // namespace

void JailCellUI::Initialize(Confinement& room) {
    ConfinementUI::Initialize(room);
    Base = room.Owner().Find<JailCell>();
    ShowTerm();
}

void JailCellUI::ShowTerm() {
    EscapeJail->SetActive(!Account().bHasTriedEscape);
    Invitation->SetActive(!Account().bHasTriedEscape);
    CaughtNotice->SetActive(Account().bHasTriedEscape);
    if (Account().bHasTriedEscape) Base->ShowGuardians();
    OfferAd(false);
    StartCountdown(Account().NextTimes.Jail);
}

void JailCellUI::OfferAd(bool bInPlaceOfLawyer) {
    WatchAd->SetActive(bInPlaceOfLawyer);
    CallLawyer->SetActive(!bInPlaceOfLawyer);
}

// The notification is left alone: it fires at this very moment.
void JailCellUI::OnTimeOver() {
    Account().EndJailTerm();
    UIManager::HidePayment();
    ShowFree();
}

void JailCellUI::Release(Ref<JailCellUI> screen, News news) {
    SetFreeEarly();
    if (screen) screen->ShowFree();
    ShowOutcome(news);
}

void JailCellUI::LeaveAlreadyFree() {
    SoundManager::StopSFX(true);
    SetFreeEarly();
    GoHome([] { ShowOutcome(PopupKeys::JailEscapeExeErrorAlreadyOut); });
}

// How the attempt went is kept back until its sound has ended.
Routine JailCellUI::AttemptEscape() {
    UIManager::ShowLoading();
    UIManager::BlackScreen();
    PlayJailbreak();
    PendingLoads sound;
    GameManager::Instance->PlaySFXCallback(Account().ForGender(Sounds::MaleEscapeJail, Sounds::FemaleEscapeJail), false,
                                           sound.Expect());
    const PendingReply reply(API::EscapeJail, {});
    co_await reply.Arrival();

    const auto result = BookEscape(*reply);
    if (!result) co_return AbortEscape(*reply);
    if (result == EEscapeResult::Caught) ShowTerm();
    co_await Until([&] { return sound.IsDone(); });

    const Action learn = [skill = reply->Require<float>(JsonKeys::JailbreakSkill)] {
        Account().SyncSkill(ESkillType::JailbreakSkill, skill);
    };
    if (result == EEscapeResult::Escaped) co_return GoHome(learn);
    learn();
    CaughtStamp->SetActive(true);
    UIManager::HideLoading();
    UIManager::StartFadeOutScreen();
}

void JailCellUI::AbortEscape(const Reply& reply) {
    if (reply.Code() == EscapeCodes::NOT_IN_JAIL) return LeaveAlreadyFree();
    if (reply.Code() == EscapeCodes::ALREADY_TRIED) EscapeJail->SetActive(false);
    SoundManager::StopSFX(true);
    UIManager::StartFadeOutScreen();
    ESCAPE_LADDER.Settle(reply, {});
}

void JailCellUI::OnClick_PayBail() {
    const Prices_Json bail{Account().BailMoney, Account().BailCoins};
    Buy(BAIL_LADDER, {"jail_pay_bail", bail}, {}, [](const Reply& reply, const Purchase& purchase) {
        if (reply.Code() == BailCodes::NOT_IN_JAIL) {
            LeaveAlreadyFree();
            return true;
        }
        if (reply.Code() != BailCodes::PAID) return false;
        SetFreeEarly();
        // At home, where the player can see it go.
        GoHome([purchase, hold = std::make_shared<BankHold>()] { purchase.Pay(); });
        return true;
    });
}

void JailCellUI::OnClick_CallLawyer() {
    LAWYER_LADDER.Send({}, [screen = Ref(this)](const Reply& reply) {
        if (reply.Code() == LawyerCodes::NOT_IN_JAIL) {
            Release(screen, PopupKeys::CallLawyerExeErrorAlreadyOut);
        } else if (reply.Code() == LawyerCodes::RELEASED) {
            Release(screen, GoodNews(PopupKeys::CallLawyerSuccess));
        } else if (reply.Code() == LawyerCodes::NOT_AVAILABLE) {
            ShowOutcome(PopupKeys::CallLawyerExeErrorNotActive, Bound(screen.Get(), &JailCellUI::OfferAd, true));
        } else {
            return false;
        }
        return true;
    });
}

void JailCellUI::OnClick_WatchAd() {
    AdManager::Singleton->ShowAd(ERewardedAdType::Jail, [screen = Ref(this)](const AdReward& reward) {
        AD_LADDER.Send({{"Key1", reward.Amount}, {"Key2", reward.Type}}, [screen](const Reply& reply) {
            if (reply.Code() != RELEASED_FOR_AD) return false;
            Release(screen, GoodNews(PopupKeys::GetOutofJailSuccess));
            return true;
        });
    });
}

void JailCellUI::Describe(Fields& fields) {
    ConfinementUI::Describe(fields);
    FIELDS(Invitation, CaughtNotice, CaughtStamp, EscapeJail, CallLawyer);
    HANDLERS(OnClick_EscapeJail, OnClick_PayBail, OnClick_CallLawyer, OnClick_WatchAd);
}
REGISTER_COMPONENT(JailCellUI);

}  // namespace game
