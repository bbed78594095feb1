#include "rules/Limits.h"
#include "server/functions/combat/Kit.h"
#include "server/functions/combat/Leads.h"
#include "server/residents/Residents.h"
#include "server/runner/Function.h"
#include "server/steps/Fights.h"
#include "server/steps/Gifts.h"
#include "server/steps/Marriage.h"
#include "server/steps/MoneyMoves.h"
#include "server/steps/Payment.h"
#include "server/steps/Penalties.h"
#include "server/steps/Rewards.h"
#include "server/steps/Scores.h"

namespace server {
namespace {

using enum EAttackResult;

// A figure for each way in which a fight can end.
struct ByResult {
    int Win = 0, Lose = 0, Escape = 0;

    int For(EAttackResult result) const {
        return result == EAttackResult::Win ? Win : result == EAttackResult::Lose ? Lose : Escape;
    }
};
BOOST_DESCRIBE_STRUCT(ByResult, (), (Win, Lose, Escape))

// What a fight costs and earns.
struct AttackTuning {
    static constexpr std::string_view PATH = "combat/attacks.json";

    int HospitalMinutes = 0, PeaceMinutes = 0;
    ByResult ExperiencePerLevel;
    float ShootingSkill = 0, DrivingSkill = 0;
    int RematchHours = 0;
};
BOOST_DESCRIBE_STRUCT(AttackTuning, (),
                      (HospitalMinutes, PeaceMinutes, ExperiencePerLevel, ShootingSkill, DrivingSkill, RematchHours))

Defense_Json TacticsOf(const Attack_Json& attack) {
    return {.Weapon = attack.Weapon, .Melee = attack.Melee, .Health = attack.Health, .Vehicle = 1};
}

void Practise(Player& player, const Kit& kit, const AttackTuning& tuning) {
    if (kit.HasFired()) AddSkill(player.ShootingSkill, tuning.ShootingSkill);
    if (kit.HasVehicle()) AddSkill(player.DrivingSkill, tuning.DrivingSkill);
}

// Returns the cash that changed hands.
std::int64_t Defeat(Call& call, Player& winner, Player& loser, EHospitalReason reason) {
    SendToHospital(loser, call.Now, std::chrono::minutes{call.Content.Get<AttackTuning>().HospitalMinutes}, reason);
    std::int64_t& loss = loser.Penalties.HospitalLoss;
    return loss = MoveWhatFits(Funds::CashOf(loser), Funds::PocketsOf(winner), loser.Money.Cash);
}

// A gang's bounties are paid from this list.
Reply RecordKill(Call& call, const Player& victim) {
    std::vector<KillInfo> kills = call.Player.LastKills.value_or(LastKills_Json{}).Kills;
    if (kills.size() >= MAX_LAST_KILLS) kills.erase(kills.begin());
    kills.push_back({victim.ID, call.Now});
    call.Player.LastKills = {std::move(kills)};
    return {{JsonKeys::LastKillID, victim.ID}, {JsonKeys::LastKillTime, call.Now}};
}

// Everything that hangs on who went down. Returns the members that tell the attacker.
Reply Conclude(Call& call, Player& victim, EAttackResult result, std::int64_t bounty) {
    Player& attacker = call.Player;
    const bool bIsPartner = FindPartner(call.World, attacker) == &victim;
    if (bIsPartner) EndMarriage(call.World, attacker);
    const EHospitalReason reason = bIsPartner ? EHospitalReason::Partner : EHospitalReason::Player;

    const Reply ending{{JsonKeys::Result, result}, {JsonKeys::IsPartner, bIsPartner}};
    if (result == Escape) return ending;
    if (result == Lose) {
        const std::int64_t lost = Defeat(call, victim, attacker, reason);
        if (lost > 0) RecordGift(victim, {}, lost);
        const TimeSpan stay = attacker.Penalties.HospitalEnd - call.Now;
        return ending.With({{JsonKeys::Money, -lost}, {JsonKeys::Time, stay}, {JsonKeys::Reason, reason}});
    }
    const std::int64_t found = Defeat(call, attacker, victim, reason);
    attacker.AddMoney(bounty);
    CloseSharedTargets(call, victim.ID);
    return ending.With({{JsonKeys::Money, found}}).With(RecordKill(call, victim));
}

void Rank(Call& call, const Player& winner, const Player& loser) {
    AddScore(call, winner, UserStatistics::KDScore, 1);
    if (ScoreOf(call, loser, UserStatistics::KDScore) > 0) AddScore(call, loser, UserStatistics::KDScore, -1);
}

Reply RewardFight(Call& call, Call& victim, const Kit& mine, const Kit& theirs, EAttackResult result) {
    const auto& tuning = call.Content.Get<AttackTuning>();
    if (result == Win) Rank(call, call.Player, victim.Player);
    if (result == Lose) Rank(call, victim.Player, call.Player);
    Practise(call.Player, mine, tuning);
    Practise(victim.Player, theirs, tuning);
    const int experience = tuning.ExperiencePerLevel.For(result) * victim.Level();
    return Settle(call, result == Win ? EOutcome::Won : EOutcome::Lost, experience);
}

// The game expects a card. It holds no money, or a gang could share one cheap deal and draw cards on a friend all day.
Reply RewardRematch(Call& call) {
    constexpr int TOKEN_EXPERIENCE = 1;
    AddExperience(call, TOKEN_EXPERIENCE);
    return {{JsonKeys::Experience, call.Player.Experience},
            {JsonKeys::CardDrop, CardDrop{ERewardType::XP, TOKEN_EXPERIENCE}}};
}

Reply Attack(Call& call, Call& victim, std::int64_t bounty) {
    RecoverIfResident(victim);
    // By the clock alone, or a game that never reported leaving the ward would keep its player safe for good.
    const Penalties_Json& penalties = victim.Player.Penalties;
    const DateTime endOfPeace =
        penalties.HospitalEnd + std::chrono::minutes{call.Content.Get<AttackTuning>().PeaceMinutes};
    RefuseIf(std::max(endOfPeace, penalties.JailEnd) > call.Now, AttackCodes::OUT_OF_REACH);
    Kit mine{call, TacticsOf(call.Player.Attack), AttackCodes::MY_INSTANCE};
    if (const auto obstacle = FindAttackObstacle(mine.GetReadiness(), call.Player.Attack)) Refuse(*obstacle);
    Kit theirs{victim, victim.Player.Defense, AttackCodes::OTHER_INSTANCE};
    // Whoever goes for others can be gone for.
    call.Player.Penalties.HospitalEnd = {};

    const FightReport fight = Fight(mine.ToFighter(), theirs.ToFighter(), call.Content.Get<FightTuning>(),
                                    call.Tuning.HitDamageMultipliers, call.Luck);
    mine.Update(fight.Attacker);
    theirs.Update(fight.Defender);
    const Reply ending = Conclude(call, victim.Player, fight.Result, bounty);

    const std::chrono::hours rematchTime{call.Content.Get<AttackTuning>().RematchHours};
    const bool bCounts = RecordFight(call, victim.Player, rematchTime);
    const Reply rewards = bCounts ? RewardFight(call, victim, mine, theirs, fight.Result) : RewardRematch(call);
    const Reply scene{{JsonKeys::Brawl, !mine.HasFired() && !theirs.HasFired()}};
    // With the balances, since the game has not heard of any fight that its player won as the defender.
    return ending.With(scene).With(rewards).With(Balances(call.Player)).With(mine.Condition()).With(theirs.Sighting());
}

Reply AttackPlayer(Call& call) {
    const ECircleType type = call.Arguments.Enum("Type", ECircleType::PlayerLocation, ECircleType::TargetOverGang);

    RefuseWithPenalty(call);
    const Lead lead = TakeLead(call, type);
    Player* target = call.World.FindPlayer(lead.VictimID);
    if (!target || target == &call.Player) return lead.WhenGone();
    Call victim = call.For(*target);
    return victim.Account.IsBanned(call.Now) ? lead.WhenGone() : Attack(call, victim, lead.Bounty);
}

const Function FUNCTION{API::AttackPlayer, AttackPlayer};

}  // namespace
}  // namespace server
