#pragma once

#include <optional>

#include "game/computer/flows/Flow.h"

namespace game {

// The steps of the tracker's conversation, in the order of its template.
enum ETrackerStep {
    TRACKER_START,
    ASK_TARGET,
    TARGET_NAME,
    TARGET_DEAL,
    TARGET_NO_DEAL,
    TARGET_SHARE,
    TARGET_SHARE_INFO,
    TARGET_SHARE_DEAL,
    TARGET_SHARE_NO_DEAL,
    TARGET_NO_NAME,
    ASK_INFO,
    INFO_DEAL,
    INFO_NO_DEAL
};

// The base of the tracker's steps, with what they share about prices.
class TrackerStep : public FlowElement {
protected:
    // The three answers to a price, and the steps that they lead to.
    struct PaymentLines {
        std::string_view Money, Coins, NoDeal;
        ETrackerStep DealStep{}, NoDealStep{};
    };

    static std::optional<Prices_Json> ReadPrice(const Reply& reply);
    static void Charge(const Prices_Json& price, EPaymentMethod method);

    void HearPrice(std::string_view line, const Prices_Json& price);
    // With `bOnlyAffordable`, a currency that the player is short of is left out.
    void OfferPayment(const PaymentLines& lines, FlowExtras deal, bool bOnlyAffordable);
};

}  // namespace game
