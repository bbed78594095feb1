/*
 * Handles prices for the tracker's steps, from reading one in a reply to offering it and taking it
 * off the balance, and opens the tracker's conversation. A price and its payment method travel in
 * the extras of the chosen answer, where the deal step finds them. The running deal is kept in the
 * account, so the opening step can tell from there whether to count down or to offer the services.
 */
#include "game/computer/flows/TrackerStep.h"

#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/account/calls/Booking.h"
#include "game/frame/text/Phrases.h"
#include "game/frame/text/TimeText.h"
#include "rules/computer/Tracker.h"
#include "strings/Inbox.h"

namespace game {

// Both amounts must be present and not negative; zero is a valid price. Money 5000 with coins 0 is
// accepted, while money 5000 with coins -1 gives nothing.
std::optional<Prices_Json> TrackerStep::ReadPrice(const Reply& reply) {
    const auto money = reply.Int64(JsonKeys::Money);
    const auto coins = reply.Int(JsonKeys::Coins);
    if (!money || !coins || *money < 0 || *coins < 0) return std::nullopt;
    return Prices_Json{*money, *coins};
}

void TrackerStep::Charge(const Prices_Json& price, EPaymentMethod method) {
    if (method == EPaymentMethod::Coins) return Account().UpdateCoins(-price.Coins);
    Account().UpdateMoney(-price.Money, true, true);
}

void TrackerStep::HearPrice(std::string_view line, const Prices_Json& price) {
    Hear(line, InBothCurrencies(price));
}

// The extras come by value and serve as a pattern: each round sets its own method before handing a
// copy on. A player who can pay only in money gets two answers, money and no deal. The refusal is
// added in any case, so the list is never empty.
void TrackerStep::OfferPayment(const PaymentLines& lines, FlowExtras deal, bool bOnlyAffordable) {
    std::vector<ChatChoice> choices;
    for (const EPaymentMethod method : {EPaymentMethod::Money, EPaymentMethod::Coins}) {
        if (bOnlyAffordable && !Account().CanPay(deal.Price, method)) continue;
        deal.Method = method;
        choices.push_back(HandOver(method == EPaymentMethod::Money ? lines.Money : lines.Coins, lines.DealStep, deal));
    }
    choices.push_back(HandOver(lines.NoDeal, lines.NoDealStep));
    Chat().FillSelections(choices);
}

namespace {

// Offers the two services, or counts down the deal that is running.
class Flow_VIVUVStart : public TrackerStep {
    Routine Run() override {
        const VIVUVInbox_Json deal = Account().ComputerVIVUV;
        // A deal whose time ran out while the conversation was closed is ended here, before the
        // services are offered again.
        if (deal.State != EVIVUVState::Deal || deal.EndTime <= Time::Now()) {
            EndTrackerDeal();
            OfferServices();
            co_return;
        }

        OfferReturn();
        Chat().ShowInfoMessage(InboxKeys::VIVUV_Busy, EInfoKind::Searching);
        // The time falls into two stretches: until the found time the search is still on, and from
        // then until EndTime the result holds. Each has its own info line, which must be shown
        // before its countdown fills in the parameters.
        co_await Countdown(GetFoundTime(deal.EndTime, Account()), [&](TimeSpan left) {
            return FormatArguments{deal.Name, GetShortCountdownText(left)};
        });
        Chat().ShowInfoMessage(InboxKeys::VIVUV_Found, EInfoKind::Found);
        co_await Countdown(deal.EndTime, [&](TimeSpan left) {
            return FormatArguments{deal.Name, GetCountdownText(left, ECountdownStyle::HoursMinutesSeconds)};
        });
        EndTrackerDeal();
        Chat().HideInfoMessage();
    }

    void OfferServices() {
        if (Account().IsConfined()) {
            Chat().ShowInfoMessage(InboxKeys::VIVUVPenaltyError, EInfoKind::Notice);
            return OfferReturn();
        }
        Chat().FillSelections({HandOver(InboxKeys::To_VIVUV_Target_Ask, ASK_TARGET),
                               HandOver(InboxKeys::To_VIVUV_Info_Ask, ASK_INFO), Return()});
    }
};
REGISTER_COMPONENT(Flow_VIVUVStart);

}  // namespace

}  // namespace game
