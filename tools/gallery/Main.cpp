// Shows a scene that needs no account in a window, such as DrawingGallery or WidgetGallery.

#include <cstdio>
#include <cstdlib>

#include "engine/Engine.h"
#include "engine/os/desktop/Folders.h"
#include "engine/scene/Spawner.h"
#include "engine/window/desktop/Window.h"
#include "game/launch/Boot.h"
#include "local/LocalServer.h"

int main(int argc, char** argv) {
    using namespace engine;
    try {
        Window window({.Title = "Brackenfold gallery"});
        // Declared before the engine, so that it is destroyed after it: the transport from Connect
        // refers to the server and must not outlive it.
        server::LocalServer server;
        Engine running(
            {.AssetFolder = ShareFolder() / "assets", .ScreenSize = window.Size(), .bLoadsInBackground = true});
        const char* scene = argc > 1 ? argv[1] : "DrawingGallery";
        // The lambda keeps just the pointer, which holds good because arguments and literals last
        // as long as the program.
        game::Boot(server.Connect(), [scene] { Spawner::Get().LoadScene(scene); });
        window.Run(running);
    } catch (const std::exception& error) {
        fmt::print(stderr, "brackenfold-gallery: {}\n", error.what());
        return EXIT_FAILURE;
    }
}
