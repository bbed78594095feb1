#pragma once

#include <chrono>
#include <filesystem>
#include <memory>
#include <stop_token>

#include "backend/Transport.h"
#include "backend/desktop/Address.h"

namespace backend {

// One HTTP or HTTPS connection, opened by its first exchange. It blocks, so it belongs on a thread of its own.
class Connection {
public:
    using Clock = std::chrono::steady_clock;

    Connection(const Address& address, const std::filesystem::path& trustedCertificate = {});
    ~Connection();

    // Throws on any failure, when the deadline passes and when asked to stop. The connection is then spent.
    Response Exchange(const Request& request, Clock::time_point deadline, std::stop_token stop = {});
    // False once the server has hung up, or may be about to. A request is never sent twice, so it must not be
    // entrusted to such a connection.
    bool IsReusable() const;

private:
    class Channel;
    std::unique_ptr<Channel> Wire;
};

}  // namespace backend
