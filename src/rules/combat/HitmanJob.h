#pragma once

#include <boost/describe/class.hpp>
#include <cstdint>

#include "rules/Enums.h"
#include "rules/Tuning.h"

namespace rules {

// Under "Result" in the answer to a job's report.
enum class EJobResult { Done, Failed };

// How a job ended for the player.
enum class EJobOutcome { Done, Failed, TimeUp };

// The bare codes with which a job's report is turned down.
namespace JobCodes {
inline constexpr int NO_INBOX = 2;
inline constexpr int NOT_FOUND = 3;
inline constexpr int NOT_ACTIVE = 4;
inline constexpr int TOO_LATE = 5;
inline constexpr int CHEATED_LOSSES = 6;
inline constexpr int CHEATED_AMMO = 7;
inline constexpr int CHEATED_KILLS = 8;
inline constexpr int CHEATED_MONEY = 9;
inline constexpr int NO_WEAPON = 10;
}  // namespace JobCodes

// What a raid cost and brought, as the game reports it.
struct RaidReport {
    int HPLost = 0;
    int APLost = 0;
    // The shots fired from each gun.
    int Primary = 0;
    int Secondary = 0;
    int Kills = 0;
    int Collected = 0;
};
BOOST_DESCRIBE_STRUCT(RaidReport, (), (HPLost, APLost, Primary, Secondary, Kills, Collected))

// Each is the amount with its bonus, doubled.
std::int64_t JobPayout(std::int64_t bounty, const Tuning& tuning);
int JobExperience(EDifficulty difficulty, EJobOutcome outcome, const Tuning& tuning);

}  // namespace rules
