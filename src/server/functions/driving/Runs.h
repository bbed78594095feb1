#pragma once

#include <span>
#include <vector>

#include "rules/Driving.h"
#include "rules/items/ItemInstances.h"
#include "server/core/Range.h"
#include "server/runner/Call.h"
#include "server/steps/Activities.h"
#include "server/steps/Penalties.h"

// What thefts and street races share: the game's account of a run, how far it is believed, and what it earns.
namespace server {

// What one kind of run earns.
struct RunExperience {
    int Base = 0;
    int PerLevel = 0;
    int PerHundredSP = 0;
};
BOOST_DESCRIBE_STRUCT(RunExperience, (), (Base, PerLevel, PerHundredSP))

// What thefts and races pay and teach, and what being caught costs.
struct RunTuning {
    static constexpr std::string_view PATH = "driving/runs.json";
    void Check(const Content& content) const;

    double Rarity = 0;
    RunExperience Theft, RaceWon, RaceLost;
    float MostPercentForSP = 0;
    int FailedExperience = 0;
    float SkillForFinishing = 0;
    float SkillForTrying = 0;
    float SkillPerPursuitMinute = 0;
    std::vector<Sentence> Sentences;
    int ImpoundMinutes = 0;
    int ImpoundFeePercent = 0;
};
BOOST_DESCRIBE_STRUCT(RunTuning, (),
                      (Rarity, Theft, RaceWon, RaceLost, MostPercentForSP, FailedExperience, SkillForFinishing,
                       SkillForTrying, SkillPerPursuitMinute, Sentences, ImpoundMinutes, ImpoundFeePercent))

// A theft that is under way, with the vehicle that the server drew for it.
struct OpenTheft : Activity {
    static constexpr std::string_view KEY = "VehicleTheft";
    EDriveType Type{};
    std::string ItemID;
};
BOOST_DESCRIBE_STRUCT(OpenTheft, (Activity), (Type, ItemID))

// The bet is taken as a race starts, so that a race which is never settled is lost. `Stake` is where it came from.
struct OpenRace : Activity {
    static constexpr std::string_view KEY = "StreetRace";
    void ReturnStake(Purse& purse) const;

    std::string InstanceID;
    std::string Rival;
    std::int64_t Bet = 0;
    Money_Json Stake;
    std::int64_t StakeFromBank = 0;
};
BOOST_DESCRIBE_STRUCT(OpenRace, (Activity), (InstanceID, Rival, Bet, Stake, StakeFromBank))

// The "Type" argument of the two theft functions.
EDriveType ReadTheftType(const Call& call, int unknownType);

// The game's account of a run.
struct RunClaim {
    // Refuses with `unknownOutcome` for a result that is none of the four.
    RunClaim(const Call& call, int unknownOutcome);

    EDriveOutcome Outcome{};
    int Damage = 0;
    float PursuitTime = 0;
    int SpeedPoints = 0;
    // In km/h, and weighted so heavily towards the end that it says nothing about the time taken.
    double AverageSpeed = 0;
};

// Holds a claim against what the server knows of the run, and books it. What is believed is wide enough for any
// honest run, however long it dawdles. What is paid for is no more than a run to the finish can give.
class RunSettlement {
public:
    // `vehicle` is as it was at the start, and `road` the lengths that the game can have drawn.
    RunSettlement(Call& call, const RunClaim& claim, const Activity& start, VehicleInstance vehicle, Range<float> road);

    // Whether its speed, its times and its speed points could all be true.
    bool IsPossible() const;
    // Whether it lasted long enough to get to the finish.
    bool CouldHaveFinished() const;
    // Whether the vehicle can have been driven on with that much damage.
    bool CouldHaveSurvived() const;

    int ExperienceFor(const RunExperience& rate) const;
    // Each returns the members of the reply that tell of it.
    Reply AddSkill(bool bHasFinished) const;
    Reply AddSpeedPoints() const;
    Reply Arrest() const;
    // The vehicle as the run has left it.
    VehicleInstance WornVehicle() const;
    void RecordSpeed() const;
    void AdvanceDailyJobs() const;

private:
    std::span<const Tuning::ConditionLevel> LevelsMet() const;
    double SpeedLimit() const;
    double SpeedPointLimit() const;
    float PaidPursuitTime() const;
    int PaidSpeedPoints() const;
    int SpeedRecordScore() const;

    Call& Caller;
    const RunClaim Claim;
    const VehicleInstance Driven;
    const double Seconds;
    const Range<float> Road;
};

}  // namespace server
