#pragma once

#include <sys/types.h>

#include <filesystem>
#include <string>

namespace server {

// The brackenfold-server beside this program, running as a child on a free port. It trusts 127.0.0.1.
class ServerProcess {
public:
    // Returns once it listens, and throws if it never does.
    explicit ServerProcess(const std::filesystem::path& dataFolder);
    ServerProcess(const ServerProcess&) = delete;
    ServerProcess& operator=(const ServerProcess&) = delete;
    ~ServerProcess();

    const std::string& Url() const { return Address; }
    pid_t ID() const { return Child; }
    double PeakMegabytes() const;

    // Sends the signal and waits. Returns whether the server then ended of itself, and well.
    bool End(int signal);

private:
    pid_t Child = 0;
    std::string Address;
};

}  // namespace server
