#pragma once

#include <future>
#include <memory>

#include "engine/assets/Held.h"

namespace engine {

// Loads assets while the game goes on. What has not begun when it dies is dropped.
class Loader {
public:
    Loader();
    ~Loader();

    std::future<std::unique_ptr<Asset>> Load(const AssetInfo& info, AssetReader reader);
    // Once a frame.
    void Poll();

private:
    struct Background;
    std::unique_ptr<Background> Work;
};

}  // namespace engine
