#pragma once

#include <cstdint>
#include <optional>
#include <string>

#include "rules/Json.h"

// The terms of a heist, and what its result does to each of the two.
namespace rules {

inline constexpr int NUM_OF_HEIST_AREAS = 6;
inline constexpr int NUM_OF_TIMES_OF_DAY = 3;
inline constexpr int MIN_HEIST_SEATS = 2;
inline constexpr int TOTAL_WIN_STATES = 9;
inline constexpr int TOTAL_LOSE_STATES = 4;
inline constexpr int TOTAL_NEUTRAL_STATES = 6;
// How long a driver's word to a leader holds.
inline constexpr std::chrono::minutes HEIST_REGISTRATION_LIFETIME{15};

enum class EHeistOutcome { Win, Lose, Neutral };
// What gave out, and cost a heist that was going well its takings.
enum class EHeistLoss { None, Ammo, Health, Armor };

// The answer to "Heist". `Index` picks the story; `SS`, `DS` and `JS` are gains of skill.
struct HeistResult {
    EHeistOutcome Outcome() const;
    bool HasStory() const;
    // Only a win can have one. Empty for a loss that nobody knows.
    std::optional<EHeistLoss> Loss() const;

    std::string Result;
    EHeistLoss Lost = EHeistLoss::None;
    int Index = 0;
    std::int64_t Money = 0;
    int Bullets = 0;
    int HP = 0;
    int Armor = 0;
    float SS = 0;
    float DS = 0;
    float JS = 0;
    int XP = 0;
};
BOOST_DESCRIBE_STRUCT(HeistResult, (), (Result, Lost, Index, Money, Bullets, HP, Armor, SS, DS, JS, XP))

// What one of the two gains and loses. Nothing is negative, and a loss may be more than there is.
struct HeistShare {
    int Experience = 0;
    std::int64_t Money = 0;
    float ShootingSkill = 0;
    float DrivingSkill = 0;
    float JailbreakSkill = 0;
    int AmmoLost = 0;
    int HealthLost = 0;
    int VehicleArmorLost = 0;
};

// `armorPoints` are those of the gear that the leader took along.
HeistShare LeaderShare(const HeistResult& result, float xpBonus, int armorPoints);
HeistShare DriverShare(const HeistResult& result, float xpBonus);

}  // namespace rules
