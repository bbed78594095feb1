#include "server/functions/combat/Fight.h"

#include <cmath>
#include <utility>

#include "rules/Limits.h"

namespace server {
namespace {

float BySkill(const Range<float>& range, float skill) {
    return std::lerp(range.Min, range.Max, skill / MAX_SKILL);
}

// Takes as much of `amount` as there is, and returns that.
int Drain(int& store, int amount) {
    const int taken = std::min(store, amount);
    store -= taken;
    return taken;
}

// A fighter while the fight lasts.
class Combatant {
public:
    Combatant(const Fighter& fighter, const FightTuning& tuning, const HitDamageMultiplier_Json& zones, Random& luck)
        : State(fighter), Tuning(tuning), Zones(zones), Luck(luck), Form(tuning.Form.Draw(luck)) {}

    // False when they have got away instead.
    bool TakeTurn(Combatant& enemy) {
        Fighter::Gun* gun = DrawGun();
        const bool bCanStrike = State.Tactics.Melee && State.MeleeDamage > 0;
        const bool bHasHadEnough = State.Health <= State.Tactics.Health;
        if (bHasHadEnough || (!gun && !bCanStrike)) return !Luck.Chance(GetawayChance());

        if (gun) {
            Fire(*gun, enemy);
        } else if (Luck.Chance(Tuning.MeleeHitChance)) {
            enemy.Wound(DamageOf(State.MeleeDamage));
        }
        return true;
    }

    bool IsDown() const { return State.Health <= 0; }

    Fighter State;

private:
    // The preferred one while it has ammunition, and then the other.
    Fighter::Gun* DrawGun() {
        const bool bPrefersSecondary = State.Tactics.Weapon != 0;
        for (const bool bSecondary : {bPrefersSecondary, !bPrefersSecondary}) {
            if (State.Guns[bSecondary].Ammo > 0) return &State.Guns[bSecondary];
        }
        return nullptr;
    }

    // Filling an empty magazine takes the turn.
    void Fire(Fighter::Gun& gun, Combatant& enemy) {
        const int barrels = gun.bIsPair ? 2 : 1;
        if (std::exchange(InHand, &gun) != &gun) Loaded = gun.Magazine * barrels;
        if (Loaded == 0) {
            Loaded = gun.Magazine * barrels;
            return;
        }
        const int shots = Drain(gun.Ammo, Drain(Loaded, gun.ShotsPerTurn * barrels));
        const float chance = BySkill(Tuning.HitChance, State.ShootingSkill);
        if (Luck.Chance(gun.bIsPair ? chance * Tuning.PairHitShare / 100 : chance))
            enemy.TakeBullets(DamageOf(gun.Damage * shots));
    }

    int DamageOf(int base) {
        const float zone = Luck.Between(0.f, 100.f);
        const float multiplier = zone < Tuning.HeadShare                     ? Zones.Head
                                 : zone < Tuning.HeadShare + Tuning.LegShare ? Zones.Leg
                                                                             : Zones.Body;
        return static_cast<int>(std::lround(static_cast<float>(base) * multiplier * Form));
    }

    void TakeBullets(int damage) {
        if (HasVehicle()) {
            const auto stopped = static_cast<int>(PercentOf(BySkill(Tuning.Cover, State.DrivingSkill), damage));
            Drain(*State.VehicleArmor, static_cast<int>(PercentOf(Tuning.VehicleWear, stopped)));
            damage -= stopped;
        }
        Wound(damage);
    }

    void Wound(int damage) { Drain(State.Health, damage - Drain(State.Armor, damage)); }

    bool HasVehicle() const { return State.Tactics.Vehicle && State.VehicleArmor > 0; }
    float GetawayChance() const {
        return HasVehicle() ? BySkill(Tuning.DriveAwayChance, State.DrivingSkill) : Tuning.RunAwayChance;
    }

    const FightTuning& Tuning;
    const HitDamageMultiplier_Json& Zones;
    Random& Luck;
    const float Form;
    const Fighter::Gun* InHand = nullptr;
    int Loaded = 0;
};

EAttackResult FightItOut(Combatant& attacker, Combatant& defender, int rounds, Random& luck) {
    for (int round = 0; round < rounds; ++round) {
        std::array order{&attacker, &defender};
        if (!luck.Chance(50)) std::ranges::reverse(order);
        for (Combatant* mover : order) {
            Combatant& enemy = mover == &attacker ? defender : attacker;
            if (!mover->TakeTurn(enemy)) return EAttackResult::Escape;
            if (enemy.IsDown()) return mover == &attacker ? EAttackResult::Win : EAttackResult::Lose;
        }
    }
    return EAttackResult::Escape;
}

}  // namespace

FightReport Fight(const Fighter& attacker, const Fighter& defender, const FightTuning& tuning,
                  const HitDamageMultiplier_Json& zones, Random& luck) {
    Combatant first{attacker, tuning, zones, luck};
    Combatant second{defender, tuning, zones, luck};
    const EAttackResult result = FightItOut(first, second, tuning.Rounds, luck);
    return {result, first.State, second.State};
}

}  // namespace server
