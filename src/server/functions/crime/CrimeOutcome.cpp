/*
 * Gives crimes a common ending: money or jail, then the settled rewards, then a result code that
 * also tells whether an offer came with it.
 */
#include "server/functions/crime/CrimeOutcome.h"

#include "rules/crime/Robbery.h"
#include "server/steps/DailyJobs.h"
#include "server/steps/Offers.h"
#include "server/steps/Rewards.h"
#include "strings/JsonKeys.h"

namespace server {

Reply WinCrime(Call& call, std::int64_t payout, int experience) {
    call.Player.AddMoney(payout);
    AdvanceDailyJob(call, EDailyJobType::Money, payout);
    const Reply rewards = Settle(call, EOutcome::Won, experience);
    return rewards.With(ResultWithOffer(MaybeOfferHitmanJob(call), ECrimeResult::Won, ECrimeResult::WonWithHitmanJob));
}

Reply LoseCrime(Call& call, const Sentence& sentence, int experience) {
    // The jail terms and the settled rewards are merged into one reply, to which the result is
    // added last.
    const Reply terms = SendToJail(call.Player, call.Now, sentence).With(Settle(call, EOutcome::Lost, experience));
    return terms.With(
        ResultWithOffer(MaybeOfferPlayerLocation(call), ECrimeResult::Busted, ECrimeResult::BustedWithPlayerLocation));
}

}  // namespace server
