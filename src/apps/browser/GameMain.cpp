/*
 * Starts the game in a browser: it makes the window and the engine, boots the game with a
 * transport that goes through the page, and hands the engine to the window. An exception on the
 * way is printed and gives a failing exit code.
 */
#include <cstdio>
#include <cstdlib>
#include <random>

#include "backend/browser/BrowserTransport.h"
#include "engine/Engine.h"
#include "engine/scene/Spawner.h"
#include "engine/window/browser/Window.h"
#include "game/launch/Boot.h"
#include "strings/SceneNames.h"

// The browser runs the game after this has returned, so all that it made is kept.
int main() {
    try {
        auto* window = new engine::Window();
        // Needs the window first, for its size.
        auto* engine = new engine::Engine({.AssetFolder = "/files",
                                           .ScreenSize = window->Size(),
                                           .Seed = std::random_device()(),
                                           .bLoadsInBackground = true,
                                           .bUsesSpeakers = true,
                                           .Machine = engine::Host::Native("brackenfold", "/brackenfold")});
        // The scene comes as a callback, to be loaded when Boot calls it.
        game::Boot(std::make_unique<backend::BrowserTransport>(),
                   [] { engine::Spawner::Get().LoadScene(SceneNames::Intro); });
        window->Run(*engine);
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return EXIT_FAILURE;
    }
}
