#pragma once

// Only the source files of this folder include this, since it lets Beast out.

#include <boost/asio/ip/tcp.hpp>
#include <boost/asio/ssl/stream.hpp>
#include <boost/beast/http/message.hpp>
#include <boost/beast/http/string_body.hpp>

#include "server/http/WebSocket.h"

namespace server {

// A request to speak WebSocket that has been granted.
struct Upgrade {
    boost::beast::http::request<boost::beast::http::string_body> Request;
    Visitor Admitted;
    WebSocketService& Service;
    std::chrono::milliseconds SilenceTimeout;
    // Whatever owns the socket. It is held for as long as the socket is in use.
    std::shared_ptr<void> Owner;
};

// Each takes the stream over, and returns at once.
void ServeWebSocket(boost::asio::ip::tcp::socket& stream, Upgrade upgrade);
void ServeWebSocket(boost::asio::ssl::stream<boost::asio::ip::tcp::socket&>& stream, Upgrade upgrade);

}  // namespace server
