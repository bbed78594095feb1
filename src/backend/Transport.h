#pragma once

#include <functional>
#include <memory>
#include <string>

namespace backend {

class Socket;

// One JSON POST. Ticket is empty before login.
struct Request {
    std::string Path;
    std::string Ticket;
    std::string Body;
};

// What came back. Without an answer, Status is NO_ANSWER and Body says what went wrong.
struct Response {
    static constexpr int NO_ANSWER = 0;

    int Status = NO_ANSWER;
    std::string Body;
};

// Carries requests to a server. Each is answered exactly once, in the order sent, and only ever from inside Poll.
class Transport {
public:
    using Handler = std::function<void(const Response&)>;

    virtual ~Transport() = default;

    virtual void Send(Request request, Handler handler) = 0;
    virtual void Poll() = 0;
    // A lasting connection to that path, beside the requests and in no order with them.
    virtual std::unique_ptr<Socket> Open(const Request& request) = 0;
};

}  // namespace backend
