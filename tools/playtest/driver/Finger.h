#pragma once

#include <string>

#include "engine/core/Math.h"

namespace playtest {

class Arguments;
class Session;
struct Target;

// Scrolls its list, or pans the map, to it, as a player would.
void BringIntoView(const Target& target);

// Waits for what the next words name to be within reach, and gives its point in pixels. They are `X Y` in canvas units
// from the top left, a name or a path (`Slot#2` is the third of that name), or `text "words"`.
engine::Vec2 Aim(Session& session, Arguments& args);

// A point as scripts write it.
engine::Vec2 ToScriptUnits(engine::Vec2 pixels);

// One finger on the real input, so that it hits whatever lies on top. Each call runs the frames that it takes.
class Finger {
public:
    Finger(Session& session, int number) : Game(session), Number(number) {}

    void Press(engine::Vec2 point);
    void MoveTo(engine::Vec2 point, double seconds);
    void Release();
    void Tap(engine::Vec2 point);

private:
    engine::Vec2 Position() const;

    Session& Game;
    int Number;
};

}  // namespace playtest
