/*
 * Checks the arithmetic of guns and enemies in a raid without starting the game. Guns are built
 * from a rate of fire and a magazine size, then fired and reloaded by hand. Enemies are advanced
 * in steps of a sixtieth of a second, and the tests watch when they fire, aim and hide.
 */
#include <gtest/gtest.h>

#include "game/combat/raid/AIProperties.h"
#include "game/combat/raid/WeaponProperties.h"

namespace game {
namespace {

constexpr float FRAME = 1.f / 60;

rules::Weapon Gun(std::string rateofFire, int magazine = 12) {
    rules::Weapon gun;
    gun.RateofFire = std::move(rateofFire);
    gun.Magazine = magazine;
    return gun;
}

TEST(WeaponPropertiesTest, TheRateOfFireDecidesBetweenHoldingAndTapping) {
    // A number is rounds per minute, so 600 gives 60 / 600 = 0.1 seconds between shots. The named
    // actions need a tap for each shot, with or without a delay.
    const std::tuple<std::string, bool, float> CASES[] = {{"600", false, 0.1f},
                                                          {"bolt_action", true, 2.f / 3},
                                                          {"pump_action", true, 2.f / 3},
                                                          {"semi_automatic", true, 0}};
    for (const auto& [rate, bIsSemiAutomatic, delay] : CASES) {
        const WeaponProperties gun(Gun(rate), 1, false);
        EXPECT_EQ(gun.bIsSemiAutomatic, bIsSemiAutomatic) << rate;
        EXPECT_FLOAT_EQ(gun.ShotDelay, delay) << rate;
    }
}

TEST(WeaponPropertiesTest, APairFiresTwoAtATimeDownToItsLastCartridge) {
    WeaponProperties pair(Gun("semi_automatic"), 31, true);
    // Two magazines of 12 take 24 of the 31 cartridges and leave 7 spare.
    EXPECT_EQ(std::pair(pair.CurrentAmmo, pair.SpareAmmo), std::pair(24, 7));
    while (pair.IsLoaded()) EXPECT_EQ(pair.Fire(), 2);
    pair.Reload();
    // The 7 spare ones go as 2 + 2 + 2 + 1: with an odd cartridge left, one gun of the pair fires
    // alone.
    for (const int shots : {2, 2, 2, 1}) EXPECT_EQ(pair.Fire(), shots);
    EXPECT_EQ(pair.ShotsFired, 31);
    EXPECT_FALSE(pair.CanReload());
}

TEST(WeaponPropertiesTest, TheLentPistolNeverRunsOut) {
    WeaponProperties pistol(Gun("semi_automatic"), WeaponProperties::UNLIMITED, false);
    EXPECT_FALSE(pistol.CanReload());
    pistol.Fire();
    pistol.Reload();
    EXPECT_EQ(std::pair(pistol.CurrentAmmo, pistol.SpareAmmo), std::pair(12, WeaponProperties::UNLIMITED));
}

TEST(AIPropertiesTest, EveryShotComesFromARaisedGunAndNoneFromBehindCover) {
    for (const bool bHasCover : {false, true}) {
        AIProperties enemy(Gun("700"), 100, bHasCover);
        int shots = 0;
        // An enemy without cover counts as having aimed for a second already, so that its first
        // shot is not held against it.
        float aiming = bHasCover ? 0 : 1, longestPause = 0, pause = 0;
        for (float time = 0; time < 120; time += FRAME) {
            const bool bFires = enemy.AI(FRAME);
            if (bFires) {
                ++shots;
                // Aiming time is added after the enemy's step, so it holds the frames before this
                // one. Two frames are 0.033 seconds, so the gun must have been up for at least
                // three.
                EXPECT_GE(aiming, 0.04f);
                EXPECT_FALSE(enemy.IsInCover());
            }
            aiming = enemy.IsAiming() ? aiming + FRAME : 0;
            pause = bFires ? 0 : pause + FRAME;
            longestPause = std::max(longestPause, pause);
        }
        EXPECT_GT(shots, 150);
        // The longest pause must be long enough to give the player a chance and short enough that
        // the enemy doesn't fall silent.
        EXPECT_GT(longestPause, bHasCover ? 5 : 2.5f);
        EXPECT_LT(longestPause, bHasCover ? 16 : 4.2f);
    }
}

TEST(AIPropertiesTest, EveryHitHurtsAndOnlyOneKills) {
    // A hit of 0 still costs one point, so 2 points last for two hits. The killing hit alone
    // returns true; a later one on the dead enemy does not.
    AIProperties enemy(Gun("700"), 2, false);
    EXPECT_FALSE(enemy.TakeDamage(0));
    EXPECT_TRUE(enemy.TakeDamage(0));
    EXPECT_FALSE(enemy.TakeDamage(50));
}

}  // namespace
}  // namespace game
