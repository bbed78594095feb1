#pragma once

#include <gmock/gmock.h>

#include "game/avatar/Character.h"
#include "strings/Characters.h"
#include "support/game/GameTest.h"

namespace game {

// A logged-in veteran, and figures to dress beside him.
class FigureTest : public GameTest {
protected:
    static constexpr int LOADING_FRAMES = 5;
    static constexpr Color RED{1, 0, 0};

    FigureTest() { Play("start veteran"); }

    Character& NewFigure(std::string_view kind = Characters::MaleCharacter) {
        return *Session.Spawn(kind).Find<Character>();
    }
    void Load() { Session.RunFrames(LOADING_FRAMES); }

    static bool Shows(const Character& figure, std::string_view socket, std::string_view sprite) {
        return IsDrawn(figure, socket) && figure.GetSocket(socket).GetSprite() == Sprite::Named(sprite);
    }
    static bool IsDrawn(const Character& figure, std::string_view socket) {
        return figure.GetSocket(socket).IsRunning() && figure.GetSocket(socket).GetSprite();
    }
};

}  // namespace game
