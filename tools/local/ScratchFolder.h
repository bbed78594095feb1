#pragma once

#include <cerrno>
#include <cstdlib>
#include <filesystem>
#include <string>
#include <system_error>

namespace server {

// A new folder that goes, with all that is in it, when this does.
class ScratchFolder {
public:
    explicit ScratchFolder(const std::filesystem::path& parent = std::filesystem::temp_directory_path()) {
        std::string pattern = parent / "brackenfold-XXXXXX";
        if (!mkdtemp(pattern.data())) throw std::system_error{errno, std::generic_category(), pattern};
        Folder = pattern;
    }
    ScratchFolder(const ScratchFolder&) = delete;
    ScratchFolder& operator=(const ScratchFolder&) = delete;
    ~ScratchFolder() {
        std::error_code ignored;
        std::filesystem::remove_all(Folder, ignored);
    }

    const std::filesystem::path& Path() const { return Folder; }

private:
    std::filesystem::path Folder;
};

}  // namespace server
