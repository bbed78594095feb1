/*
 * Plays scripted steps at a person's pace, reading hints on the way, and finds rows in lists of
 * several pages by name or by position.
 */
#include "playtest/driver/career/Pursuits.h"

#include <sstream>

#include "game/frame/ui/PagedList.h"
#include "playtest/driver/Failure.h"
#include "playtest/driver/Survey.h"

namespace playtest {
namespace {

constexpr double GLANCE_SECONDS = 0.5;
constexpr double LOOK_SECONDS = 2;
constexpr int MOST_PAGES = 10;

}  // namespace

void RunCalmly(Session& session, std::string_view steps) {
    std::istringstream lines{std::string(steps)};
    for (std::string step; std::getline(lines, step);) {
        session.Wait(GLANCE_SECONDS);
        // It waits under a popup, which the next step will answer.
        const bool bHasHint = IsShown("TutorialBar");
        if (bHasHint && session.RunUntil(LOOK_SECONDS, [] { return IsReachable("TutorialBar"); })) session.Run("read");
        session.Run(step);
    }
}

// Searches forward from the page that is open, giving each one a moment to show the name, and
// gives up after MOST_PAGES.
void Pick(Session& session, std::string_view list, std::string_view name) {
    for (int page = 0; page < MOST_PAGES; ++page) {
        if (session.RunUntil(1, [&] { return IsTextShown(name); })) return Do(session, "tap text \"{}\"", name);
        Do(session, "tap {}/Next", list);
    }
    throw Failure("{} does not list {}", list, name);
}

void Pick(Session& session, std::string_view list, std::ptrdiff_t position) {
    const std::string firstRow = fmt::format("{}/Slot0", list);
    // The row must be on the screen before its list can be looked up through it.
    Do(session, "until {}", firstRow);
    const auto& pages = *TargetsNamed(firstRow).at(0).Subject->Owner().FindInParents<game::PagedList>();
    // With 3 rows to a page, position 7 is page 2, slot 1. The list is held by reference, so the
    // loop sees each turn of the page.
    const auto page = position / pages.PageSize();
    while (pages.CurrentPage() != page)
        Do(session, "tap {}/{}", list, pages.CurrentPage() < page ? "Next" : "Previous");
    Do(session, "tap {}/Slot{}", list, position % pages.PageSize());
}

}  // namespace playtest
