#include <gtest/gtest.h>

#include "game/driving/physics/Gearbox.h"
#include "game/driving/police/Pursuit.h"
#include "game/driving/ui/DriveHud.h"

namespace game {
namespace {

using enum EPoliceRange;

constexpr float TICK = 1.f / 64;

class PursuitTest : public testing::Test {
protected:
    PursuitTest() {
        for (int level = 1; auto& tuning : Levels) {
            tuning.PursuitTime = 40;
            tuning.Cooldown = 8;
            tuning.TimeSP = 100 * level++;
        }
        Chase.StartPursuit();
    }

    void Spend(float seconds, EPoliceRange range, float speed = 100) {
        for (float spent = 0; spent < seconds && Chase.IsOn(); spent += TICK) Chase.Update(range, speed, TICK);
    }

    std::array<Tuning::ConditionLevel, 3> Levels;
    Pursuit Chase{Levels, {}};
};

TEST_F(PursuitTest, StateFollowsTheNearestCopAndTheSpeed) {
    struct Case {
        float From;
        EPoliceRange Range;
        float Speed;
        float AfterHalfASecond;
    };
    for (const Case& test : {Case{0.8f, Busted, 19, -0.55f},
                             {-0.9f, Busted, 20, -0.65f},
                             {-0.4f, Busted, 20, -0.25f},
                             {0.1f, Busted, 20, 0},
                             {-0.9f, Neutral, 0, 0},
                             {1, Neutral, 100, 0},
                             {-0.4f, Evade, 0, 0.15f},
                             {1, Evade, 100, 0.5f},
                             {-0.4f, OutOfSight, 0, 0.55f}}) {
        Chase.PursuitState = test.From;
        Spend(0.5f, test.Range, test.Speed);
        EXPECT_NEAR(Chase.PursuitState, test.AfterHalfASecond, 0.001f) << "from " << test.From;
    }
}

TEST_F(PursuitTest, StandingBesideACopForFiveSecondsIsAnArrest) {
    Spend(4.9f, Busted, 0);
    EXPECT_EQ(Chase.Phase, EPursuitPhase::Hunted);
    Spend(0.2f, Busted, 0);
    EXPECT_EQ(Chase.Phase, EPursuitPhase::Busted);
}

TEST_F(PursuitTest, CooldownStartsOverWhenACopComesNearAndDoesNotCountAsPursuit) {
    Spend(12, OutOfSight);
    EXPECT_EQ(Chase.Phase, EPursuitPhase::Cooldown);
    Spend(TICK, Neutral);
    Spend(12.9f, OutOfSight);
    EXPECT_EQ(Chase.Phase, EPursuitPhase::Cooldown);
    Spend(0.2f, OutOfSight);
    EXPECT_EQ(Chase.Phase, EPursuitPhase::Escaped);
    EXPECT_NEAR(Chase.TotalPursuitTime, 10, 0.1f);
}

TEST_F(PursuitTest, LevelClimbsToTheTopAndPointsGoOn) {
    Spend(50, Neutral);
    EXPECT_EQ(Chase.CurrentConditionLevel, 2);
    EXPECT_FLOAT_EQ(Chase.CurrentConditionProgress, 0.25f);
    Spend(100, Neutral);
    EXPECT_EQ(Chase.CurrentConditionLevel, 3);
    EXPECT_EQ(Chase.CurrentConditionProgress, 0);
    EXPECT_EQ(Chase.PursuitSpeedPoints, 100 + 200 + 3 * 300);
}

TEST(Gearbox, ShiftsOnlyBeyondItsLimitsAndPullsNothingMeanwhile) {
    Gearbox gears(200, 4);
    gears.Step(37.5f, false, TICK);
    EXPECT_EQ(gears.GetCurrentGear(), 1);

    gears.Step(40, false, TICK);
    EXPECT_EQ(gears.GetCurrentGear(), 2);
    float shifting = TICK;
    for (; !gears.CanPull(40, false); shifting += TICK) gears.Step(40, false, TICK);
    EXPECT_NEAR(shifting, 0.75f - 0.4f, TICK);

    gears.Step(25, false, TICK);
    EXPECT_EQ(gears.GetCurrentGear(), 2);
    gears.Step(24, false, TICK);
    EXPECT_EQ(gears.GetCurrentGear(), 1);
    EXPECT_TRUE(gears.CanPull(24, true));
    EXPECT_FALSE(gears.CanPull(25, true));
}

TEST(Stopwatch, ShowsHundredths) {
    EXPECT_EQ(GetStopwatchText(62.5f), "01:02.50");
    EXPECT_EQ(GetStopwatchText(1.05f), "00:01.05");
}

}  // namespace
}  // namespace game
