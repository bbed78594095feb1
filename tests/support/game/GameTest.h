#pragma once

#include <gtest/gtest.h>

#include "game/frame/Game.h"
#include "playtest/driver/Session.h"

namespace game {

// A test that drives the real game and server by the steps of a play-through, and may look inside between them:
//
//     Play("start veteran\n goto Hospital\n tap Doctor");
//     EXPECT_EQ(Account().HealthPoints, 100);
//
// It fails on all that fails a play-through, the final checks included.
class GameTest : public testing::Test {
protected:
    explicit GameTest(playtest::SessionOptions options = {}) : Session(std::move(options)) {}

    void Play(std::string_view steps) { Session.Run(steps); }
    static bool IsShown(std::string_view name);
    static bool IsTextShown(std::string_view words);

    void TearDown() override;

    playtest::Session Session;
};

}  // namespace game
