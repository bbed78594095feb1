/*
 * Checks that the odds fit the pay table and the wheel, and works out the slots' return.
 */
#include "server/functions/casino/Odds.h"

#include "rules/casino/Slots.h"
#include "rules/casino/Wheel.h"

namespace server {
namespace {

constexpr double LOWEST_RETURN = 90;
constexpr double HIGHEST_RETURN = 98;

}  // namespace

void CasinoOdds::Check(const Content&) const {
    Expect(SlotChances.size() == Slots::PAYOUTS.size(), "each row of the pay table has a chance");
    Expect(SlotReturn() >= LOWEST_RETURN && SlotReturn() <= HIGHEST_RETURN, "the slots return 90 to 98 % of the bets");
    Expect(WheelWeights.size() == WHEEL_SECTIONS, "each section of the wheel has a weight");
    Expect(CardsInASet > 0, "a set has cards");
}

double CasinoOdds::SlotReturn() const {
    double percent = 0;
    // The 1 is the stake, which a winning spin keeps. A row with a chance of 10 % and a payout of
    // 4 adds 10 * 5 = 50.
    for (size_t row = 0; row < SlotChances.size(); ++row) percent += SlotChances[row] * (Slots::PAYOUTS.at(row) + 1);
    return percent;
}

}  // namespace server
