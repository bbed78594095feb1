#include "server/functions/combat/Fight.h"

#include <fmt/format.h>

#include "server/functions/combat/Kit.h"
#include "server/steps/Inventory.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

// How fights between two end, in percent.
struct Rates {
    double Win = 0, Lose = 0, Escape = 0;
};

class FightTest : public FunctionTest {
protected:
    // Someone of that level with those catalog items, the usual tactics and full ammunition.
    Fighter Make(int level, float skill, std::initializer_list<std::string_view> weapons, int armor = 0) {
        Fighter fighter;
        Edit([&](Call& call) {
            Player& player = call.Player;
            player.CurrentWeapons = {};
            for (const std::string_view id : weapons) {
                WeaponInstance weapon = Grant(call, call.Items.AllWeapons.At(id));
                weapon.bIsDualWield = false;
                weapon.AddAmmo(weapon.Definition->MaxAmmo);
                Put(player, weapon);
                *FindSlot(player.CurrentWeapons, weapon.Definition->GetCategory()) = weapon.InstanceID;
            }
            player.HealthPoints = call.Tuning.GetMaxHealthPoints(level);
            player.ArmorPoints = armor;
            player.ShootingSkill = player.DrivingSkill = skill;
            fighter = Kit{call, {}, 0}.ToFighter();
        });
        return fighter;
    }

    FightReport Once(const Fighter& attacker, const Fighter& defender) {
        return Fight(attacker, defender, Server.Tuning().Get<FightTuning>(),
                     Server.Tuning().Tuning().HitDamageMultipliers, Luck);
    }

    Rates Measure(const Fighter& attacker, const Fighter& defender) {
        constexpr int FIGHTS = 10'000;
        Rates rates;
        for (int fight = 0; fight < FIGHTS; ++fight) {
            const EAttackResult result = Once(attacker, defender).Result;
            (result == EAttackResult::Win    ? rates.Win
             : result == EAttackResult::Lose ? rates.Lose
                                             : rates.Escape) += 100.0 / FIGHTS;
        }
        return rates;
    }

    static constexpr std::string_view BAT = "03_001", FIRST_PISTOL = "03_005", SECOND_PISTOL = "03_009",
                                      SHOTGUN = "03_030", RIFLE = "03_054", MACHINE_GUN = "03_058";

    SeededRandom Luck{1};
};

// It prints the table, for whoever changes data/combat/fight.json.
TEST_F(FightTest, EqualsAreEvenBetterKitPaysAndUpsetsHappen) {
    const Fighter plain = Make(5, 15, {FIRST_PISTOL});
    const Fighter middling = Make(10, 35, {RIFLE}, 110);
    const Fighter top = Make(20, 70, {MACHINE_GUN}, 323);
    Fighter driver = plain;
    driver.VehicleArmor = 260;

    const struct {
        std::string_view Name;
        Fighter Attacker, Defender;
        // The attacker's share of the fights that somebody wins.
        double Least, Most;
    } pairings[] = {{"equals at level 5", plain, plain, 47, 53},
                    {"equals at level 20", top, top, 47, 53},
                    {"a better pistol", Make(5, 15, {SECOND_PISTOL}), plain, 55, 75},
                    {"a vest and pads", Make(5, 15, {FIRST_PISTOL}, 74), plain, 62, 85},
                    {"a vehicle", driver, plain, 52, 65},
                    {"skill 75 against 15", Make(5, 75, {FIRST_PISTOL}), plain, 58, 80},
                    {"a shotgun and a vest", Make(5, 15, {SHOTGUN}, 74), plain, 80, 97},
                    {"a bat against a pistol", Make(5, 15, {BAT}), plain, 15, 45},
                    {"level 5 against level 10", Make(5, 15, {SHOTGUN}, 74), middling, 3, 25}};
    for (const auto& [name, attacker, defender, least, most] : pairings) {
        const auto [win, lose, escape] = Measure(attacker, defender);
        fmt::print("{:26} win {:4.1f}  lose {:4.1f}  escape {:4.1f}\n", name, win, lose, escape);
        EXPECT_GE(100 * win / (win + lose), least) << name;
        EXPECT_LE(100 * win / (win + lose), most) << name;
    }
}

TEST_F(FightTest, EveryTacticCounts) {
    const Fighter enemy = Make(5, 15, {FIRST_PISTOL});
    Fighter fighter = Make(5, 15, {SHOTGUN, FIRST_PISTOL, BAT});
    fighter.VehicleArmor = 260;
    const auto with = [&](Defense_Json tactics) {
        Fighter changed = fighter;
        changed.Tactics = tactics;
        return changed;
    };

    for (const int slot : {0, 1}) {
        const Fighter after = Once(with({.Weapon = slot}), enemy).Attacker;
        EXPECT_LT(after.Guns[slot].Ammo, fighter.Guns[slot].Ammo);
        EXPECT_EQ(after.Guns[1 - slot].Ammo, fighter.Guns[1 - slot].Ammo);
    }
    EXPECT_LT(Measure(with({.Health = 50}), enemy).Lose, 0.8 * Measure(with({.Health = 0}), enemy).Lose);
    EXPECT_LT(Measure(with({.Vehicle = 1}), enemy).Lose, 0.8 * Measure(with({.Vehicle = 0}), enemy).Lose);

    fighter.Guns[0].Ammo = 0;
    EXPECT_LT(Once(fighter, enemy).Attacker.Guns[1].Ammo, fighter.Guns[1].Ammo);
    fighter.Guns[1].Ammo = 0;
    EXPECT_GT(Measure(with({.Melee = 1}), enemy).Win, 10);
    EXPECT_EQ(Measure(with({.Melee = 0}), enemy).Win, 0);
}

}  // namespace
}  // namespace server
