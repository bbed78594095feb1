/*
 * Runs the desktop game or, when a path for reminders is given, only the work of StandIn, without
 * a window. The command line is parsed into Settings, which decides between the two. Play sets up
 * the window, a server inside this process unless a URL names another, the transport to whichever
 * was chosen, and the engine, and then runs the window's loop.
 */
#include <CLI/CLI.hpp>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <optional>
#include <random>
#include <string>

#include "backend/desktop/HttpTransport.h"
#include "engine/Engine.h"
#include "engine/os/desktop/Folders.h"
#include "engine/os/desktop/Heap.h"
#include "engine/os/desktop/StandIn.h"
#include "engine/scene/Spawner.h"
#include "engine/window/desktop/Window.h"
#include "game/launch/Boot.h"
#include "server/Server.h"
#include "strings/SceneNames.h"

namespace {

constexpr std::string_view APPLICATION = "brackenfold";

// What the command line asks for.
struct Settings {
    std::string ServerUrl;
    // The initializers here are the defaults: an option that is not given leaves its member
    // untouched.
    std::filesystem::path DataFolder = engine::UserDataFolder(APPLICATION);
    engine::WindowOptions Window{.Title = "Brackenfold", .Icon = engine::ShareFolder() / "icon.png"};
    // Whose reminders to show, without a game.
    std::filesystem::path Reminded;
};

void DescribeOptions(CLI::App& app, Settings& settings) {
    app.add_option("--server", settings.ServerUrl, "Play on this server, and not on one of your own")->type_name("URL");
    app.add_option("--data-dir", settings.DataFolder, "Where preferences and your own server's data are kept")
        ->type_name("DIR");
    app.add_option_function<std::string>(
           "--size",
           [&settings](const std::string& text) {
               const auto size = engine::ParseWindowSize(text);
               if (!size) throw CLI::ValidationError("--size", "expected a size such as 1280x720");
               settings.Window.Size = *size;
           },
           "The size of the window")
        ->type_name("WxH");
    // The empty group hides this option from the help text, while it still parses like the others.
    app.add_option(engine::StandIn::OPTION, settings.Reminded)->group("");
    app.add_flag("--fullscreen", settings.Window.bIsFullscreen, "Fill the screen (F11 switches)");
}

void Play(const Settings& settings) {
    engine::RecycleMemory();
    engine::Window window(settings.Window);
    // Stays empty when a server URL was given. It is declared before the engine, and is therefore
    // destroyed after it.
    std::optional<server::Server> ownServer;
    if (settings.ServerUrl.empty()) {
        // The game connects from this same machine, so the loopback address is listed as trusted,
        // which lifts the server's limits for it.
        ownServer.emplace(server::ServerOptions{
            .DataFolder = settings.DataFolder / "server", .Listen = {.Trusted = {"127.0.0.1"}}, .bHasResidents = true});
    }
    // The URL can be asked for only once the server above has been constructed.
    auto transport = std::make_unique<backend::HttpTransport>(ownServer ? ownServer->Url() : settings.ServerUrl);

    engine::Engine engine({.AssetFolder = engine::ShareFolder() / "assets",
                           .ScreenSize = window.Size(),
                           .Seed = std::random_device()(),
                           .bLoadsInBackground = true,
                           .bUsesSpeakers = true,
                           .Machine = engine::Host::Native(APPLICATION, settings.DataFolder)});
    game::Boot(std::move(transport), [] { engine::Spawner::Get().LoadScene(SceneNames::Intro); });
    window.Run(engine);
}

}  // namespace

int main(int argc, char** argv) {
    try {
        // Made inside the try block because its initializers already look up folders, and a
        // failure there should be reported like the others.
        Settings settings;
        CLI::App app("Brackenfold, a crime game in an open city.");
        DescribeOptions(app, settings);
        // Returns from main on --help or a bad option, before any window opens.
        CLI11_PARSE(app, argc, argv);
        if (settings.Reminded.empty()) {
            Play(settings);
        } else {
            engine::StandIn(APPLICATION, settings.Reminded).Work();
        }
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}: {}\n", APPLICATION, error.what());
        return EXIT_FAILURE;
    }
}
