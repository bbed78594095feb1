// How long a new player waits for the first picture, with a server and a database made on the way.

#include <unistd.h>

#include <ctime>
#include <fstream>

#include "backend/desktop/HttpTransport.h"
#include "bench/Benchmarks.h"
#include "engine/Engine.h"
#include "engine/core/Display.h"
#include "engine/os/desktop/Folders.h"
#include "engine/os/desktop/Heap.h"
#include "engine/render/Texture.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Spawner.h"
#include "engine/window/desktop/FramePacer.h"
#include "engine/window/desktop/Offscreen.h"
#include "game/launch/Boot.h"
#include "server/Server.h"
#include "strings/SceneNames.h"

namespace bench {
namespace {

using namespace engine;

// By the kernel's own record, so that loading the program counts too. It is good to a hundredth of a second.
double MillisecondsSinceProcessStart() {
    constexpr int START_TIME_FIELD = 22;
    std::ifstream status("/proc/self/stat");
    std::string field;
    for (int i = 0; i < START_TIME_FIELD; ++i) status >> field;

    timespec now{};
    clock_gettime(CLOCK_BOOTTIME, &now);
    const auto sinceBoot = std::chrono::seconds(now.tv_sec) + std::chrono::nanoseconds(now.tv_nsec);
    const std::chrono::duration<double> started(std::stod(field) / static_cast<double>(sysconf(_SC_CLK_TCK)));
    return std::chrono::duration<double, std::milli>(sinceBoot - started).count();
}

double FirstFrameMilliseconds(const std::filesystem::path& dataFolder) {
    RecycleMemory();
    Texture::DecodeOnLoad();
    const server::Server ownServer({.DataFolder = dataFolder});
    Engine engine({.AssetFolder = ShareFolder() / "assets", .bLoadsInBackground = true});
    Offscreen screen;
    game::Boot(std::make_unique<backend::HttpTransport>(ownServer.Url()),
               [] { Spawner::Get().LoadScene(SceneNames::Intro); });

    FramePacer pacer;
    while (Scene::Get().Root().Name != SceneNames::Intro) {
        engine.Step(pacer.Wait(Display::Get().FrameCap));
        screen.Draw();
    }
    return MillisecondsSinceProcessStart();
}

}  // namespace

Figures MeasureStart(const Settings& settings) {
    const std::filesystem::path dataFolder = settings.Folder / fmt::format("bench-start-{}", getpid());
    const double milliseconds = FirstFrameMilliseconds(dataFolder);
    std::filesystem::remove_all(dataFolder);
    return {{"first_frame_ms", milliseconds}};
}

}  // namespace bench
