#include "rules/combat/HitmanJob.h"

#include "rules/Prices.h"

namespace rules {

std::int64_t JobPayout(std::int64_t bounty, const Tuning& tuning) {
    return 2 * WithBonus(tuning.Bonuses.MoneyBonus, bounty);
}

int JobExperience(EDifficulty difficulty, EJobOutcome outcome, const Tuning& tuning) {
    if (outcome == EJobOutcome::TimeUp) return 0;
    const auto& byDifficulty = outcome == EJobOutcome::Done ? tuning.HitmanJobXP.Success : tuning.HitmanJobXP.Fail;
    return static_cast<int>(2 * WithBonus(tuning.Bonuses.XPBonus, byDifficulty.at(static_cast<size_t>(difficulty))));
}

}  // namespace rules
