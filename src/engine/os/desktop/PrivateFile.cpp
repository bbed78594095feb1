/*
 * Reads and writes small files as plain bytes, with GLib doing the replacing. Write returns GLib's
 * own message when that fails.
 */
#include "engine/os/PrivateFile.h"

#include <glib.h>

#include <fstream>
#include <iterator>

namespace engine::PrivateFile {
namespace {

constexpr int PRIVATE_FILE = 0600;
constexpr int PRIVATE_FOLDER = 0700;

}  // namespace

std::optional<std::string> Read(const std::filesystem::path& path) {
    std::error_code ignored;
    if (!std::filesystem::exists(path, ignored)) return std::nullopt;
    // A file that exists but cannot be opened reads as empty text, not as absent.
    std::ifstream in(path, std::ios::binary);
    return std::string(std::istreambuf_iterator<char>(in), {});
}

std::string Write(const std::filesystem::path& path, const std::string& text) {
    // The result is ignored, since without the folder the write below fails and gives the reason.
    // An existing folder keeps its mode.
    g_mkdir_with_parents(path.parent_path().c_str(), PRIVATE_FOLDER);
    const auto flags = static_cast<GFileSetContentsFlags>(G_FILE_SET_CONTENTS_CONSISTENT | G_FILE_SET_CONTENTS_DURABLE);
    g_autoptr(GError) error = nullptr;
    g_file_set_contents_full(path.c_str(), text.data(), std::ssize(text), flags, PRIVATE_FILE, &error);
    return error ? error->message : "";
}

}  // namespace engine::PrivateFile
