// The frames of the game's busiest scene: a chase at the top wanted level, in full traffic.

#include <ctime>

#include "bench/Benchmarks.h"
#include "engine/render/Renderer.h"
#include "game/driving/run/DriveGameplay.h"
#include "game/driving/run/DriveTraffic.h"
#include "playtest/driver/Autopilot.h"
#include "playtest/driver/Session.h"

namespace bench {
namespace {

using namespace game;

constexpr std::string_view INTO_A_RACE = R"(
    start veteran
    vehicle 00_004 heat 1000
    goto StreetRace
    cops on
    tap Race
    tap RaceUI/Start
    tap Buttons
    drive 0)";
constexpr int LONGEST_CHASE = 120 * playtest::Session::FRAMES_PER_SECOND;
// Longer than any wait between two lots of traffic.
constexpr float RUSH_HOUR = 60;

// One of each for every frame.
struct Samples {
    std::vector<double> CpuMs, FrameMs, DrawCalls;
    double TotalMs = 0;
};

// The time that this thread has really run, so that other programs on the machine do not count.
double ThreadMs() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    const auto elapsed = std::chrono::seconds(now.tv_sec) + std::chrono::nanoseconds(now.tv_nsec);
    return std::chrono::duration<double, std::milli>(elapsed).count();
}

// Drawing builds the draw list a second time, so the whole frame is if anything overstated.
void MeasureFrame(playtest::Session& session, Samples& samples) {
    samples.TotalMs += samples.FrameMs.emplace_back(MillisecondsOf([&] {
        const double start = ThreadMs();
        session.StepUnwatched();
        size_t drawCalls = 0;
        for (const RenderPass& pass : Renderer::Get().Compose()) drawCalls += pass.List.Batches().size();
        samples.CpuMs.push_back(ThreadMs() - start);
        samples.DrawCalls.push_back(static_cast<double>(drawCalls));
        session.Draw();
    }));
}

void MeasureChase(uint64_t seed, Samples& samples) {
    playtest::Session session({.Seed = seed, .bLoadsInBackground = true, .bDrawsAlways = true});
    session.Run(INTO_A_RACE);
    DriveGameplay& run = *playtest::Autopilot::CurrentRun();
    run.Player().bIsInvincible = true;
    session.Draw();

    playtest::Autopilot driver;
    for (int frame = 0; frame < LONGEST_CHASE && !run.HasEnded(); ++frame) {
        driver.Drive(run);
        run.Traffic->Update(RUSH_HOUR);
        if (run.Chase.IsOn()) {
            MeasureFrame(session, samples);
        } else {
            session.RunFrames(1);
        }
    }
}

}  // namespace

Figures MeasureChases(const Settings& settings) {
    Samples samples;
    const double wantedMs = std::chrono::duration<double, std::milli>(settings.Duration).count();
    for (uint64_t seed = 1; samples.TotalMs < wantedMs; ++seed) MeasureChase(seed, samples);

    return {{"chase_frames", static_cast<double>(samples.FrameMs.size())},
            {"chase_cpu_p99_ms", Percentile(samples.CpuMs, 0.99)},
            {"chase_draw_calls", Percentile(samples.DrawCalls, 1)},
            {"chase_frame_p95_ms", Percentile(samples.FrameMs, 0.95)}};
}

}  // namespace bench
