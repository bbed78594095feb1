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

// What may come up by itself, the topmost first, and the steps that get past it.
constexpr std::pair<std::string_view, std::string_view> INTERRUPTIONS[] = {
    {BAR, "read"},
    {"OK", "tap OK\n until no OK"},
    {"CardSelectionUI", "wait 1.5\n tap Card2\n tap CardSelectionUI/Continue\n until no CardSelectionUI"},
    {"LevelUpUI", "tap LevelUpUI/Continue\n until no LevelUpUI"},
};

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
    const auto findShown = [] {
        return std::ranges::find_if(INTERRUPTIONS, [](const auto& entry) { return IsShown(entry.first); });
    };
    while (session.RunUntil(QUIET_SECONDS, [&] { return findShown() != std::end(INTERRUPTIONS); })) {
        session.Run(findShown()->second);
    }
}

}  // namespace playtest
