#pragma once

#include <chrono>
#include <memory>
#include <string>
#include <string_view>

#include "server/http/Message.h"

namespace server {

// The server's end of one WebSocket. Neither operation waits, and neither calls back.
class WebSocket {
public:
    // Shared, since the same one often goes to many.
    using Frame = std::shared_ptr<const std::string>;

    virtual void Send(Frame frame) = 0;
    // Once what was sent has left.
    virtual void Close() = 0;

protected:
    ~WebSocket() = default;
};

// What the WebSockets lead to. It is called on one thread only, and a socket lasts until its `OnClosed`.
class WebSocketService {
public:
    static constexpr std::chrono::milliseconds TICK{250};

    virtual void OnOpened(WebSocket& socket, const Visitor& visitor) = 0;
    virtual void OnFrame(WebSocket& socket, std::string_view frame) = 0;
    virtual void OnPing(WebSocket& socket) = 0;
    virtual void OnClosed(WebSocket& socket) = 0;
    virtual void OnTick() = 0;

protected:
    ~WebSocketService() = default;
};

}  // namespace server
