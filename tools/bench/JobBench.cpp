// The hitman jobs at their largest: setting each up, playing it and tearing it down.

#include "bench/Benchmarks.h"
#include "bench/Frames.h"
#include "game/account/AccountManager.h"
#include "game/combat/sniper/HitmanJobSniperGameplay.h"
#include "game/combat/sniper/HitmanJobSniperUI.h"
#include "game/stage/GameManager.h"
#include "game/stage/ui/UIManager.h"
#include "playtest/driver/Gunman.h"

namespace bench {
namespace {

using namespace game;

constexpr size_t RAID_FRAMES = 60 * playtest::Session::FRAMES_PER_SECOND;
// A seed that draws a crowd of 74.
constexpr uint64_t FULLEST_SKYLINE = 55;
constexpr int SWEEP_FRAMES = 6 * playtest::Session::FRAMES_PER_SECOND;

// These two give their worst frame.
double SetUpJob(playtest::Session& session, std::string_view difficulty, const Action& rig = {}) {
    session.Run(fmt::format("offer {} accepted\n goto PlaceCircle", difficulty));
    // The place's own pictures belong to the trip.
    PlayWhile(session, [](int frame) { return frame < playtest::Session::FRAMES_PER_SECOND; });
    const auto start = [&] {
        Invoke(rig);
        UIManager::BlackScreen();
        HitmanJobGameplay::Spawn(Account().ComputerInbox.Messages.back());
    };
    return Percentile(PlayThroughFade(session, start), 1);
}

double TearDownJob(playtest::Session& session) {
    const auto leave = [] {
        UIManager::BlackScreen();
        GameManager::Instance->SendResultFail();
    };
    return Percentile(PlayThroughFade(session, leave), 1);
}

}  // namespace

Figures MeasureRaid() {
    playtest::Session session({.bLoadsInBackground = true});
    session.Run("start veteran\n outfit 20 03_058 05_013 05_014");
    const double setUp = SetUpJob(session, "insane");

    std::vector<double> frames;
    playtest::Gunman gunman(session);
    gunman.StepFrame = [&] { frames.push_back(PlayFrame(session)); };
    for (gunman.ClearRoom(); gunman.IsFighting() && frames.size() < RAID_FRAMES; gunman.ClearRoom()) gunman.MoveOn();

    return {{"raid_setup_worst_frame_ms", setUp},
            {"raid_frame_p95_ms", Percentile(frames, 0.95)},
            {"raid_worst_frame_ms", Percentile(frames, 1)},
            {"raid_teardown_worst_frame_ms", TearDownJob(session)}};
}

// Half of the time in the wide view, with all the crowd in sight, and half behind the scope; always on the move.
Figures MeasureSniper() {
    playtest::Session session({.bLoadsInBackground = true});
    session.Run("start veteran");
    const double setUp = SetUpJob(session, "easy", [] { Random::Play() = Random(FULLEST_SKYLINE); });

    auto& job = dynamic_cast<HitmanJobSniperGameplay&>(*GameManager::Instance->CurrentGameplay);
    const auto sweep = [&](int frame) {
        job.GameplayUI->Swipe(Vec2::FromAngle(static_cast<float>(frame)) * 8);
        return frame < SWEEP_FRAMES;
    };
    std::vector<double> frames = PlayWhile(session, sweep);
    session.Run("tap OpenScope");
    std::ranges::copy(PlayWhile(session, sweep), std::back_inserter(frames));

    return {{"sniper_figures", static_cast<double>(job.Crowd->Characters.size())},
            {"sniper_setup_worst_frame_ms", setUp},
            {"sniper_frame_p95_ms", Percentile(frames, 0.95)},
            {"sniper_worst_frame_ms", Percentile(frames, 1)},
            {"sniper_teardown_worst_frame_ms", TearDownJob(session)}};
}

}  // namespace bench
