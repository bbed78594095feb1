#include "engine/os/PrivateFile.h"

#include <cstdlib>
#include <memory>

// In Storage.js
extern "C" {
char* StorageRead(const char* name);
bool StorageWrite(const char* name, const char* text);
}

// A file is an entry of the browser's storage, which only this site can read.
namespace engine::PrivateFile {

std::optional<std::string> Read(const std::filesystem::path& path) {
    const std::unique_ptr<char, decltype(&std::free)> text(StorageRead(path.c_str()), std::free);
    if (!text) return std::nullopt;
    return text.get();
}

std::string Write(const std::filesystem::path& path, const std::string& text) {
    return StorageWrite(path.c_str(), text.c_str()) ? "" : "the browser keeps nothing for this site";
}

}  // namespace engine::PrivateFile
