#pragma once

#include <filesystem>
#include <optional>
#include <string>

// Small files that only this user can read.
namespace engine::PrivateFile {

// Empty when there is none.
std::optional<std::string> Read(const std::filesystem::path& path);
// Replaces it whole, so a crash leaves either the old content or the new. Returns the reason if it failed, else
// nothing.
std::string Write(const std::filesystem::path& path, const std::string& text);

}  // namespace engine::PrivateFile
