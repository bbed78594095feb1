#pragma once

#include <cstdint>
#include <filesystem>
#include <memory>

#include "engine/core/Math.h"
#include "engine/core/Time.h"
#include "engine/os/Host.h"

namespace engine {

// What differs between a run in a window and a repeatable one without.
struct EngineOptions {
    std::filesystem::path AssetFolder;
    Vec2 ScreenSize{1280, 720};
    uint64_t Seed = 0;
    // The system's when empty.
    WallClock Clock;
    bool bLoadsInBackground = false;
    bool bUsesSpeakers = false;
    Host Machine;
};

// Owns the engine's services and runs them in order, one frame at a time. Only one exists at once.
class Engine {
public:
    explicit Engine(const EngineOptions& options);
    ~Engine();

    // Moves the game on by a frame of that many seconds. It draws nothing.
    void Step(float seconds);

private:
    struct Services;

    void DeliverArrivals();
    void EndFrame();

    std::unique_ptr<Services> All;
};

}  // namespace engine
