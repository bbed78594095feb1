// The hitman jobs at their largest: setting each up, playing it and tearing it down.

#include "bench/Benchmarks.h"
#include "bench/Frames.h"
#include "game/account/AccountManager.h"
#include "game/combat/jobs/HitmanJobGameplay.h"
#include "game/frame/GameManager.h"
#include "game/frame/ui/UIManager.h"
#include "playtest/driver/Gunman.h"

namespace bench {
namespace {

using namespace game;

constexpr size_t RAID_FRAMES = 60 * playtest::Session::FRAMES_PER_SECOND;

// These two give their worst frame.
double SetUpJob(playtest::Session& session, std::string_view difficulty) {
    session.Run(fmt::format("offer {} accepted\n goto PlaceCircle", difficulty));
    session.Draw();
    const auto start = [] {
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
    playtest::Session session({.bLoadsOnThreads = true});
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

}  // namespace bench
