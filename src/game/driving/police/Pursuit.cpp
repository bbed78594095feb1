/*
 * Turns range and speed into a state from -1 to 1, and the state into a phase. At 1 the cooldown
 * runs and the wanted level stands still; below 1 the cooldown starts over, and the time spent
 * raises the level and earns points.
 */
#include "game/driving/police/Pursuit.h"

#include "engine/core/Math.h"
#include "rules/Driving.h"

namespace game {
namespace {

constexpr float BUSTED_SPEED = 20;
// The state jumps this far at once, and takes the rest of the way to an arrest or a cooldown slowly.
constexpr float HALFWAY = 0.5f;
// In state a second.
constexpr float DECIDING_RATE = 0.1f;
constexpr float DRIFT_RATE = 0.3f;
constexpr float BREAKAWAY_RATE = 0.5f;

}  // namespace

Pursuit::Pursuit(std::span<const Tuning::ConditionLevel> levels, const WantedLevel& heat)
    : CurrentConditionLevel(heat.Level),
      CurrentConditionProgress(heat.Progress),
      Levels(levels),
      PursuitTime(heat.PursuitTime) {}

void Pursuit::StartPursuit() {
    if (Phase == EPursuitPhase::Unnoticed) Phase = EPursuitPhase::Hunted;
}

void Pursuit::Update(EPoliceRange range, float speedKPH, float seconds) {
    PursuitState = NextState(range, speedKPH, seconds);
    if (PursuitState >= 1) {
        CurrentCooldownTime += seconds;
        Phase = CooldownState() >= 1 ? EPursuitPhase::Escaped : EPursuitPhase::Cooldown;
        return;
    }
    CurrentCooldownTime = 0;
    Phase = PursuitState <= -1 ? EPursuitPhase::Busted : EPursuitPhase::Hunted;
    UpdatePursuitTime(seconds);
}

// Below 20 km/h with police close by, the state jumps to -0.5 and takes 5 more seconds to reach
// -1. Out of sight mirrors this towards 1, and `Neutral` wipes out either at once.
float Pursuit::NextState(EPoliceRange range, float speedKPH, float seconds) const {
    switch (range) {
        case EPoliceRange::Busted:
            if (speedKPH < BUSTED_SPEED)
                return MoveToward(std::min(PursuitState, -HALFWAY), -1.f, DECIDING_RATE * seconds);
            // Driving off at -0.8 takes 0.6 seconds to get back to -0.5, and then drifts to 0 more
            // slowly.
            if (PursuitState < -HALFWAY) return MoveToward(PursuitState, -HALFWAY, BREAKAWAY_RATE * seconds);
            return MoveToward(PursuitState, 0.f, DRIFT_RATE * seconds);
        case EPoliceRange::Neutral: return 0;
        // Caps the state at 0.5, so a cooldown can begin only out of sight.
        case EPoliceRange::Evade: return std::min(std::max(PursuitState, 0.f) + DRIFT_RATE * seconds, HALFWAY);
        case EPoliceRange::OutOfSight: break;
    }
    return MoveToward(std::max(PursuitState, HALFWAY), 1.f, DECIDING_RATE * seconds);
}

void Pursuit::UpdatePursuitTime(float seconds) {
    // Levels count from 1, so the last one equals the size.
    const auto isTopLevel = [this] { return CurrentConditionLevel == std::ssize(Levels); };
    if (!isTopLevel()) {
        PursuitTime += seconds;
        if (const auto length = static_cast<float>(ConditionLevel().PursuitTime); PursuitTime >= length) {
            ++CurrentConditionLevel;
            // The overshoot counts towards the next level: 60.2 seconds of 60 leave 0.2.
            PursuitTime = isTopLevel() ? 0 : PursuitTime - length;
        }
        CurrentConditionProgress = PursuitTime / static_cast<float>(ConditionLevel().PursuitTime);
    }
    TotalPursuitTime += seconds;
    // Falls due at each multiple of the interval, and pays at the rate of a level reached in this
    // same update.
    if (TotalPursuitTime >= static_cast<float>(TIME_SP_FREQUENCY * TimeSPCount)) {
        ++TimeSPCount;
        PursuitSpeedPoints += ConditionLevel().TimeSP;
    }
}

}  // namespace game
