/*
 * Turns script steps into touches, zoom, tilt, typing and key presses. The touch steps first
 * settle which finger acts, then let Aim consume the target's words, and so the order of the reads
 * is the grammar of the step. Press, move and release may be separate steps, each with its own
 * Finger object for the same number. The other steps write to Input and then run frames, because
 * the game notices the change only when a frame is run.
 */
#include "engine/input/Input.h"
#include "engine/ui/UserInterface.h"
#include "playtest/driver/Finger.h"
#include "playtest/driver/Step.h"

namespace playtest {
namespace {

using namespace engine;

constexpr double DRAG_SECONDS = 0.3;

Finger ChosenFinger(Session& session, Arguments& args) {
    return {session, args.Take("finger") ? static_cast<int>(args.Number()) : 0};
}

}  // namespace

PLAYTEST_STEP(Tap, "tap [finger N] TARGET [times N]", "Real input, so whatever lies on top gets it.") {
    Finger finger = ChosenFinger(session, args);
    // Aim uses up the words it reads, so a copy is kept from which each repeat can read the target
    // afresh.
    const Arguments target = args;
    finger.Tap(Aim(session, args));
    // The first tap is already done: `times 3` leaves two more, and `times 0` or `times 1` leaves
    // none.
    for (int more = args.Take("times") ? static_cast<int>(args.Number()) - 1 : 0; more > 0; --more) {
        // Each tap may have turned a page.
        session.Inspect();
        Arguments again = target;
        finger.Tap(Aim(session, again));
    }
}

PLAYTEST_STEP(Press, "press [finger N] TARGET", "Puts a finger down.") {
    Finger finger = ChosenFinger(session, args);
    finger.Press(Aim(session, args));
}

PLAYTEST_STEP(Move, "move [finger N] TARGET [SECONDS]", "Slides a finger that is down.") {
    Finger finger = ChosenFinger(session, args);
    const Vec2 to = Aim(session, args);
    finger.MoveTo(to, args.TakeNumber().value_or(DRAG_SECONDS));
}

PLAYTEST_STEP(Release, "release [finger N]", "Lifts a finger.") {
    ChosenFinger(session, args).Release();
}

PLAYTEST_STEP(Drag, "drag [finger N] TARGET TARGET [SECONDS]", "Presses, moves and releases.") {
    Finger finger = ChosenFinger(session, args);
    // Each Aim takes the next target from the same words, so the start has to be read before the
    // end, in statements of their own.
    const Vec2 from = Aim(session, args);
    const Vec2 to = Aim(session, args);
    finger.Press(from);
    finger.MoveTo(to, args.TakeNumber().value_or(DRAG_SECONDS));
    finger.Release();
}

PLAYTEST_STEP(Pinch, "pinch NOTCHES", "Zooms, as the wheel does.") {
    Input::Get().AddPinch(args.Number());
    session.RunFrames(1);
}

PLAYTEST_STEP(Tilt, "tilt X Y Z", "Sets what the accelerometer reads.") {
    // C++ does not fix the order in which a call's arguments are evaluated, so X and Y are read
    // beforehand and only Z is read inside the call.
    const float x = args.Number();
    const float y = args.Number();
    Input::Get().SetAcceleration(Vec3(x, y, args.Number()));
    session.RunFrames(1);
}

PLAYTEST_STEP(Type, "type TEXT", "Replaces what a field held when it was tapped.") {
    if (!UserInterface::Get().IsTyping()) throw Failure("no field has the keyboard");
    Input::Get().Type(args.Rest());
    session.RunFrames(1);
}

PLAYTEST_STEP(Key, "key NAME [SECONDS]", "Presses a key, or holds it that long.") {
    const std::string key = args.Word();
    Input::Get().PressKey(key);
    // This frame runs with the key down even if no time was given, so a short press is not over
    // before the game has seen it.
    session.RunFrames(1);
    session.Wait(args.TakeNumber().value_or(0));
    Input::Get().ReleaseKey(key);
    session.RunFrames(2);
}

}  // namespace playtest
