#pragma once

#include <filesystem>
#include <memory>
#include <string_view>

#include "engine/os/Desktop.h"
#include "engine/os/Locale.h"

namespace engine {

// The machine that the program runs on. By default it is sealed off: nothing is stored, shown or opened.
struct Host {
    // The real one. Each data folder is a profile of its own.
    static Host Native(std::string_view application, const std::filesystem::path& dataFolder);

    std::filesystem::path DataFolder;
    Locale UserLocale;
    std::shared_ptr<Desktop> Session = std::make_shared<Desktop>();
};

}  // namespace engine
