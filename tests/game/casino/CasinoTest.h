#pragma once

#include <fmt/format.h>

#include "game/account/AccountManager.h"
#include "game/avatar/Extra.h"
#include "game/casino/GameOfChance.h"
#include "game/map/Place.h"
#include "game/stage/GameManager.h"
#include "local/LocalServer.h"
#include "support/game/GameTest.h"

namespace game {

// Looks at what the casino's games really show.
struct CasinoTest : GameTest {
    static Object& Part(std::string_view path) {
        return *Ref(GameManager::Instance->CurrentPlace->Owner().FindChild(path));
    }
    static bool IsSpinning(std::string_view game) { return Part(game).Find<GameOfChance>()->IsSpinning(); }

    // The guests take most of a frame's time, and these tests run many minutes of frames.
    void EnterEmptyCasino() {
        Play("goto Casino");
        for (Extra* guest : GameManager::Instance->CurrentPlace->Owner().FindAllInChildren<Extra>())
            guest->Owner().Destroy();
    }

    // Returns the seconds that it took.
    double AwaitRest(std::string_view game) {
        const double start = Time::Elapsed();
        Session.Until("the spin to begin", [&] { return IsSpinning(game); });
        Session.Until("the spin to end", [&] { return !IsSpinning(game); });
        return Time::Elapsed() - start;
    }
};

}  // namespace game
