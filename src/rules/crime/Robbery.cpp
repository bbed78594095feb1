#include "rules/crime/Robbery.h"

#include <cmath>

#include "rules/Prices.h"

namespace rules {

float ChanceFloor(const CrimeGameplay_Json& crime, int experience) {
    if (experience >= crime.TopXP) return crime.MaxChance;
    if (experience <= crime.MinXP) return crime.MinChance;
    const float share = static_cast<float>(experience - crime.MinXP) / static_cast<float>(crime.TopXP - crime.MinXP);
    return std::lerp(crime.MinChance, crime.MaxChance, share);
}

std::int64_t RobberyPayout(std::int64_t take, float moneyBonus) {
    return 2 * WithBonus(moneyBonus, take);
}

}  // namespace rules
