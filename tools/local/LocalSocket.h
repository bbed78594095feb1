#pragma once

#include <deque>

#include "backend/Socket.h"
#include "server/http/WebSocket.h"

namespace server {

// Both ends of a WebSocket, within one thread. It must not outlive its service.
class LocalSocket final : public backend::Socket {
public:
    // Opens, or is refused, as the server's answer says.
    LocalSocket(WebSocketService& service, const HttpResponse& answer);
    ~LocalSocket() override;

    void Send(std::string frame) override;
    std::optional<Arrival> Receive() override;

private:
    struct ServerEnd final : WebSocket {
        void Send(Frame frame) override { Arrived.push_back(*frame); }
        void Close() override { Arrived.push_back(backend::EDisconnectCause::ConnectionLost); }

        std::deque<Arrival> Arrived;
    };

    WebSocketService& Service;
    ServerEnd Far;
};

}  // namespace server
