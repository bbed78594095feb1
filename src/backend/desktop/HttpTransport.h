#pragma once

#include <chrono>
#include <filesystem>
#include <memory>
#include <string_view>

#include "backend/Transport.h"

namespace backend {

class WebSockets;

// How an HttpTransport waits and whom it trusts.
struct HttpOptions {
    std::chrono::milliseconds Timeout = std::chrono::seconds{15};
    // A certificate to trust beside those of the system.
    std::filesystem::path TrustedCertificate;
};

// Speaks HTTP or HTTPS on a thread of its own, so that no frame ever waits for the network.
class HttpTransport final : public Transport {
public:
    // Throws std::invalid_argument for a malformed URL, and for plain HTTP to any host but loopback.
    explicit HttpTransport(std::string_view url, const HttpOptions& options = {});
    ~HttpTransport() override;

    void Send(Request request, Handler handler) override;
    void Poll() override;
    std::unique_ptr<Socket> Open(const Request& request) override;

private:
    class Worker;
    std::unique_ptr<Worker> Background;
    std::unique_ptr<WebSockets> Sockets;
};

}  // namespace backend
