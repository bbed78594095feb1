#pragma once

#include <cstddef>
#include <filesystem>
#include <string>
#include <string_view>

namespace server {

// What a browser says as it asks for a file.
struct FileRequest {
    std::string_view Target;
    std::string_view AcceptEncoding;
    // Of the copy that it has.
    std::string_view IfNoneMatch;
    bool bWantsBody = true;
};

// One file of the page on its way to a browser.
class Download {
public:
    Download(const std::filesystem::path& folder, const FileRequest& request) : Folder(folder), Request(request) {}

    // The answer, part by part until an empty one. The first is empty if the page has no such file. This waits for the
    // disk, and leaves nothing open: a reader may be slow.
    std::string Next();

private:
    std::string Open();

    const std::filesystem::path& Folder;
    const FileRequest Request;
    std::filesystem::path File;
    std::size_t Sent = 0;
    std::size_t Size = 0;
};

}  // namespace server
