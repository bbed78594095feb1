#include "rules/combat/HitmanJob.h"

#include <algorithm>

#include "rules/Prices.h"

namespace rules {
namespace {

std::int64_t DoubledWithBonus(std::int64_t amount, float bonus) {
    return 2 * (amount + PercentOf(std::max(bonus, 0.f), amount));
}

}  // namespace

std::int64_t JobPayout(std::int64_t bounty, const Tuning& tuning) {
    return DoubledWithBonus(bounty, tuning.Bonuses.MoneyBonus);
}

int JobExperience(EDifficulty difficulty, EJobOutcome outcome, const Tuning& tuning) {
    if (outcome == EJobOutcome::TimeUp) return 0;
    const auto& byDifficulty = outcome == EJobOutcome::Done ? tuning.HitmanJobXP.Success : tuning.HitmanJobXP.Fail;
    return static_cast<int>(DoubledWithBonus(byDifficulty.at(static_cast<size_t>(difficulty)), tuning.Bonuses.XPBonus));
}

}  // namespace rules
