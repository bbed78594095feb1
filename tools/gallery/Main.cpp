// Shows the gallery of widgets, text and effects in a window, or any other scene that needs no account.

#include <cstdio>
#include <cstdlib>

#include "engine/Engine.h"
#include "engine/os/Folders.h"
#include "engine/scene/Spawner.h"
#include "engine/window/Window.h"

int main(int argc, char** argv) {
    using namespace engine;
    try {
        Window window({.Title = "Brackenfold gallery"});
        Engine running({.AssetFolder = ShareFolder() / "assets", .ScreenSize = window.Size(), .bLoadsOnThreads = true});
        Spawner::Get().LoadScene(argc > 1 ? argv[1] : "DrawingGallery");
        window.Run(running);
    } catch (const std::exception& error) {
        fmt::print(stderr, "brackenfold-gallery: {}\n", error.what());
        return EXIT_FAILURE;
    }
}
