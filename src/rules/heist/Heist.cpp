#include "rules/heist/Heist.h"

#include "rules/Limits.h"
#include "rules/Prices.h"
#include "strings/Heist.h"

namespace rules {
namespace {

constexpr int EVERYTHING = std::numeric_limits<int>::max();
constexpr int EXPERIENCE_FACTOR = 2;

bool CountsInFull(const HeistResult& result) {
    return result.HasStory() && result.Loss() == EHeistLoss::None;
}

bool EndedBy(const HeistResult& result, EHeistLoss loss) {
    return result.HasStory() && result.Loss() == loss;
}

HeistShare CommonShare(const HeistResult& result, float xpBonus) {
    const std::int64_t xp = std::max(result.XP, 0);
    const std::int64_t earned = EXPERIENCE_FACTOR * WithBonus(xpBonus, xp);
    HeistShare share{.Experience = static_cast<int>(std::min<std::int64_t>(earned, EVERYTHING))};
    if (CountsInFull(result)) {
        share.Money = std::clamp<std::int64_t>(result.Money, 0, MAX_MONEY);
        share.JailbreakSkill = std::max(result.JS, 0.f);
    }
    return share;
}

}  // namespace

EHeistOutcome HeistResult::Outcome() const {
    if (Result == HeistKeys::ResultWin) return EHeistOutcome::Win;
    return Result == HeistKeys::ResultLose ? EHeistOutcome::Lose : EHeistOutcome::Neutral;
}

bool HeistResult::HasStory() const {
    constexpr int STORIES[]{TOTAL_WIN_STATES, TOTAL_LOSE_STATES, TOTAL_NEUTRAL_STATES};
    return Index >= 0 && Index < STORIES[static_cast<int>(Outcome())] && Loss();
}

std::optional<EHeistLoss> HeistResult::Loss() const {
    if (Outcome() != EHeistOutcome::Win) return EHeistLoss::None;
    return Lost >= EHeistLoss::None && Lost <= EHeistLoss::Armor ? std::optional(Lost) : std::nullopt;
}

HeistShare LeaderShare(const HeistResult& result, float xpBonus, int armorPoints) {
    HeistShare share = CommonShare(result, xpBonus);
    if (EndedBy(result, EHeistLoss::Ammo)) share.AmmoLost = EVERYTHING;
    if (EndedBy(result, EHeistLoss::Health)) share.HealthLost = EVERYTHING;
    if (!CountsInFull(result)) return share;
    share.AmmoLost = std::max(result.Bullets, 0);
    share.HealthLost = std::max(result.HP, armorPoints) - armorPoints;
    share.ShootingSkill = std::max(result.SS, 0.f);
    return share;
}

HeistShare DriverShare(const HeistResult& result, float xpBonus) {
    HeistShare share = CommonShare(result, xpBonus);
    if (EndedBy(result, EHeistLoss::Armor)) share.VehicleArmorLost = EVERYTHING;
    if (!CountsInFull(result)) return share;
    share.VehicleArmorLost = std::max(result.Armor, 0);
    share.DrivingSkill = std::max(result.DS, 0.f);
    return share;
}

}  // namespace rules
