#include "local/ServerProcess.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <array>
#include <fstream>
#include <stdexcept>
#include <utility>
#include <vector>

namespace server {
namespace {

// 0 if it cannot be started.
pid_t Spawn(std::vector<std::string> words, int output) {
    std::vector<char*> arguments;
    for (std::string& word : words) arguments.push_back(word.data());
    arguments.push_back(nullptr);
    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, output, STDOUT_FILENO);
    pid_t child = 0;
    const int error = posix_spawn(&child, arguments.front(), &actions, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    return error == 0 ? child : 0;
}

std::string ReadLine(int input) {
    std::string line;
    for (char c; read(input, &c, 1) == 1 && c != '\n';) line += c;
    return line;
}

}  // namespace

ServerProcess::ServerProcess(const std::filesystem::path& dataFolder) {
    const auto program = std::filesystem::read_symlink("/proc/self/exe").replace_filename("brackenfold-server");
    std::array<int, 2> pipe{};
    if (pipe2(pipe.data(), O_CLOEXEC) != 0) throw std::runtime_error{"cannot make a pipe"};
    const auto [input, output] = pipe;
    Child = Spawn({program, "--listen", "127.0.0.1:0", "--trust", "127.0.0.1", "--data-dir", dataFolder}, output);
    close(output);
    const std::string greeting = ReadLine(input);
    close(input);
    Address = greeting.substr(greeting.rfind(' ') + 1);
    if (Address.empty()) {
        End(SIGKILL);
        throw std::runtime_error{program.string() + " did not start"};
    }
}

ServerProcess::~ServerProcess() {
    End(SIGTERM);
}

double ServerProcess::PeakMegabytes() const {
    constexpr double KILOBYTES_PER_MEGABYTE = 1024;
    std::ifstream status{fmt::format("/proc/{}/status", Child)};
    for (std::string word; status >> word;) {
        if (double kilobytes = 0; word == "VmHWM:" && status >> kilobytes) return kilobytes / KILOBYTES_PER_MEGABYTE;
    }
    throw std::runtime_error{"cannot read the server's memory use"};
}

bool ServerProcess::End(int signal) {
    const pid_t child = std::exchange(Child, 0);
    int status = -1;
    return child != 0 && kill(child, signal) == 0 && waitpid(child, &status, 0) == child && status == 0;
}

}  // namespace server
