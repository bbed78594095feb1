/*
 * Opens a plain TCP connection to a server on this machine, sends the given bytes unchanged, and
 * lets a test wait for the answer or read it. The constructor binds, connects and sends in one go.
 * ReadToEnd blocks until the other side closes, so the request or the server has to bring that
 * about.
 */
#pragma once

#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <poll.h>
#include <sys/socket.h>

#include <array>
#include <string>

#include "backend/desktop/Address.h"

namespace server {

// A connection that says exactly what it is told to.
class RawSocket {
public:
    // Any address of 127.0.0.0/8 can be the sender's.
    RawSocket(const std::string& url, std::string_view text, const char* sender = "127.0.0.1") {
        // The port stays 0, which lets the system choose a free one.
        const sockaddr_in own{.sin_family = AF_INET, .sin_addr = {inet_addr(sender)}};
        EXPECT_EQ(bind(Socket, reinterpret_cast<const sockaddr*>(&own), sizeof own), 0);
        const auto port = static_cast<std::uint16_t>(std::stoi(backend::Address::Parse(url).Port));
        const sockaddr_in address{.sin_family = AF_INET, .sin_port = htons(port), .sin_addr = {htonl(INADDR_LOOPBACK)}};
        EXPECT_EQ(connect(Socket, reinterpret_cast<const sockaddr*>(&address), sizeof address), 0);
        Send(text);
    }
    ~RawSocket() { close(Socket); }

    void Send(std::string_view text) const {
        // MSG_NOSIGNAL turns a write to a closed connection into an error instead of a signal that
        // would end the tests.
        EXPECT_EQ(send(Socket, text.data(), text.size(), MSG_NOSIGNAL), std::ssize(text));
    }

    bool HasAnswer(int milliseconds = 0) const {
        pollfd readable{.fd = Socket, .events = POLLIN};
        // A closed connection counts as readable too.
        return poll(&readable, 1, milliseconds) > 0;
    }
    void AwaitAnswer() const { EXPECT_TRUE(HasAnswer(30'000)); }

    std::string ReadToEnd() const {
        std::string text;
        std::array<char, 1024> chunk;
        for (ssize_t size; (size = read(Socket, chunk.data(), chunk.size())) > 0;) text.append(chunk.data(), size);
        return text;
    }

private:
    int Socket = socket(AF_INET, SOCK_STREAM, 0);
};

}  // namespace server
