/*
 * Answers what is on screen through the play-through driver, and finishes the session unless the
 * test has already failed.
 */
#include "support/game/GameTest.h"

#include "playtest/driver/Survey.h"

namespace game {

bool GameTest::IsShown(std::string_view name) {
    return playtest::IsShown(name);
}

bool GameTest::IsTextShown(std::string_view words) {
    return playtest::IsTextShown(words);
}

void GameTest::TearDown() {
    if (!HasFailure()) Session.Finish();
}

}  // namespace game
