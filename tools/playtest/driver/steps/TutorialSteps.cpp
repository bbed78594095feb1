#include <algorithm>

#include "playtest/driver/Step.h"
#include "playtest/driver/Survey.h"

namespace playtest {
namespace {

constexpr std::string_view BAR = "TutorialBar";
// Longer than the game ignores taps for after the last page.
constexpr double PAGE_SECONDS = 0.3;
// Longer than any pause between two screens that follow each other.
constexpr double QUIET_SECONDS = 1;

using Interruption = std::pair<std::string_view, std::string_view>;

// What may come up by itself, and the steps that get past it. Of the bar that is one page, as a popup may join it.
constexpr Interruption INTERRUPTIONS[] = {
    {BAR, "wait 0.3\n tap TutorialBar\n wait 0.3"},
    {"OK", "tap OK\n until no OK"},
    {"CardSelectionUI", "wait 2.3\n tap Card2\n tap CardSelectionUI/Continue\n until no CardSelectionUI"},
    {"LevelUpUI", "tap LevelUpUI/Continue\n until no LevelUpUI"},
};

// What lies on top goes first. Null if there is none.
const Interruption* FindInterruption() {
    const auto isShown = [](const Interruption& one) { return IsShown(one.first); };
    const auto isOnTop = [&](const Interruption& one) { return isShown(one) && IsReachable(one.first); };
    const Interruption* found = std::ranges::find_if(INTERRUPTIONS, isOnTop);
    if (found == std::end(INTERRUPTIONS)) found = std::ranges::find_if(INTERRUPTIONS, isShown);
    return found == std::end(INTERRUPTIONS) ? nullptr : found;
}

}  // namespace

PLAYTEST_STEP(Read, "read [SECONDS]",
              "Waits for the tutorial bar and taps through its pages, staying that long on each.") {
    const double pageSeconds = args.TakeNumber().value_or(PAGE_SECONDS);
    session.Until("the tutorial bar", [] { return IsShown(BAR); });
    while (IsShown(BAR)) {
        session.Wait(pageSeconds);
        session.Run("tap TutorialBar");
    }
    session.Wait(PAGE_SECONDS);
}

PLAYTEST_STEP(Clear, "clear",
              "Gets past whatever luck has brought up: result cards, a new level, popups and the tutorial bar.") {
    while (session.RunUntil(QUIET_SECONDS, [] { return FindInterruption() != nullptr; }))
        session.Run(FindInterruption()->second);
}

}  // namespace playtest
