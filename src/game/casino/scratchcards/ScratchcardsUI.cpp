/*
 * Hands out the scratchcard sets: a regular one starts a period, and within it one extra set can
 * be had for watching an ad. A tap goes through OnClick_BuyWatch to Request, and the reply to
 * OnBuySuccess, which books the period and passes the prizes to the card menu. ResetUI serves as
 * the callback of the cards, the ad, the request and the countdown, and redraws the buy menu from
 * the account.
 */
#include "game/casino/scratchcards/ScratchcardsUI.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/Notifications.h"
#include "game/account/ads/AdManager.h"
#include "game/account/calls/ReplyLadder.h"
#include "game/casino/scratchcards/Scratchcards.h"
#include "game/stage/ui/UIManager.h"
#include "rules/JSArray.h"
#include "strings/API.h"
#include "strings/Formats.h"
#include "strings/Popup.h"

namespace game {
namespace {

using namespace ScratchcardRefusal;

constexpr std::string_view NEXT_TIME = "scratchcards_next";
constexpr std::string_view NOW = "scratchcards_now";
constexpr std::string_view BUY = "buy";
constexpr std::string_view WATCH = "watch";

// Three refusals show that the account here is out of step with the server, so their handlers
// correct it for the next ResetUI. After BUY_FIRST that offers the regular set, and after
// ALREADY_WATCHED nothing until the period ends.
const ReplyLadder CARDS_LADDER{
    .Function = API::Scratchcards,
    .Errors = {PopupKeys::ScratchcardsError, PopupKeys::ScratchcardsExeError, PopupKeys::ScratchcardsExeErrorReturnInt,
               PopupKeys::ScratchcardsExeErrorReturnJson},
    .Codes = {{0, PopupKeys::ScratchcardsExeErrorParams, EReport::BugWithResult},
              {1, PopupKeys::ScratchcardsExeErrorWrongParams, EReport::BugWithResult},
              {NO_ACCOUNT, PopupKeys::ScratchcardsExeErrorNoAccount, EReport::None,
               [](const Reply&) { Account().bHasBankAccount = false; }},
              {UNKNOWN_TYPE, PopupKeys::ScratchcardsExeErrorType, EReport::Bug},
              {BUY_FIRST, PopupKeys::ScratchcardsExeErrorBuyFirst, EReport::None,
               [](const Reply&) { Account().MyStratchcards = {}; }},
              {ALREADY_WATCHED, PopupKeys::ScratchcardsExeErrorAlreadyWatched, EReport::None,
               [](const Reply&) { Account().MyStratchcards.bWathcedAd = true; }},
              {6, PopupKeys::ScratchcardsExeErrorKeys, EReport::Bug},
              {7, PopupKeys::ScratchcardsExeErrorWrongKeys, EReport::Bug}}};

// The span is counted from Time::Now, the clock that PeriodEnd compares with. Both fields are
// replaced together, so a new period does not keep the old one's ad mark.
void RunPeriod(TimeSpan remaining, bool bHasHadExtra) {
    Account().MyStratchcards = {Time::Now() + remaining, bHasHadExtra};
    Notifications::SetupNotification(Notifications::SCRATCHCARDS);
}

}  // namespace

void ScratchcardsUI::Initialize() {
    const std::vector<ScratchcardPrize_Json>& table = Account().Scratchcards.Prizes;
    for (size_t row = 0; row < PrizeRows.size(); ++row) {
        PrizeRows[row]->SetActive(row < table.size());
        if (row >= table.size()) continue;
        PrizeTexts.at(row)->SetText(Format(Formats::Money, table[row].Prize));
        ChanceTexts.at(row)->UpdateParameters({Format(Formats::Percent3, table[row].Chance)});
    }
    ResetUI();
}

void ScratchcardsUI::ResetUI() {
    // The hold that Request takes lasts while the cards are played, and is let go here.
    UnbookedCards.reset();
    NoBankAccount->SetActive(!Account().bHasBankAccount);
    BuyMenu->SetActive(Account().bHasBankAccount);

    const auto set = Scratchcards::SetOnOffer();
    const bool bTakesAd = set == EScratchcardSet::Extra;
    BuyWatchButton->SetInteractable(set.has_value());
    BuyWatchButtonText->UpdateText(bTakesAd ? WATCH : BUY);
    AdIcon->SetActive(bTakesAd);
    if (bTakesAd) AdManager::Singleton->LoadRewardedAd(ERewardedAdType::ExtraCards);

    const auto end = Scratchcards::PeriodEnd();
    TimeCountdown->Stop();
    TimeText->Show(end ? NEXT_TIME : NOW);
    // When the period ends this runs again, finds no end, and offers the regular set to a player
    // with a bank account.
    if (end) TimeCountdown->Start(*end, Bound(this, &ScratchcardsUI::ResetUI));
}

void ScratchcardsUI::OnClick_BuyWatch() {
    // The buy menu stays as it is until the request, or the set that it brings, is over.
    TimeCountdown->Stop();
    if (!AdIcon->IsActiveSelf()) return Request(EScratchcardSet::Regular);

    // The period may have run out during the ad, and then the next set is due anyway.
    const auto onReward = [this](const AdReward&) {
        // Where nothing is on offer by now, the extra set is asked for all the same, and the
        // server's answer settles it.
        Request(Scratchcards::SetOnOffer().value_or(EScratchcardSet::Extra));
    };
    AdManager::Singleton->ShowAd(ERewardedAdType::ExtraCards, Bound(this, onReward),
                                 Bound(this, &ScratchcardsUI::ResetUI));
}

void ScratchcardsUI::Request(EScratchcardSet set) {
    UnbookedCards.emplace();
    const auto onReply = [screen = Ref(this), set](const Reply& reply) {
        if (screen) return screen->OnBuySuccess(set, reply);
        UIManager::HideLoading();
        return true;
    };
    CARDS_LADDER.Send({{"Type", set}}, onReply, Bound(this, &ScratchcardsUI::ResetUI));
}

bool ScratchcardsUI::OnBuySuccess(EScratchcardSet set, const Reply& reply) {
    if (reply.Code()) return false;
    // A reply without cards tells that a period already runs on the server, with the time left and
    // whether its extra set is gone. The account is brought into line with it, and no cards are
    // dealt.
    if (!reply.Has(JsonKeys::Result)) {
        const bool bHasHadExtra = reply.Require<int>(JsonKeys::Ad) == 1;
        RunPeriod(reply.Require<TimeSpan>(JsonKeys::Time), bHasHadExtra);
        ShowOutcome(bHasHadExtra ? PopupKeys::ScratchcardsExeErrorTimeNoAd : PopupKeys::ScratchcardsExeErrorTimeAd,
                    Bound(this, &ScratchcardsUI::ResetUI));
        return true;
    }

    const auto prizes = CreateArrayFromJSArray<int64_t>(reply.Require<std::string>(JsonKeys::Result));
    // CardMenu reads the first prize at once, so an empty set must not get there.
    if (!prizes || prizes->empty()) return false;
    // The extra set leaves the running period's end as it is. Only a regular one starts a new
    // period, with its extra set still to be had.
    if (set == EScratchcardSet::Extra) {
        Account().MyStratchcards.bWathcedAd = true;
    } else {
        RunPeriod(Account().CooldownTimes.Scratchcards, false);
    }
    BuyMenu->SetActive(false);
    Cards->Deal(*prizes, Bound(this, &ScratchcardsUI::ResetUI));
    UIManager::HideLoading();
    return true;
}

void ScratchcardsUI::OnClick_Close() {
    // Without this, the prizes of cards not yet left would be missing from the bank balance shown
    // in the game.
    Cards->CollectRest();
    Close();
}

void ScratchcardsUI::Describe(Fields& fields) {
    OpenedScreen::Describe(fields);
    FIELDS(NoBankAccount, BuyMenu, PrizeTable, Cards, TimeText, TimeCountdown, BuyWatchButton, BuyWatchButtonText,
           AdIcon);
    FIELDS(PrizeRows, PrizeTexts, ChanceTexts);
    HANDLERS(OnClick_PrizeTable, OnClick_PrizeTableOK, OnClick_BuyWatch);
}
REGISTER_COMPONENT(ScratchcardsUI);

}  // namespace game
