#pragma once

#include <array>
#include <optional>
#include <string_view>

#include "rules/combat/Attacks.h"
#include "server/core/Range.h"
#include "server/core/Time.h"
#include "server/title/TuningFile.h"

// A fight between two players, in rounds. It knows nothing of records, and treats both sides alike.
namespace server {

// The odds of a fight. data/combat/fight.json explains each.
struct FightTuning {
    static constexpr std::string_view PATH = "combat/fight.json";

    void Check(const Content&) const { Expect(RatePerShot > 0, "RatePerShot must be above 0"); }

    int Rounds = 0;
    Range<float> Form;
    Range<float> HitChance;
    float MeleeHitChance = 0;
    float HeadShare = 0, LegShare = 0;
    int SemiAutomaticShots = 0;
    int RatePerShot = 1;
    float PairHitShare = 0;
    Range<float> Cover;
    float VehicleWear = 0;
    Range<float> DriveAwayChance;
    float RunAwayChance = 0;
};
BOOST_DESCRIBE_STRUCT(FightTuning, (),
                      (Rounds, Form, HitChance, MeleeHitChance, HeadShare, LegShare, SemiAutomaticShots, RatePerShot,
                       PairHitShare, Cover, VehicleWear, DriveAwayChance, RunAwayChance))

// One side of a fight. What the fight uses up is taken off these figures.
struct Fighter {
    // An empty slot is one without ammunition.
    struct Gun {
        int Damage = 0;
        int ShotsPerTurn = 1;
        int Magazine = 0;
        int Ammo = 0;
        bool bIsPair = false;
    };

    int Health = 0;
    int Armor = 0;
    float ShootingSkill = 0;
    float DrivingSkill = 0;
    // The primary and the secondary.
    std::array<Gun, 2> Guns;
    int MeleeDamage = 0;
    std::optional<int> VehicleArmor;
    // An attacker's are the same, with the vehicle that they came in.
    Defense_Json Tactics;
};

// How a fight ended for the attacker, and what is left of each side.
struct FightReport {
    // Win, Lose or Escape, as the attacker sees it.
    EAttackResult Result{};
    Fighter Attacker, Defender;
};

FightReport Fight(const Fighter& attacker, const Fighter& defender, const FightTuning& tuning,
                  const HitDamageMultiplier_Json& zones, Random& luck);

}  // namespace server
