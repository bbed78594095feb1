// The four ways to cut a term in jail short.
#include "rules/crime/Jail.h"

#include <cmath>

#include "rules/Limits.h"
#include "server/core/Range.h"
#include "server/runner/Function.h"
#include "server/steps/Ads.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"
#include "server/steps/Rewards.h"
#include "strings/API.h"

namespace server {
namespace {

// Chances and shares are percentages.
struct JailTuning {
    static constexpr std::string_view PATH = "crime/jail.json";

    // From no jailbreak skill to the most.
    Range<float> EscapeChance;
    float SkillForEscaping = 0;
    float SkillForTrying = 0;
    // The share of the term and of the bail that being caught adds to them.
    float CaughtSurcharge = 0;
    float LawyerChance = 0;
};
BOOST_DESCRIBE_STRUCT(JailTuning, (), (EscapeChance, SkillForEscaping, SkillForTrying, CaughtSurcharge, LawyerChance))

// The term for which the lawyer was last called, by its start.
struct LawyerCall {
    static constexpr std::string_view KEY = "Lawyer";

    DateTime Term;
};
BOOST_DESCRIBE_STRUCT(LawyerCall, (), (Term))

void Release(Call& call) {
    Penalties_Json& penalties = call.Player.Penalties;
    penalties.JailEnd = std::min(penalties.JailEnd, call.Now);
    penalties.BailMoney = 0;
    penalties.BailCoins = 0;
    penalties.bEscape = false;
}

Reply Recapture(Call& call, float surcharge) {
    Penalties_Json& penalties = call.Player.Penalties;
    penalties.JailEnd += TimeSpan{PercentOf(surcharge, (penalties.JailEnd - penalties.JailStart).count())};
    penalties.BailMoney += PercentOf(surcharge, penalties.BailMoney);
    penalties.BailCoins += static_cast<int>(PercentOf(surcharge, penalties.BailCoins));
    penalties.bEscape = true;
    return {{JsonKeys::Result, EEscapeResult::Caught},
            {JsonKeys::JailTime, TimeLeft(call, penalties.JailEnd)},
            {JsonKeys::BailMoney, penalties.BailMoney},
            {JsonKeys::BailCoins, penalties.BailCoins}};
}

Reply EscapeJail(Call& call) {
    RefuseIf(!IsInJail(call.Player, call.Now), EscapeCodes::NOT_IN_JAIL);
    RefuseIf(call.Player.Penalties.bEscape, EscapeCodes::ALREADY_TRIED);

    const auto& tuning = call.Content.Get<JailTuning>();
    float& skill = call.Player.JailbreakSkill;
    const bool bEscapes =
        call.Luck.Chance(std::lerp(tuning.EscapeChance.Min, tuning.EscapeChance.Max, skill / MAX_SKILL));
    AddSkill(skill, bEscapes ? tuning.SkillForEscaping : tuning.SkillForTrying);
    if (!bEscapes) return Recapture(call, tuning.CaughtSurcharge).With({{JsonKeys::JailbreakSkill, skill}});

    Release(call);
    return {{JsonKeys::Result, EEscapeResult::Escaped}, {JsonKeys::JailbreakSkill, skill}};
}

Reply PayBail(Call& call) {
    const EPaymentMethod method = ReadPaymentMethod(call, "PaymentMethod");
    RefuseIf(!IsInJail(call.Player, call.Now), BailCodes::NOT_IN_JAIL);

    const Penalties_Json& penalties = call.Player.Penalties;
    PayOrRefuse(call, {penalties.BailMoney, penalties.BailCoins}, method, BailCodes::CANNOT_AFFORD);
    Release(call);
    return BailCodes::PAID;
}

// The luck is rolled once a term, so calling again and again does not help.
Reply CallLawyer(Call& call) {
    RefuseIf(!IsInJail(call.Player, call.Now), LawyerCodes::NOT_IN_JAIL);
    const DateTime term = call.Player.Penalties.JailStart;
    const auto lastCall = call.Player.Recall<LawyerCall>();
    RefuseIf(lastCall && lastCall->Term == term, LawyerCodes::NOT_AVAILABLE);

    call.Player.Remember(LawyerCall{term});
    if (!call.Luck.Chance(call.Content.Get<JailTuning>().LawyerChance)) return LawyerCodes::NOT_AVAILABLE;
    Release(call);
    return LawyerCodes::RELEASED;
}

// A term that ran out while the ad played counts as cut short too.
Reply GetOutofJail(Call& call) {
    RequireAdReward(call, "Jail");
    Release(call);
    return RELEASED_FOR_AD;
}

const Function ESCAPE_JAIL{API::EscapeJail, EscapeJail};
const Function PAY_BAIL{API::PayBail, PayBail};
const Function CALL_LAWYER{API::CallLawyer, CallLawyer};
const Function GET_OUT_OF_JAIL{API::GetOutofJail, GetOutofJail};

}  // namespace
}  // namespace server
