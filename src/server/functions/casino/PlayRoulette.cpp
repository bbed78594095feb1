/*
 * Plays one spin for a list of bets. ReadBets pairs two arrays sent as text, spots and amounts, by
 * index and refuses the whole request if one pair is wrong. The penalty and the cover for the full
 * stake are checked next, and only then is a number drawn and the net result booked once.
 */
#include <algorithm>

#include "rules/JSArray.h"
#include "rules/casino/Roulette.h"
#include "server/functions/casino/Gambling.h"
#include "server/runner/Function.h"
#include "server/steps/Penalties.h"
#include "strings/API.h"

namespace server {
namespace {

using namespace Roulette;

constexpr int BAD_BETS = 1;
constexpr int UNREADABLE = 2;

std::vector<RouletteBet> ReadBets(const Fields& arguments) {
    const auto spots = OrRefuse(CreateArrayFromJSArray<int>(arguments.Text("Indexes")), UNREADABLE);
    const auto amounts = OrRefuse(CreateArrayFromJSArray<std::int64_t>(arguments.Text("Bets")), UNREADABLE);
    // The equal sizes make amounts[i] valid in the loop below.
    RefuseIf(spots.empty() || spots.size() > MAX_NUM_OF_BETS || spots.size() != amounts.size(), BAD_BETS);

    std::vector<RouletteBet> bets;
    for (size_t i = 0; i < spots.size(); ++i) {
        // A spot counts itself once, so a count above 1 means that it was sent twice.
        RefuseIf(spots[i] < FIRST_SPOT || spots[i] > LAST_SPOT || std::ranges::count(spots, spots[i]) > 1, BAD_BETS);
        RefuseIf(std::ranges::count(BETS, amounts[i]) == 0, BAD_BETS);
        bets.push_back({spots[i], amounts[i]});
    }
    return bets;
}

// The "Win" is all that the spin changes: the winnings less the bets that were lost.
Reply PlayRoulette(Call& call) {
    const std::vector<RouletteBet> bets = ReadBets(call.Arguments);
    RefuseWithPenalty(call);
    std::int64_t stake = 0;
    for (const RouletteBet& bet : bets) stake += bet.Bet;
    CoverOrRefuse(call.Player, stake);

    // Both ends can come up, each number as likely as the next.
    const int number = call.Luck.Between(DOUBLE_ZERO_NUMBER, HIGHEST_NUMBER);
    std::int64_t win = 0;
    for (const RouletteBet& bet : bets) win += NetWin(bet, number);
    // The sum is negative when the lost bets outweigh the winnings.
    call.Player.AddMoney(win, true);
    return {{JsonKeys::Result, number}, {JsonKeys::Win, win}};
}

const Function FUNCTION{API::PlayRoulette, PlayRoulette, {.WrongArgument = UNREADABLE}};

}  // namespace
}  // namespace server
