// Settles a hitman job, once, from its stored message. An easy job is a single shot; any other is a raid.
#include "rules/combat/HitmanJob.h"

#include "rules/combat/RaidPlan.h"
#include "server/runner/Function.h"
#include "server/steps/BanMeter.h"
#include "server/steps/DailyJobs.h"
#include "server/steps/Fights.h"
#include "server/steps/Gangs.h"
#include "server/steps/Inventory.h"
#include "server/steps/Penalties.h"
#include "server/steps/Rewards.h"
#include "strings/API.h"
#include "strings/JsonKeys.h"

namespace server {
namespace {

using namespace JobCodes;

// What the server allows a job, and what it teaches and costs.
struct JobTuning {
    static constexpr std::string_view PATH = "combat/jobs.json";

    int GraceSeconds = 0;
    float FastestKillSeconds = 0;
    float SkillForTarget = 0;
    float SkillPerKill = 0;
    int HospitalSeconds = 0;
};
BOOST_DESCRIBE_STRUCT(JobTuning, (), (GraceSeconds, FastestKillSeconds, SkillForTarget, SkillPerKill, HospitalSeconds))

// Takes the job out of the inbox, so that it counts once.
Message_Json ConsumeJob(Call& call, std::string_view id) {
    auto& messages = call.Player.Inbox.Messages;
    RefuseIf(messages.empty(), NO_INBOX);
    const auto found = std::ranges::find(messages, id, &Message_Json::ID);
    RefuseIf(found == messages.end() || found->Type != EMessageType::HitmanJob, NOT_FOUND);
    RefuseIf(!found->bIsAccepted, NOT_ACTIVE);
    RefuseIf(call.Now > found->EndTime + std::chrono::seconds{call.Content.Get<JobTuning>().GraceSeconds}, TOO_LATE);
    Message_Json job = std::move(*found);
    messages.erase(found);
    return job;
}

RaidReport ReadRaid(const Call& call) {
    const auto& claim = call.Arguments;
    return {.HPLost = claim.Int("HPLost"),
            .APLost = claim.Int("APLost"),
            .Primary = claim.Int("Primary"),
            .Secondary = claim.Int("Secondary"),
            .Kills = claim.Int("Kills"),
            .Collected = claim.Int("Collected")};
}

std::optional<WeaponInstance> GunIn(const Call& call, const EquipmentSlot& slot) {
    return slot ? FindOwned<WeaponInstance>(call, *slot) : std::nullopt;
}

std::optional<int> DoubtShots(const Call& call, const EquipmentSlot& slot, int shots) {
    if (shots == 0) return std::nullopt;
    const auto gun = GunIn(call, slot);
    if (!gun) return NO_WEAPON;
    return shots > gun->CurrentAmmo ? std::optional(CHEATED_AMMO) : std::nullopt;
}

// Another player's attack uses up health and ammunition behind the game's back. The costs are then only capped.
std::optional<int> DoubtCosts(const Call& call, const RaidReport& raid) {
    const Player& player = call.Player;
    if (WasAttackedLately(player, call.Now)) return std::nullopt;
    if (raid.HPLost > player.HealthPoints || raid.APLost > player.ArmorPoints) return CHEATED_LOSSES;
    if (const auto code = DoubtShots(call, player.CurrentWeapons.Primary, raid.Primary)) return code;
    return DoubtShots(call, player.CurrentWeapons.Secondary, raid.Secondary);
}

bool AreKillsPossible(const Call& call, const Message_Json& job, int kills, bool bKilledTarget) {
    const RaidPlan plan(job.Difficulty);
    if (kills > plan.MostKills(bKilledTarget) || (bKilledTarget && kills < plan.FewestKillsToWin())) return false;
    const DateTime accepted = job.EndTime - call.Tuning.CooldownTimes.HitmanJob;
    const float fastest = static_cast<float>(kills) * call.Content.Get<JobTuning>().FastestKillSeconds;
    return kills == 0 || call.Now - accepted >= std::chrono::duration<float>(fastest);
}

bool IsCasePossible(const Call& call, const Message_Json& job, int collected, bool bKilledTarget) {
    const auto [least, limit] = call.Tuning.HitmanJobRaidMoney.MoneyRange.at(static_cast<size_t>(job.Difficulty));
    return collected == 0 || (bKilledTarget && collected >= least && collected <= std::max(least, limit - 1));
}

// The code for the first claim that no honest raid could make.
std::optional<int> Doubt(const Call& call, const Message_Json& job, const RaidReport& raid, bool bKilledTarget) {
    if (const auto code = DoubtCosts(call, raid)) return code;
    if (!AreKillsPossible(call, job, raid.Kills, bKilledTarget)) return CHEATED_KILLS;
    if (!IsCasePossible(call, job, raid.Collected, bKilledTarget)) return CHEATED_MONEY;
    return std::nullopt;
}

void SpendAmmo(Call& call, const EquipmentSlot& slot, int shots) {
    if (auto gun = GunIn(call, slot)) {
        gun->ReduceAmmo(shots);
        Put(call.Player, *gun);
    }
}

void PayForRaid(Call& call, const RaidReport& raid) {
    Player& player = call.Player;
    player.HealthPoints = std::max(player.HealthPoints - raid.HPLost, MIN_HEALTH_POINTS);
    player.ArmorPoints = std::max(player.ArmorPoints - raid.APLost, 0);
    SpendAmmo(call, player.CurrentWeapons.Primary, raid.Primary);
    SpendAmmo(call, player.CurrentWeapons.Secondary, raid.Secondary);
}

// Returns {Time, Reason}.
Reply CarryToHospital(Call& call) {
    const TimeSpan stay = std::chrono::seconds{call.Content.Get<JobTuning>().HospitalSeconds};
    SendToHospital(call.Player, call.Now, stay, EHospitalReason::Fail);
    return {{JsonKeys::Time, stay}, {JsonKeys::Reason, EHospitalReason::Fail}};
}

void PayBounty(Call& call, std::int64_t money) {
    call.Player.AddMoney(money);
    AdvanceDailyJob(call, EDailyJobType::Money, money);
    AdvanceDailyJob(call, EDailyJobType::HitmanJob, 1);
}

// Returns {Result, Experience, ShootingSkill, CardDrop}.
Reply Reward(Call& call, const Message_Json& job, const RaidReport& raid, bool bKilledTarget) {
    const auto& tuning = call.Content.Get<JobTuning>();
    const EJobOutcome failure = call.Now < job.EndTime ? EJobOutcome::Failed : EJobOutcome::TimeUp;
    if (bKilledTarget) PayBounty(call, JobPayout(job.Bounty, call.Tuning) + raid.Collected);
    AddSkill(call.Player.ShootingSkill,
             (bKilledTarget ? tuning.SkillForTarget : 0) + static_cast<float>(raid.Kills) * tuning.SkillPerKill);
    const int experience = JobExperience(job.Difficulty, bKilledTarget ? EJobOutcome::Done : failure, call.Tuning);
    AddExperience(call, experience);
    AddReputation(call, experience);
    const CardDrop card = DrawCard(call, bKilledTarget ? EOutcome::Won : EOutcome::Lost);
    return {{JsonKeys::Result, bKilledTarget ? EJobResult::Done : EJobResult::Failed},
            {JsonKeys::Experience, call.Player.Experience},
            {JsonKeys::ShootingSkill, call.Player.ShootingSkill},
            {JsonKeys::CardDrop, card}};
}

Reply HitmanJob(Call& call) {
    const std::string id = call.Arguments.Text("ID");
    const bool bKilledTarget = call.Arguments.Flag("Result");

    const Message_Json job = ConsumeJob(call, id);
    if (job.Difficulty == EDifficulty::Easy) return Reward(call, job, {}, bKilledTarget);

    const RaidReport raid = ReadRaid(call);
    if (const auto code = Doubt(call, job, raid, bKilledTarget)) return MarkCheat(call, *code);

    const bool bHasFallen = !bKilledTarget && raid.HPLost >= call.Player.HealthPoints;
    PayForRaid(call, raid);
    const Reply rewards = Reward(call, job, raid, bKilledTarget);
    return bHasFallen ? rewards.With(CarryToHospital(call)) : rewards;
}

const Function FUNCTION{API::HitmanJob, HitmanJob};

}  // namespace
}  // namespace server
