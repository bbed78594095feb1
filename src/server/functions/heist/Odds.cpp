#include "server/functions/heist/Odds.h"

#include <cmath>

#include "server/core/Range.h"
#include "strings/Heist.h"

namespace server {
namespace {

constexpr float TOP_VEHICLE_RATING = 1000;

// The odds and the takings of one part of town.
struct HeistArea {
    float Chance = 0;
    Range<std::int64_t> Take;
    int Experience = 0;
    float Heat = 0;
};
BOOST_DESCRIBE_STRUCT(HeistArea, (), (Chance, Take, Experience, Heat))

// What a time of day does to them.
struct HeistHour {
    float GoesAhead = 0, Chance = 0, Take = 0, Gunfire = 0, Pursuit = 0;
};
BOOST_DESCRIBE_STRUCT(HeistHour, (), (GoesAhead, Chance, Take, Gunfire, Pursuit))

// The most that each strength of the crew adds to its chance.
struct HeistEdges {
    float ShootingSkill = 0, Weapon = 0, Gear = 0, DrivingSkill = 0, Vehicle = 0;
};
BOOST_DESCRIBE_STRUCT(HeistEdges, (), (ShootingSkill, Weapon, Gear, DrivingSkill, Vehicle))

// The file says what each of these means.
struct HeistTuning {
    static constexpr std::string_view PATH = "heist/odds.json";

    void Check(const Content&) const {
        Expect(Areas.size() == NUM_OF_HEIST_AREAS, "the map has six areas");
        Expect(Times.size() == NUM_OF_TIMES_OF_DAY, "a day has three times");
        Expect(BestFirepower > 0 && BestArmor > 0, "the best figures are above 0");
    }

