/*
 * Steps and draws a session while timing its frames, for as long as a condition holds or until a
 * fade is over.
 */
#include "bench/Frames.h"

#include "bench/Benchmarks.h"
#include "engine/assets/Assets.h"
#include "engine/window/desktop/FramePacer.h"
#include "game/stage/ui/UIManager.h"

namespace bench {

using namespace game;

double PlayFrame(playtest::Session& session) {
    return MillisecondsOf([&] {
        session.StepUnwatched();
        session.Draw();
    });
}

std::vector<double> PlayWhile(playtest::Session& session, const std::function<bool(int frame)>& goesOn) {
    std::vector<double> frames;
    for (FramePacer pacer; goesOn(static_cast<int>(frames.size()));) {
        frames.push_back(PlayFrame(session));
        // The wait follows the measurement, so pacing does not count as frame time.
        if (Assets::Get().IsLoading()) pacer.Wait(playtest::Session::FRAMES_PER_SECOND);
    }
    return frames;
}

std::vector<double> PlayThroughFade(playtest::Session& session, const Action& begin) {
    const double beginning = MillisecondsOf(begin);
    // Frame 0 is played whatever the fade says, which also guarantees a first entry to which the
    // cost of beginning can be added.
    auto frames = PlayWhile(session, [](int frame) { return frame == 0 || UIManager::GetCurrentFadeAlpha() > 0; });
    frames.front() += beginning;
    return frames;
}

}  // namespace bench
