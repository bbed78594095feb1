/*
 * Checks and reports what is on the screen. The waiting step and the immediate one share a reader
 * that turns words into a condition; the first runs frames until it holds, the second asks it
 * once. When either fails, the message describes the screen, so that the script's log shows what
 * was there instead. The listing prints rectangles in the units that scripts use, not in pixels.
 */
#include <fmt/ranges.h>

#include <algorithm>

#include "engine/ui/Canvas.h"
#include "playtest/driver/Finger.h"
#include "playtest/driver/Phrasebook.h"
#include "playtest/driver/Step.h"
#include "playtest/driver/Survey.h"

namespace playtest {
namespace {

using namespace engine;

// `NAME` or `text "words"`, either of them after `no`.
std::function<bool()> ReadCondition(Arguments& args) {
    const bool bIsWanted = !args.Take("no");
    // The name is kept by value, since the condition is called long after this function has
    // returned.
    if (!args.Take("text")) return [bIsWanted, name = args.Word()] { return IsShown(name) == bIsWanted; };
    // A translation is only a guess, which is good enough to wait for but not to rule a text out.
    const std::vector<std::string> wordings = bIsWanted ? Translations(args.Word()) : std::vector{args.Word()};
    // Without `no`, one wording on the screen is enough. With `no`, the condition holds only while
    // the text is absent, as any_of must then be false.
    return [bIsWanted, wordings] { return std::ranges::any_of(wordings, IsTextShown) == bIsWanted; };
}

// The position is the corner with the least x and the greatest y, converted to script units. The
// size is only scaled: at 2 pixels per unit, 300x80 pixels print as 150x40.
std::string Describe(const Rect& pixels) {
    const Vec2 corner = ToScriptUnits({pixels.Min.x, pixels.Max.y});
    const Vec2 size = pixels.Size() / Canvas::PixelsPerUnit();
    return fmt::format("{:5.0f} {:5.0f} {:5.0f}x{:<4.0f}", corner.x, corner.y, size.x, size.y);
}

}  // namespace

PLAYTEST_STEP(Until, "until [no] NAME|text \"WORDS\" [SECONDS]",
              "Waits, 60 s by default, for an object to show or for a visible text to contain the words, as written "
              "and not as capitalized.") {
    const auto condition = ReadCondition(args);
    const double limit = args.TakeNumber().value_or(Session::WAIT_LIMIT);
    // RunUntil gives false when the time is up, and only then is the screen described.
    if (!session.RunUntil(limit, condition)) throw Failure("not so after {} s; {}", limit, DescribeScreen());
}

PLAYTEST_STEP(Expect, "expect [no] NAME|text \"WORDS\", or expect fit",
              "The same as until, at once. With fit, fails if any text so far has not fitted its box.") {
    if (args.Take("fit")) {
        // The session collects these as it goes, so a text that did not fit on an earlier screen
        // still fails the step here.
        if (!session.UnfitTexts().empty()) throw Failure("does not fit: {}", fmt::join(session.UnfitTexts(), ", "));
    } else if (!ReadCondition(args)()) {
        throw Failure("not so; {}", DescribeScreen());
    }
}

PLAYTEST_STEP(List, "list", "Prints what can be tapped and every visible text, with their rectangles.") {
    for (const Target& target : ReachableTargets()) {
        fmt::print("{} {} {}\n", target.bIsInWorld ? "world" : "tap  ", Describe(target.Bounds),
                   ShortPath(target.Subject->Owner()));
    }
    for (const ShownText& text : SurveyTexts()) {
        fmt::print("text  {} \"{}\"{}\n", Describe(text.Bounds), text.Words, text.bFits ? "" : " (does not fit)");
    }
}

PLAYTEST_STEP(Shot, "shot FILE.png", "Saves the frame.") {
    session.SaveScreenshot(args.Rest());
}

}  // namespace playtest
