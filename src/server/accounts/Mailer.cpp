#include "server/accounts/Mailer.h"

#include <fmt/format.h>
#include <signal.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <array>
#include <chrono>
#include <cstdio>
#include <fstream>
#include <memory>
#include <system_error>
#include <thread>

#include "server/core/Random.h"

namespace server {
namespace {

namespace fs = std::filesystem;

constexpr std::chrono::seconds SENDMAIL_TIMEOUT{10};
constexpr std::chrono::milliseconds SENDMAIL_POLL_PERIOD{10};

std::string Compose(const Letter& letter) {
    return fmt::format(
        "To: {}\nSubject: {}\nMIME-Version: 1.0\nContent-Type: text/plain; charset=utf-8\n"
        "Content-Transfer-Encoding: 8bit\n\n{}",
        letter.To, letter.Subject, letter.Body);
}

pid_t Spawn(std::string program, std::string recipient, int input) {
    std::string keepDots = "-i";
    std::string endOfOptions = "--";
    const std::array<char*, 5> arguments{program.data(), keepDots.data(), endOfOptions.data(), recipient.data()};

    posix_spawn_file_actions_t actions;
    posix_spawn_file_actions_init(&actions);
    posix_spawn_file_actions_adddup2(&actions, input, STDIN_FILENO);
    // The players' connections are none of its business.
    posix_spawn_file_actions_addclosefrom_np(&actions, STDERR_FILENO + 1);
    pid_t child = 0;
    const int error = posix_spawn(&child, program.c_str(), &actions, nullptr, arguments.data(), environ);
    posix_spawn_file_actions_destroy(&actions);
    if (error != 0) throw std::system_error{error, std::generic_category(), "cannot run " + program};
    return child;
}

bool EndsWell(pid_t child) {
    const auto deadline = std::chrono::steady_clock::now() + SENDMAIL_TIMEOUT;
    int status = -1;
    while (waitpid(child, &status, WNOHANG) == 0) {
        if (std::chrono::steady_clock::now() > deadline) kill(child, SIGKILL);
        std::this_thread::sleep_for(SENDMAIL_POLL_PERIOD);
    }
    return WIFEXITED(status) && WEXITSTATUS(status) == 0;
}

}  // namespace

void OutboxMailer::Send(const Letter& letter) {
    fs::create_directories(Folder);
    fs::permissions(Folder, fs::perms::owner_all);
    std::ofstream file{Folder / fmt::format("{:016x}.eml", SecureRandom{}.Bits())};
    if (!(file << Compose(letter) << std::flush)) throw std::runtime_error{"cannot write to " + Folder.string()};
}

// The message goes through a nameless file and not a pipe, so a program that never reads it cannot stall us.
void SendmailMailer::Send(const Letter& letter) {
    const std::unique_ptr<std::FILE, int (*)(std::FILE*)> input{std::tmpfile(), std::fclose};
    if (!input || std::fputs(Compose(letter).c_str(), input.get()) < 0 || std::fseek(input.get(), 0, SEEK_SET) != 0) {
        throw std::runtime_error{"cannot write a message for " + Program.string()};
    }
    if (!EndsWell(Spawn(Program, letter.To, fileno(input.get())))) {
        throw std::runtime_error{Program.string() + " did not take the message"};
    }
}

}  // namespace server
