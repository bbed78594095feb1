/*
 * Accepts or declines an offer in the caller's inbox. Declining deletes the message, and accepting
 * starts its time limit, which depends on the kind of offer.
 */
#include <algorithm>

#include "rules/computer/ComputerCodes.h"
#include "server/runner/Function.h"

namespace server {
namespace {

using namespace AnswerMailCodes;

// Offers of other types than HitmanJob get the limit for a player's location.
TimeSpan TimeLimitOf(const Message_Json& offer, const Tuning& tuning) {
    const auto& limits = tuning.CooldownTimes;
    return offer.Type == EMessageType::HitmanJob ? limits.HitmanJob : limits.PlayerLocation;
}

Reply AnswerMail(Call& call) {
    const std::string id = call.Arguments.Text("ID");
    const bool bIsAccepted = call.Arguments.Flag("IsAccepted");

    auto& messages = call.Player.Inbox.Messages;
    RefuseIf(messages.empty(), NO_INBOX);
    const auto offer = std::ranges::find(messages, id, &Message_Json::ID);
    // An accepted offer whose time is up counts as missing. EndTime is not looked at before
    // acceptance, since that is what sets it.
    RefuseIf(offer == messages.end() || (offer->bIsAccepted && offer->EndTime <= call.Now), NO_MESSAGE);

    if (!bIsAccepted) {
        messages.erase(offer);
    } else if (!offer->bIsAccepted) {
        // A game that never heard the first answer accepts again, which must not wind the clock back.
        offer->bIsAccepted = true;
        offer->EndTime = call.Now + TimeLimitOf(*offer, call.Tuning);
    }
    return ANSWERED;
}

const Function FUNCTION{API::AnswerMail, AnswerMail};

}  // namespace
}  // namespace server
