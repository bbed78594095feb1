#pragma once

#include <span>

#include "game/frame/Game.h"
#include "rules/Tuning.h"
#include "rules/items/ItemInstances.h"

namespace game {

enum class EPursuitPhase { Unnoticed, Hunted, Cooldown, Escaped, Busted };

// How near the nearest police vehicle is that can still move.
enum class EPoliceRange { Busted, Neutral, Evade, OutOfSight };

// The state of the police's hunt in one run: how near the player is to arrest or escape, the wanted level, which climbs
// the longer it lasts, and what it has earned. It touches nothing outside itself.
class Pursuit {
public:
    Pursuit() = default;
    // `heat` is what the vehicle brings with it.
    Pursuit(std::span<const Tuning::ConditionLevel> levels, const WantedLevel& heat);

    void StartPursuit();
    // Only while it is on.
    void Update(EPoliceRange range, float speedKPH, float seconds);

    bool IsOn() const { return Phase != EPursuitPhase::Unnoticed && Phase != EPursuitPhase::Escaped; }
    const Tuning::ConditionLevel& ConditionLevel() const { return Levels[CurrentConditionLevel - 1]; }
    // From 0 to 1.
    float CooldownState() const { return CurrentCooldownTime / static_cast<float>(ConditionLevel().Cooldown); }

    EPursuitPhase Phase = EPursuitPhase::Unnoticed;
    // From -1, busted, to 1, where the cooldown runs.
    float PursuitState = 0;
    int CurrentConditionLevel = 1;
    float CurrentConditionProgress = 0;
    float TotalPursuitTime = 0;
    int PursuitSpeedPoints = 0;
    int TaggedCopCars = 0;
    int ImmobilizedCopCars = 0;

private:
    float NextState(EPoliceRange range, float speedKPH, float seconds) const;
    void UpdatePursuitTime(float seconds);

    std::span<const Tuning::ConditionLevel> Levels;
    // At the present level.
    float PursuitTime = 0;
    float CurrentCooldownTime = 0;
    int TimeSPCount = 1;
};

}  // namespace game
