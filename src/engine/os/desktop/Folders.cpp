/*
 * Finds the user's data folder through GLib, and the shipped content from the running program's
 * own path.
 */
#include "engine/os/desktop/Folders.h"

#include <glib.h>

namespace engine {

std::filesystem::path UserDataFolder(std::string_view application) {
    return std::filesystem::path(g_get_user_data_dir()) / application;
}

std::filesystem::path ShareFolder() {
    // /opt/game/bin/game leads to /opt/game/share.
    return std::filesystem::read_symlink("/proc/self/exe").parent_path().parent_path() / "share";
}

}  // namespace engine
