/*
 * Settles a practice at the shooting range. The open practice is consumed first, then the reported
 * score is held against the time that has passed and against BestScore. A score that fails either
 * test is marked as a cheat and earns nothing here; one that passes goes on to the records, the
 * daily job, the skill and the experience.
 */
#include "rules/combat/ShootingRange.h"
#include "server/functions/combat/Practice.h"
#include "server/runner/Function.h"
#include "server/steps/BanMeter.h"
#include "server/steps/DailyJobs.h"
#include "server/steps/Rewards.h"
#include "server/steps/Scores.h"
#include "strings/API.h"

namespace server {
namespace {

using namespace PracticeCodes;

// What someone would score, with good luck, who hit every target in the head the moment that it was up.
float BestScore(const ShootingRangeGameplay_Json& game, const RangeTuning& tuning) {
    // The clock runs down, so a step lasts from its own ActivationTime to that of the next, and
    // the last one to 0. With 60 seconds of play, a second step at 30, 2 targets and a cycle of 2
    // seconds, the first step gives 2 * 30 / 2 = 30 hits.
    const auto& steps = game.Difficulties;
    float hits = 0;
    for (size_t i = 0; i < steps.size(); ++i) {
        // The first step starts with the game whatever its ActivationTime. Times above
        // GameplayTime are cut to it, and a step that would end before it begins counts as 0
        // below.
        const float from = i == 0 ? game.GameplayTime : std::min(steps[i].ActivationTime, game.GameplayTime);
        const float until = i + 1 < steps.size() ? steps[i + 1].ActivationTime : 0;
        const float cycle = (steps[i].MinSetupTime + steps[i].MaxSetupTime) / 2 + tuning.RiseSeconds;
        hits += static_cast<float>(steps[i].NumofTargets) * std::max(from - until, 0.f) / cycle;
    }
    return hits * static_cast<float>(game.HeadshotPoints) * tuning.MeanMultiplier * tuning.LuckMargin;
}

// Checks the score against the clock and the targets, and pays in skill, experience and a card.
Reply ShootingRangeResult(Call& call) {
    const int score = call.Arguments.Int("Score");
    const double accuracy = call.Arguments.Number("Accuracy", 0, 1);

    const auto practice = ConsumeActivity<OpenPractice>(call, NOT_STARTED);
    const auto& game = call.Tuning.ShootingRange;
    const auto& tuning = call.Content.Get<RangeTuning>();
    const bool bIsTooSoon = call.Now - practice.StartedAt < std::chrono::duration<float>(game.GameplayTime);
    if (bIsTooSoon || static_cast<float>(score) > BestScore(game, tuning)) return MarkCheat(call, CHEATED_SCORE);

    const int finalScore = FinalScore(score, accuracy);
    const auto points = static_cast<float>(finalScore);
    RecordBest(call, call.Player, UserStatistics::ShootingRange, finalScore);
    AdvanceDailyJob(call, EDailyJobType::ShootingRange, finalScore);
    AddSkill(call.Player.ShootingSkill, game.SkillMultiplier * points);
    // The share for points is cut to a whole number: 5 fixed and 0.1 per point give 10 for 57
    // points.
    const int experience = tuning.Experience + static_cast<int>(tuning.ExperiencePerPoint * points);
    return Settle(call, score > 0 ? EOutcome::Won : EOutcome::Lost, experience)
        .With({{JsonKeys::ShootingSkill, call.Player.ShootingSkill}});
}

const Function FUNCTION{API::ShootingRangeResult, ShootingRangeResult};

}  // namespace
}  // namespace server
