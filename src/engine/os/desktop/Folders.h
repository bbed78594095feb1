#pragma once

#include <filesystem>
#include <string_view>

namespace engine {

// Where an application keeps this user's files. The folder may not exist yet.
std::filesystem::path UserDataFolder(std::string_view application);

// The content that was built with the program: share/, beside the folder that the program is in.
std::filesystem::path ShareFolder();

}  // namespace engine
