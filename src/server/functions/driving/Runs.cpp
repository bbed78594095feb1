#include "server/functions/driving/Runs.h"

#include "rules/Limits.h"
#include "server/steps/DailyJobs.h"
#include "server/steps/Rewards.h"
#include "server/steps/Scores.h"
#include "strings/Formats.h"
#include "strings/JsonKeys.h"
#include "strings/UserStatistics.h"

namespace server {
namespace {

constexpr double KPH_PER_UNIT_A_SECOND = 3.6;
constexpr double SECONDS_PER_MINUTE = 60;
constexpr int HUNDRED = 100;
// A vehicle that is rammed from behind can be left going faster than either of the two could drive.
constexpr double SHOVE_ALLOWANCE = 1.3;
// Under its own power it overshoots its top speed by no more than one physics step's worth.
constexpr double OVERSHOOT_ALLOWANCE = 1.01;
// What a wanted level fields beside its cars.
constexpr int K9_UNITS = 2;
constexpr int ROADBLOCK_UNITS = 3;
// No level replaces all of its units faster than this.
constexpr double SECONDS_PER_WAVE = 10;
constexpr double CLOCK_SLACK = 1;
// A run is paid for as long as the longest road takes at this share of the vehicle's top speed.
constexpr float SLOWEST_PAID_PACE = 1.f / 3;

// A whole number that is no enumerator has a code of its own here, apart from that of a malformed argument.
template <class Enum>
Enum ReadChoice(const Call& call, std::string_view argument, Enum last, int unknown) {
    const int number = call.Arguments.Int(argument, std::numeric_limits<int>::min());
    RefuseIf(number < 0 || number > static_cast<int>(last), unknown);
    return static_cast<Enum>(number);
}

// What a level's police are worth in that time to one who takes down every unit as soon as it is sent.
double WorthOfPolice(const Tuning::ConditionLevel& level, double seconds) {
    const auto timesEvery = [seconds](int period) { return period > 0 ? std::ceil(seconds / period) : 0; };
    return timesEvery(TIME_SP_FREQUENCY) * level.TimeSP + timesEvery(level.BackupTime) * level.NumofCars * level.CarSP +
           timesEvery(level.K9SpawnTime) * K9_UNITS * level.K9SP +
           timesEvery(level.RoadblockSpawnTime) * ROADBLOCK_UNITS * level.RoadblockSP;
}

}  // namespace

void RunTuning::Check(const Content& content) const {
    const Tuning& title = content.Tuning();
    Expect(Sentences.size() == title.ConditionLevels.size(), "each wanted level has a sentence");
    Expect(title.StreetRaceBets.Bets.size() == Vehicle::NUM_OF_RACE_TIERS, "each race tier has a range of bets");
    Expect(!title.VehicleDistanceRanges.Car.empty() && !title.VehicleDistanceRanges.Motorcycle.empty(),
           "roads have lengths");
    for (const auto& level : title.ConditionLevels) {
        const auto& vehicles = content.Items().AllVehicles;
        Expect(vehicles.Find(level.Car) && (level.K9Type == Formats::NullStringValue || vehicles.Find(level.K9Type)),
               "the police's vehicles are in the catalog");
        Expect(level.Cooldown > 0 && level.PursuitTime > 0, "a wanted level and its cooldown take time");
    }
}

void OpenRace::ReturnStake(Purse& purse) const {
    const std::int64_t toSafe = std::clamp<std::int64_t>(purse.SafeCapacity.Capacity - purse.Money.Safe, 0, Stake.Safe);
    purse.Money.Safe += toSafe;
    AddClamped(purse.Money.Cash, Stake.Cash + Stake.Safe - toSafe, 0, MAX_MONEY);
    purse.AddToBank(StakeFromBank);
}

EDriveType ReadTheftType(const Call& call, int unknownType) {
    return ReadChoice(call, "Type", EDriveType::MotorcycleTheft, unknownType);
}

RunClaim::RunClaim(const Call& call, int unknownOutcome)
    : Outcome(ReadChoice(call, "Result", EDriveOutcome::Wrecked, unknownOutcome)),
      Damage(call.Arguments.Int("Damage")),
      PursuitTime(static_cast<float>(call.Arguments.Number("PursuitTime"))),
      SpeedPoints(call.Arguments.Int("SP")),
      AverageSpeed(call.Arguments.Number("AvgSpeed")) {}

RunSettlement::RunSettlement(Call& call, const RunClaim& claim, const Activity& start, VehicleInstance vehicle,
                             Range<float> road)
    : Caller(call),
      Claim(claim),
      Driven(std::move(vehicle)),
      Seconds(std::chrono::duration<double>(call.Now - start.StartedAt).count() + CLOCK_SLACK),
      Road(road) {}

bool RunSettlement::IsPossible() const {
    return Claim.PursuitTime <= Seconds && Claim.AverageSpeed <= SpeedLimit() &&
           Claim.SpeedPoints <= SpeedPointLimit() && (Claim.Outcome != EDriveOutcome::Success || CouldHaveFinished());
}

bool RunSettlement::CouldHaveFinished() const {
    return Seconds * SpeedLimit() / KPH_PER_UNIT_A_SECOND >= Road.Min;
}

bool RunSettlement::CouldHaveSurvived() const {
    return WornVehicle().CurrentArmor > 0;
}

// A patrol car may crash, and count as taken down, before any pursuit begins.
std::span<const Tuning::ConditionLevel> RunSettlement::LevelsMet() const {
    const auto heat = static_cast<float>(Driven.Condition + Claim.PursuitTime + CLOCK_SLACK);
    return std::span(Caller.Tuning.ConditionLevels).first(GetConditionLevel(heat, Caller.Tuning).Level);
}

double RunSettlement::SpeedLimit() const {
    float fastest = Driven.Definition->TopSpeed;
    for (const auto& level : LevelsMet()) fastest = std::max(fastest, Caller.Items.AllVehicles.At(level.Car).TopSpeed);
    return fastest * SHOVE_ALLOWANCE;
}

double RunSettlement::SpeedPointLimit() const {
    const double awards = std::floor(Claim.PursuitTime / TIME_SP_FREQUENCY);
    const double waves = 1 + Seconds / SECONDS_PER_WAVE;
    double limit = 0;
    for (const auto& level : LevelsMet()) {
        const int dearest = std::max({level.CarSP, level.RoadblockSP, level.K9SP});
        limit =
            std::max(limit, awards * level.TimeSP + waves * (level.NumofCars + K9_UNITS + ROADBLOCK_UNITS) * dearest);
    }
    return limit;
}

float RunSettlement::PaidPursuitTime() const {
    const double slowest = SLOWEST_PAID_PACE * Driven.Definition->TopSpeed / KPH_PER_UNIT_A_SECOND;
    return std::min(Claim.PursuitTime, static_cast<float>(Road.Max / slowest));
}

int RunSettlement::PaidSpeedPoints() const {
    const auto& levels = Caller.Tuning.ConditionLevels;
    const double from = Driven.Condition;
    const double to = from + PaidPursuitTime();
    double worth = 0;
    double begins = 0;
    for (const auto& level : levels) {
        const double ends = &level == &levels.back() ? to : begins + level.PursuitTime;
        worth += WorthOfPolice(level, std::max(std::min(to, ends) - std::max(from, begins), 0.0));
        begins = ends;
    }
    return static_cast<int>(std::min<double>(Claim.SpeedPoints, worth));
}

// Speed points are the game's word alone, so they add only so much to what the run itself is worth.
int RunSettlement::ExperienceFor(const RunExperience& rate) const {
    const int forRun = rate.Base + rate.PerLevel * std::max(Driven.Definition->Unlock, 0);
    const auto mostForPoints = static_cast<int>(PercentOf(Caller.Content.Get<RunTuning>().MostPercentForSP, forRun));
    return forRun + std::min(PaidSpeedPoints() / HUNDRED * rate.PerHundredSP, mostForPoints);
}

Reply RunSettlement::AddSkill(bool bHasFinished) const {
    const auto& tuning = Caller.Content.Get<RunTuning>();
    const auto forPursuit = static_cast<float>(tuning.SkillPerPursuitMinute * PaidPursuitTime() / SECONDS_PER_MINUTE);
    server::AddSkill(Caller.Player.DrivingSkill,
                     forPursuit + (bHasFinished ? tuning.SkillForFinishing : tuning.SkillForTrying));
    return {{JsonKeys::DrivingSkill, Caller.Player.DrivingSkill}};
}

Reply RunSettlement::AddSpeedPoints() const {
    return {{JsonKeys::SP, AddScore(Caller, Caller.Player, UserStatistics::SpeedPoints, PaidSpeedPoints())}};
}

Reply RunSettlement::Arrest() const {
    const auto& tuning = Caller.Content.Get<RunTuning>();
    const Sentence& sentence = tuning.Sentences.at(WornVehicle().GetConditionLevel(Caller.Tuning).Level - 1);
    return Settle(Caller, EOutcome::Lost, tuning.FailedExperience)
        .With(AddSkill(false))
        .With(SendToJail(Caller.Player, Caller.Now, sentence));
}

VehicleInstance RunSettlement::WornVehicle() const {
    VehicleInstance worn = Driven;
    worn.ReduceArmor(Claim.Damage);
    // In the first tutorial no crash takes the last point.
    if (!Caller.Player.Tutorial1.bIsCompleted) worn.CurrentArmor = std::max(worn.CurrentArmor, 1);
    worn.IncreaseCondition(Claim.PursuitTime, Caller.Tuning);
    if (Claim.Outcome != EDriveOutcome::Busted)
        worn.SpeedPoints = SaturatingAdd(worn.SpeedPoints, std::int64_t{PaidSpeedPoints()});
    return worn;
}

int RunSettlement::SpeedRecordScore() const {
    return static_cast<int>(std::lround(Claim.AverageSpeed * SPEED_RECORD_SCALE));
}

// A shove sets no record.
void RunSettlement::RecordSpeed() const {
    const auto ownBest = static_cast<int>(Driven.Definition->TopSpeed * OVERSHOOT_ALLOWANCE * SPEED_RECORD_SCALE);
    RecordBest(Caller, Caller.Player, UserStatistics::SpeedRecord, std::min(SpeedRecordScore(), ownBest));
}

void RunSettlement::AdvanceDailyJobs() const {
    AdvanceDailyJob(Caller, EDailyJobType::SpeedRecord, 0, SpeedRecordScore() / SPEED_RECORD_SCALE);
    AdvanceDailyJob(Caller, EDailyJobType::SpeedPoints, PaidSpeedPoints());
}

}  // namespace server
