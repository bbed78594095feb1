/*
 * Plays one spin of the slot machine: it accepts only a listed bet, draws a row of the pay table
 * by its chance, and books the result.
 */
#include <algorithm>

#include "rules/casino/Slots.h"
#include "server/functions/casino/Gambling.h"
#include "server/functions/casino/Odds.h"
#include "server/runner/Function.h"
#include "server/steps/Draws.h"
#include "server/steps/Penalties.h"
#include "strings/API.h"

namespace server {
namespace {

// Only a losing spin costs the bet.
Reply PlaySlots(Call& call) {
    const std::int64_t bet = call.Arguments.Long("Bet");
    RefuseIf(std::ranges::count(Slots::BETS, bet) == 0, WRONG_ARGUMENT);
    RefuseWithPenalty(call);
    CoverOrRefuse(call.Player, bet);

    const std::optional<int> row = DrawRow(call.Luck, call.Content.Get<CasinoOdds>().SlotChances);
    // With a bet of 100, a row that pays 4 adds 400 and leaves the stake alone, while no row takes
    // 100. SlotReturn counts on this.
    const std::int64_t win = row ? bet * Slots::PAYOUTS.at(*row) : 0;
    call.Player.AddMoney(row ? win : -bet, true);
    return {{JsonKeys::Result, row.value_or(Slots::NO_WIN)}, {JsonKeys::Win, win}};
}

const Function FUNCTION{API::PlaySlots, PlaySlots};

}  // namespace
}  // namespace server
