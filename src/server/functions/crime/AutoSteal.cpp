#include <algorithm>
#include "rules/crime/Museum.h"
#include "server/core/Range.h"
#include "server/functions/crime/CrimeOutcome.h"
#include "server/runner/Function.h"
#include "server/steps/Cooldowns.h"
#include "strings/API.h"

namespace server {
namespace {

constexpr int UNKNOWN_CRIME = 2;
constexpr int UNKNOWN_VALUABLE = 3;
constexpr int ALREADY_STOLEN = 4;

// What a theft earns and risks, from the first valuable to the last. Their worth and chances are title data.
struct MuseumTuning {
    static constexpr std::string_view PATH = "crime/museum.json";

    Range<int> Experience;
    int BustedExperience = 0;
    Range<int> JailSeconds;
    // A percentage of the valuable's worth.
    float BailShare = 0;
};
BOOST_DESCRIBE_STRUCT(MuseumTuning, (), (Experience, BustedExperience, JailSeconds, BailShare))

// Rolls for one valuable. Either way the museum is on its guard afterwards.
Reply AutoSteal(Call& call) {
    const int type = call.Arguments.Int("Type");
    const int index = call.Arguments.Int("Index");

    const AutoCrime_Json& crime = call.Tuning.AutoCrimes.Museum;
    const int last = static_cast<int>(crime.Valuables.size()) - 1;
    RefuseIf(type != static_cast<int>(EInstantCrimeType::Museum), UNKNOWN_CRIME);
    RefuseIf(index > last, UNKNOWN_VALUABLE);
    RefuseWithPenalty(call);
    AutoSteal_Json& museum = call.Player.Museum;
    const int bit = 1 << index;
    RefuseIf(museum.Loot & bit, ALREADY_STOLEN);
    StartCooldownOrRefuse(call, museum.Time, call.Tuning.CooldownTimes.Museum);

    const auto& tuning = call.Content.Get<MuseumTuning>();
    const auto byRank = [&](Range<int> range) {
        return range.Min + (range.Max - range.Min) * index / std::max(last, 1);
    };
    const Valuable_Json& valuable = crime.Valuables[index];
    if (!call.Luck.Chance(TheftChance(crime, valuable, call.Player.Experience))) {
        const std::int64_t bail = PercentOf(tuning.BailShare, valuable.Worth);
        return LoseCrime(call, {byRank(tuning.JailSeconds), {bail, WorthInCoins(bail)}}, tuning.BustedExperience);
    }
    museum.Loot |= bit;
    return WinCrime(call, valuable.Worth, byRank(tuning.Experience));
}

const Function FUNCTION{API::AutoSteal, AutoSteal};

}  // namespace
}  // namespace server
