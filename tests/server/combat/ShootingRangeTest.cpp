/*
 * Runs shooting practices through the server and checks their pay, ranking and refusals. A
 * practice is a start call followed by a result call, and the time between them decides whether
 * the score is believed. Practise makes both calls, and Best reads the ranked score back from the
 * server.
 */
#include "rules/combat/ShootingRange.h"

#include "server/steps/Penalties.h"
#include "server/steps/Scores.h"
#include "support/server/FunctionTest.h"

namespace server {
namespace {

using namespace std::chrono_literals;

constexpr int CHEATED = 2, NOT_STARTED = 5;

struct ShootingRangeTest : FunctionTest {
    Json Practise(int score, std::string_view accuracy, std::chrono::seconds taken = 49s) {
        // Waits out the pause since an earlier practice; otherwise the start below would be
        // refused.
        Server.Skip(10min);
        EXPECT_EQ(Invoke(API::ShootingRange), PRACTICE_STARTED);
        Server.Skip(taken);
        return Invoke(API::ShootingRangeResult, {{"Score", score}, {"Accuracy", accuracy}});
    }
    int Best() {
        int best = 0;
        Edit([&](Call& call) { best = ScoreOf(call, call.Player, UserStatistics::ShootingRange); });
        return best;
    }
};

TEST_F(ShootingRangeTest, APracticePaysOnceAndOnlyTheBestIsRanked) {
    const float skill = Me().ShootingSkill;
    const Json reply = Practise(250, "0.8000");
    EXPECT_EQ(reply.at("Experience"), Me().Experience);
    EXPECT_NEAR(Me().ShootingSkill, skill + 0.45f, 0.001f);
    EXPECT_EQ(Refused(API::ShootingRangeResult, {{"Score", 250}, {"Accuracy", "0.8000"}}), NOT_STARTED);
    // The pause of 10 minutes counts from the start, in milliseconds: 600,000 - 49,000 = 551,000.
    EXPECT_EQ(Refused(API::ShootingRange).at("Time"), 551'000);

    // A worse practice is accepted but leaves the best of 450 standing.
    EXPECT_TRUE(Practise(0, "0.0000").is_object());
    EXPECT_EQ(Best(), 450);
}

TEST_F(ShootingRangeTest, BothSidesReachTheSameFinalScore) {
    Practise(300, "0.3333");
    // The accuracy travels as text with four decimals. The score from "0.3333" must still equal
    // the one computed from a full 1/3.
    EXPECT_EQ(Best(), FinalScore(300, 1.f / 3));
}

TEST_F(ShootingRangeTest, AScoreThatTheClockOrTheTargetsDoNotAllowIsMarkedAndPaysNothing) {
    // 30 seconds is too short even for 10 points. With the normal 49 seconds, 1250 is too much and
    // 1150 is still accepted.
    EXPECT_EQ(Practise(10, "1.0000", 30s), CHEATED);
    EXPECT_EQ(Practise(1250, "1.0000"), CHEATED);
    EXPECT_EQ(Best(), 0);
    EXPECT_TRUE(Practise(1150, "1.0000").is_object());
}

TEST_F(ShootingRangeTest, BadArgumentsAndPrisonersAreRefused) {
    Invoke(API::ShootingRange);
    // Lets the pause run out, so the last refusal can come from the hospital stay and not from the
    // pause.
    Server.Skip(10min);
    EXPECT_EQ(Refused(API::ShootingRangeResult, {{"Score", 1}}), 0);
    EXPECT_EQ(Refused(API::ShootingRangeResult, {{"Score", -1}, {"Accuracy", "1.0000"}}), 1);
    EXPECT_EQ(Refused(API::ShootingRangeResult, {{"Score", 1}, {"Accuracy", "1.5000"}}), 1);
    Edit([](Call& call) { SendToHospital(call.Player, call.Now, 5min, EHospitalReason::Fail); });
    EXPECT_TRUE(Refused(API::ShootingRange).as_object().contains("Penalty"));
}

}  // namespace
}  // namespace server
