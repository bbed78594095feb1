/*
 * Starts the server program with its standard output tied to a pipe, learns its address from the
 * first line it prints, and ends it with a signal. The constructor blocks on that line, so a
 * finished object already has an address. End takes the process id and leaves 0 behind, so a
 * second End, such as the destructor's after an explicit one, sends nothing.
 */
#include "local/ServerProcess.h"

#include <fcntl.h>
#include <fmt/format.h>
#include <signal.h>
#include <sys/wait.h>
#include <unistd.h>

#include <array>
#include <fstream>
#include <stdexcept>
#include <utility>

#include "local/ChildProcess.h"

namespace server {
namespace {

std::string ReadLine(int input) {
    std::string line;
    for (char c; read(input, &c, 1) == 1 && c != '\n';) line += c;
    return line;
}

}  // namespace

ServerProcess::ServerProcess(const std::filesystem::path& dataFolder) {
    std::array<int, 2> pipe{};
    if (pipe2(pipe.data(), O_CLOEXEC) != 0) throw std::runtime_error{"cannot make a pipe"};
    const auto [input, output] = pipe;
    Child = SpawnSibling("brackenfold-server",
                         {"--listen", "127.0.0.1:0", "--trust", "127.0.0.1", "--data-dir", dataFolder}, output,
                         STDOUT_FILENO);
    // While this process still held the write end, a child that died without a word would leave
    // the read below waiting forever.
    close(output);
    const std::string greeting = ReadLine(input);
    close(input);
    // The address is what follows the last blank. With no blank, npos + 1 wraps round to 0 and the
    // whole line is taken.
    Address = greeting.substr(greeting.rfind(' ') + 1);
    if (Address.empty()) {
        // The destructor does not run when a constructor throws, so the child has to be ended
        // here.
        End(SIGKILL);
        throw std::runtime_error{"brackenfold-server did not start"};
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
    // The test for 0 comes first because kill with 0 would signal this program's whole process
    // group.
    return child != 0 && kill(child, signal) == 0 && waitpid(child, &status, 0) == child && status == 0;
}

}  // namespace server