    std::vector<HeistArea> Areas;
    std::vector<HeistHour> Times;
    HeistEdges Edges;
    Range<float> Chance;
    float AutomaticFactor = 0, PairFactor = 0, MeleeFactor = 0, BestFirepower = 0, BestArmor = 0;
    Range<float> Resistance, Damage, VehicleDamage;
    float SkillRelief = 0, LossFactor = 0;
    Range<float> SkillGain;
    float ConsolationShare = 0;
};
BOOST_DESCRIBE_STRUCT(HeistTuning, (),
                      (Areas, Times, Edges, Chance, AutomaticFactor, PairFactor, MeleeFactor, BestFirepower, BestArmor,
                       Resistance, Damage, VehicleDamage, SkillRelief, LossFactor, SkillGain, ConsolationShare))

bool IsMelee(const WeaponInstance& weapon) {
    return weapon.Definition->Slot == Weapon::MELEE_SLOT;
}

float Firepower(const WeaponInstance& weapon, const HeistTuning& tuning) {
    auto firepower = static_cast<float>(weapon.Definition->Damage);
    if (IsMelee(weapon)) return firepower * tuning.MeleeFactor;
    // Only an automatic has a number for its rate of fire.
    if (FromText<int>(weapon.Definition->RateofFire)) firepower *= tuning.AutomaticFactor;
    return weapon.bIsDualWield ? firepower * tuning.PairFactor : firepower;
}

// The bullets that the leader fires, the damage that they take and the armour that the vehicle loses.
void DrawHarm(HeistResult& result, const HeistPlan& plan, const HeistTuning& tuning, Random& luck, float severity) {
    const HeistHour& hour = tuning.Times[plan.TimeOfDay];
    const float heat = tuning.Areas[plan.Area].Heat * severity;
    const float gunfire = heat * hour.Gunfire * (1 - tuning.SkillRelief * plan.ShootingSkill / MAX_SKILL);
    const float pursuit = heat * hour.Pursuit * (1 - tuning.SkillRelief * plan.DrivingSkill / MAX_SKILL);
    const auto damagePerShot = static_cast<float>(std::max(plan.Weapon.Definition->Damage, 1));

    if (!IsMelee(plan.Weapon))
        result.Bullets = Truncate<int>(std::ceil(tuning.Resistance.Draw(luck) * gunfire / damagePerShot));
    result.HP = Truncate<int>(tuning.Damage.Draw(luck) * gunfire);
    result.Armor = Truncate<int>(tuning.VehicleDamage.Draw(luck) * pursuit);
}

EHeistLoss WhatGivesOut(const HeistResult& result, const HeistPlan& plan) {
    if (result.Bullets > plan.Weapon.CurrentAmmo) return EHeistLoss::Ammo;
    if (result.HP - plan.ArmorPoints >= plan.HealthPoints) return EHeistLoss::Health;
    return result.Armor >= plan.Vehicle.CurrentArmor ? EHeistLoss::Armor : EHeistLoss::None;
}

// Nobody is told that they lost more than they had.
void LimitHarm(HeistResult& result, const HeistPlan& plan) {
    result.Bullets = std::min(result.Bullets, plan.Weapon.CurrentAmmo);
    result.HP = std::min(result.HP, plan.ArmorPoints + plan.HealthPoints - MIN_HEALTH_POINTS);
    result.Armor = std::min(result.Armor, plan.Vehicle.CurrentArmor);
}

// In hundredths, as the game shows it.
float DrawSkillGain(const HeistTuning& tuning, Random& luck) {
    return std::round(tuning.SkillGain.Draw(luck) * 100) / 100;
}

void PlayOutWin(HeistResult& result, const HeistPlan& plan, const HeistTuning& tuning, Random& luck) {
    result.Result = HeistKeys::ResultWin;
    result.Index = luck.Between(0, TOTAL_WIN_STATES - 1);
    DrawHarm(result, plan, tuning, luck, 1);
    result.Lost = WhatGivesOut(result, plan);
    if (result.Lost != EHeistLoss::None) return;

    const HeistArea& area = tuning.Areas[plan.Area];
    result.Money = std::llround(static_cast<float>(area.Take.Draw(luck)) * tuning.Times[plan.TimeOfDay].Take);
    result.XP = area.Experience;
    result.SS = DrawSkillGain(tuning, luck);
    result.DS = DrawSkillGain(tuning, luck);
}

void PlayOutLoss(HeistResult& result, const HeistPlan& plan, const HeistTuning& tuning, Random& luck) {
    result.Result = HeistKeys::ResultLose;
    result.Index = luck.Between(0, TOTAL_LOSE_STATES - 1);
    DrawHarm(result, plan, tuning, luck, tuning.LossFactor);
    result.JS = DrawSkillGain(tuning, luck);
}

}  // namespace

float ChanceOf(const HeistPlan& plan, const Content& content) {
    const auto& tuning = content.Get<HeistTuning>();
    const Vehicle& vehicle = *plan.Vehicle.Definition;
    const float pace = (vehicle.GetTopSpeedRating() + vehicle.GetAccelerationRating()) / 2;
    const auto edge = [](float most, float value, float best) { return most * std::min(value / best, 1.f); };

    const float chance = tuning.Areas[plan.Area].Chance + tuning.Times[plan.TimeOfDay].Chance +
                         edge(tuning.Edges.ShootingSkill, plan.ShootingSkill, MAX_SKILL) +
                         edge(tuning.Edges.Weapon, Firepower(plan.Weapon, tuning), tuning.BestFirepower) +
                         edge(tuning.Edges.Gear, static_cast<float>(plan.ArmorPoints), tuning.BestArmor) +
                         edge(tuning.Edges.DrivingSkill, plan.DrivingSkill, MAX_SKILL) +
                         edge(tuning.Edges.Vehicle, pace, TOP_VEHICLE_RATING);
    return std::clamp(chance, tuning.Chance.Min, tuning.Chance.Max);
}

HeistResult PlayOut(const HeistPlan& plan, const Content& content, Random& luck) {
    const auto& tuning = content.Get<HeistTuning>();
    HeistResult result{
        .XP = Truncate<int>(static_cast<float>(tuning.Areas[plan.Area].Experience) * tuning.ConsolationShare)};
    if (!luck.Chance(tuning.Times[plan.TimeOfDay].GoesAhead)) {
        result.Result = HeistKeys::ResultNeutral;
        result.Index = luck.Between(0, TOTAL_NEUTRAL_STATES - 1);
    } else if (luck.Chance(ChanceOf(plan, content))) {
        PlayOutWin(result, plan, tuning, luck);
    } else {
        PlayOutLoss(result, plan, tuning, luck);
    }
    LimitHarm(result, plan);
    return result;
}

}  // namespace server
