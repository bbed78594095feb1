#include <cmath>

#include "server/functions/crime/CrimeOutcome.h"
#include "server/functions/crime/Robbery.h"
#include "server/runner/Function.h"
#include "server/steps/BanMeter.h"
#include "server/steps/Tutorial.h"
#include "strings/API.h"

namespace server {
namespace {

constexpr int CHEATED_CHANCE = 2;
constexpr int UNKNOWN_STORE = 3;
constexpr int OTHER_STORE = 4;
constexpr int NOT_STARTED = 5;
constexpr int CHEATED_TAKE = 6;

// The chance travels with two decimals.
constexpr float ROUNDING = 0.01f;

// The least time in which so much can be grabbed.
std::chrono::duration<float> FastestTime(const Call& call, const CrimeGameplay_Json& crime, std::int64_t take) {
    const auto grabs = static_cast<float>(take / crime.MaxTake);
    return std::chrono::duration<float>(grabs * call.Content.Get<RobberyTuning>().FastestGrabSeconds);
}

// What would be left after the quickest robbery with the smallest decreases.
float BestChance(const Call& call, const CrimeGameplay_Json& crime, std::int64_t take) {
    const float decreases = 1 + std::floor(FastestTime(call, crime, take).count() / crime.ChangeFrequency);
    return std::max(FULL_CHANCE - decreases * crime.MinDecrease, ChanceFloor(crime, call.Player.Experience));
}

// Checks the take and the chance that the game reports against the open robbery, and rolls against that chance.
Reply StealResult(Call& call) {
    const ECrimeType store = ReadStore(call, UNKNOWN_STORE);
    const std::int64_t take = call.Arguments.Long("TotalTake");
    const double chance = call.Arguments.Number("Chance");

    const auto robbery = ConsumeActivity<OpenRobbery>(call, NOT_STARTED);
    RefuseIf(robbery.Store != store, OTHER_STORE);
    const CrimeGameplay_Json& crime = ForStore(call.Tuning.Crimes, store);
    if (take > robbery.PotentialTake || call.Now - robbery.StartedAt < FastestTime(call, crime, take)) {
        return MarkCheat(call, CHEATED_TAKE);
    }
    if (chance > BestChance(call, crime, take) + ROUNDING) return MarkCheat(call, CHEATED_CHANCE);

    // The tutorial's robbery always succeeds.
    const bool bGetsAway = OwesTutorialStep(call.Player, TutorialSteps::ROBBERY) || call.Luck.Chance(chance);
    PassTutorialStep(call.Player, TutorialSteps::ROBBERY);
    const StoreTuning& tuning = ForStore(call.Content.Get<RobberyTuning>(), store);
    if (!bGetsAway) return LoseCrime(call, tuning.Jail, tuning.BustedExperience);

    const auto [least, most] = tuning.Experience;
    const auto experience =
        static_cast<int>(least + (most - least) * take / std::max<std::int64_t>(robbery.PotentialTake, 1));
    return WinCrime(call, RobberyPayout(take, call.Tuning.Bonuses.MoneyBonus), experience);
}

const Function FUNCTION{API::StealResult, StealResult};

}  // namespace
}  // namespace server
