#pragma once

#include "engine/core/Math.h"
#include "engine/core/Service.h"

namespace engine {

// What the game and its window tell each other. It is there, with a size, also when there is no window.
struct Display : Service<Display> {
    explicit Display(Vec2 size) : Size(size) {}

    // In pixels. Screen positions count from the lower left corner.
    Vec2 Size;
    int FrameCap = 60;
    bool bMaySleep = true;
    // Until there is something to see, for which a page shows a loading sign of its own.
    bool bIsBlank = true;
    bool bWantsToQuit = false;
};

}  // namespace engine
