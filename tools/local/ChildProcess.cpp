/*
 * Finds the running program's folder through /proc/self/exe, so that a sibling starts whatever the
 * current directory is.
 */
#include "local/ChildProcess.h"

#include <spawn.h>
#include <unistd.h>

#include <filesystem>

namespace server {

pid_t SpawnSibling(std::string_view program, std::vector<std::string> arguments, int descriptor, int as) {
    std::string path = std::filesystem::read_symlink("/proc/self/exe").replace_filename(program);
    // These point into path and arguments, so neither may change before posix_spawn returns. The
    // null marks the end of the list.
    std::vector<char*> words{path.data()};
    for (std::string& argument : arguments) words.push_back(argument.data());
    words.push_back(nullptr);
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, descriptor, as);
    pid_t child = 0;
    const int error = posix_spawn(&child, path.c_str(), &actions, nullptr, words.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    return error == 0 ? child : 0;
}

}  // namespace server
