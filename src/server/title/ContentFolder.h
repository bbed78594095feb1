#pragma once

#include <filesystem>

namespace server {

// The tuning and the catalog that were built with this program: share/data, beside its bin.
inline std::filesystem::path DefaultContentFolder() {
    return std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path() / "share" / "data";
}

}  // namespace server
