#pragma once

#include <chrono>
#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "server/http/Message.h"
#include "server/http/Seats.h"

namespace server {

class WebSocketService;

// Where and how to listen. Port 0 takes any free port. With a certificate and its key, only TLS is spoken.
struct ListenOptions {
    std::string Host = "127.0.0.1";
    std::uint16_t Port = 0;
    std::filesystem::path Certificate;
    std::filesystem::path Key;
    // What browsers get to see, if anything: the files of the page.
    std::filesystem::path PageFolder;
    // How long a request may take to arrive once it has begun, and an answer to leave.
    std::chrono::milliseconds StallTimeout = std::chrono::seconds{10};
    // How long a WebSocket may be silent, if not for as long as the protocol says.
    std::optional<std::chrono::milliseconds> SilenceTimeout;
    // Fewer in all if the process may not have that many descriptors.
    Capacity Connections{.PerAddress = 64, .InAll = 16'000};
    // The addresses to which no limit applies.
    std::vector<std::string> Trusted;
};

// Serves its connections on one thread of its own, which never waits for anything but sockets.
class HttpServer {
public:
    // May be called from any thread, once.
    using Responder = std::function<void(HttpResponse)>;
    using Handler = std::function<void(HttpRequest, Responder)>;

    // Binds at once, and throws if it cannot.
    explicit HttpServer(const ListenOptions& options);
    ~HttpServer();

    // Both are called on the server's thread, until it has stopped.
    void Start(Handler handler, WebSocketService& sockets);
    // Takes no more requests, and returns once those under way have been answered.
    void Stop();

    std::string Url() const;

private:
    class Listener;
    std::unique_ptr<Listener> Socket;
};

}  // namespace server
