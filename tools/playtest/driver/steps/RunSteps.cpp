#include "engine/assets/Assets.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Spawner.h"
#include "playtest/driver/Step.h"

namespace playtest {

using namespace engine;

PLAYTEST_STEP(Wait, "wait SECONDS") {
    session.Wait(args.Number());
}

PLAYTEST_STEP(Skip, "skip SECONDS") {
    session.Skip(args.Number());
}

PLAYTEST_STEP(Restart, "restart") {
    session.Restart();
}

PLAYTEST_STEP(Slow, "slow assets|server SECONDS") {
    if (args.Take("assets")) {
        Assets::Get().SetLatency(Session::FramesIn(args.Number()));
    } else if (args.Take("server")) {
        session.Calls().SetLatency(Session::FramesIn(args.Number()));
    } else {
        throw Failure("either the assets or the server can be slow");
    }
}

PLAYTEST_STEP(Spawn, "spawn TEMPLATE [PARENT]") {
    const std::string key = args.Word();
    Object* parent = args.IsEmpty() ? &Scene::Get().Root() : Scene::Get().Top().FindChild(args.Word());
    if (!parent) throw Failure("there is no such parent");
    session.Spawn(key, parent);
}

}  // namespace playtest
