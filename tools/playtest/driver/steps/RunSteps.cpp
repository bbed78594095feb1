/*
 * Controls how the session itself runs: it lets time pass with or without frames, restarts the
 * game, slows parts of it down and puts templates into the scene. Most steps hand their numbers
 * straight to the session, while delays go to whichever part is to be slow.
 */
#include "engine/assets/Assets.h"
#include "engine/scene/Scene.h"
#include "playtest/driver/Step.h"
#include "playtest/driver/Wire.h"

namespace playtest {

using namespace engine;

PLAYTEST_STEP(Wait, "wait SECONDS", "Runs frames.") {
    session.Wait(args.Number());
}

PLAYTEST_STEP(Skip, "skip SECONDS", "Moves both sides' dates on, without the frames.") {
    session.Skip(args.Number());
}

PLAYTEST_STEP(Restart, "restart", "Quits and starts again, with the same stored data and server.") {
    session.Restart();
}

PLAYTEST_STEP(Slow, "slow assets|server|frames SECONDS", "Makes every later load, answer or frame take that long.") {
    // Loads are delayed by a number of frames, answers by seconds. For frames the delay becomes a
    // stride, which is kept at 1 or more, so `slow frames 0` brings back the normal pace.
    if (args.Take("assets")) {
        Assets::Get().SetLatency(Session::FramesIn(args.Number()));
    } else if (args.Take("server")) {
        session.Calls().SetLatency(args.Number());
    } else if (args.Take("frames")) {
        session.SetStride(std::max(1, Session::FramesIn(args.Number())));
    } else {
        throw Failure("the assets, the server or the frames can be slow");
    }
}

PLAYTEST_STEP(Spawn, "spawn TEMPLATE [PARENT]",
              "Puts a template into the scene. Without a start the scene is empty but for the game's services.") {
    const std::string key = args.Word();
    // Remembered apart from the pointer, because a null parent is right when none was named but an
    // error when the name was not found.
    const bool bHasParent = !args.IsEmpty();
    Object* parent = bHasParent ? Scene::Get().Top().FindChild(args.Word()) : nullptr;
    if (bHasParent && !parent) throw Failure("there is no such parent");
    session.Spawn(key, parent);
}

}  // namespace playtest
