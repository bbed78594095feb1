// The step that measures the balance.

#include "playtest/driver/Failure.h"
#include "playtest/driver/Step.h"
#include "playtest/driver/career/Career.h"

namespace playtest {

PLAYTEST_STEP(
    Career, "career MINUTES|level N",
    "Plays and buys as an ordinary player would, until they have played that long or reach that level; prints "
    "the curve, what each activity paid, and how long each purchase took.") {
    const bool bIsLevel = args.Take("level");
    const double goal = args.Number();
    Career career(session);
    try {
        while ((bIsLevel ? game::Account().Level : career.Age().count()) < goal) career.TakeTurn();
    } catch (const Failure&) {
        // Hours of play are too dear to lose to their last minute.
        career.Books.Print();
        throw;
    }
    career.Books.Print();
}

}  // namespace playtest
