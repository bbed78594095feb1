// Builds every cooked template against the game's components, and prints the file and line of each fault.

#include <fmt/format.h>

#include <cstdio>
#include <cstdlib>

#include "engine/Engine.h"
#include "engine/os/desktop/Folders.h"
#include "engine/templates/TemplateLibrary.h"

int main() {
    try {
        const engine::Engine engine({.AssetFolder = engine::ShareFolder() / "assets"});
        const std::vector<std::string> faults = engine::TemplateLibrary::Get().CheckAll();
        for (const std::string& fault : faults) fmt::print(stderr, "{}\n", fault);
        return faults.empty() ? EXIT_SUCCESS : EXIT_FAILURE;
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return EXIT_FAILURE;
    }
}
