/*
 * Deals scratchcards in two kinds of set that share one status. A Regular set needs the last
 * period to be over and starts a new one; an Extra set needs a running period and is given once in
 * it. ClaimSet enforces this before any card is drawn.
 */
#include "rules/casino/Scratchcards.h"

#include "rules/JSArray.h"
#include "server/functions/casino/Odds.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "server/steps/Draws.h"
#include "strings/API.h"

namespace server {
namespace {

using namespace ScratchcardRefusal;

void ClaimSet(Call& call, EScratchcardSet set) {
    ScratchcardStatus_Json& status = call.Player.Scratchcards;
    const bool bPeriodRuns = status.Time > call.Now;
    if (set == EScratchcardSet::Regular) {
        RefuseIf(bPeriodRuns, {{JsonKeys::Time, TimeLeft(call, status.Time)}, {JsonKeys::Ad, int{status.bAd}}});
        // Replacing the whole status also puts bAd back to its default, so the mark of the last
        // period's Extra set does not carry over.
        status = {.Time = call.Now + call.Tuning.CooldownTimes.Scratchcards};
    } else {
        RefuseIf(!bPeriodRuns, BUY_FIRST);
        RefuseIf(status.bAd, ALREADY_WATCHED);
        status.bAd = true;
    }
}

// Deals a set of cards and pays all their prizes into the bank at once, whether or not they are ever scratched.
Reply Scratchcards(Call& call) {
    const auto set = static_cast<EScratchcardSet>(call.Arguments.Int("Type"));
    RefuseIf(set > EScratchcardSet::Extra, UNKNOWN_TYPE);
    RefuseIf(!call.Player.bHasBankAccount, NO_ACCOUNT);
    // Comes after the other refusals because it already uses up the set.
    ClaimSet(call, set);

    const std::vector<ScratchcardPrize_Json>& table = call.Tuning.Scratchcards.Prizes;
    // The prizes start at 0, so a card that draws no row stays 0 and adds nothing.
    std::vector<std::int64_t> prizes(call.Content.Get<CasinoOdds>().CardsInASet);
    for (std::int64_t& prize : prizes) {
        if (const auto row = DrawRow(call.Luck, table, &ScratchcardPrize_Json::Chance)) prize = table[*row].Prize;
        call.Player.AddToBank(prize);
    }
    return {{JsonKeys::Result, CreateJSArray(prizes)}};
}

const Function FUNCTION{API::Scratchcards, Scratchcards};

}  // namespace
}  // namespace server
