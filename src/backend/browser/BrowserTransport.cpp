/*
 * Carries requests and sockets through functions written in JavaScript, which hand back text that
 * is freed here. Answers are taken in the order of sending, so the front of Handlers always
 * belongs to the next one.
 */
#include "backend/browser/BrowserTransport.h"

#include <cstdlib>

#include "backend/Socket.h"

// In Network.js
extern "C" {
void RequestSend(const char* path, const char* ticket, const char* body);
char* RequestTakeAnswer(int* status);
int SocketOpen(const char* path, const char* ticket);
void SocketSend(int socket, const char* frame);
char* SocketTake(int socket);
int SocketEnding(int socket);
void SocketClose(int socket);
}

namespace backend {
namespace {

using Text = std::unique_ptr<char, decltype(&std::free)>;

// What Network.js knows of how a socket ended.
constexpr EDisconnectCause ENDINGS[] = {EDisconnectCause::Unreachable, EDisconnectCause::TimedOut,
                                        EDisconnectCause::ConnectionLost};

class BrowserSocket final : public Socket {
public:
    explicit BrowserSocket(const Request& request) : Handle(SocketOpen(request.Path.c_str(), request.Ticket.c_str())) {}
    ~BrowserSocket() override { SocketClose(Handle); }

    void Send(std::string frame) override { SocketSend(Handle, frame.c_str()); }

    std::optional<Arrival> Receive() override {
        // Frames are taken before the ending is asked for, so those that came before a loss are
        // still delivered.
        if (const Text frame(SocketTake(Handle), std::free); frame) return frame.get();
        const int ending = SocketEnding(Handle);
        // Negative while the socket has not ended, and otherwise an index into ENDINGS: 1 gives
        // TimedOut.
        if (ending < 0) return std::nullopt;
        return ENDINGS[ending];
    }

private:
    const int Handle;
};

}  // namespace

void BrowserTransport::Send(Request request, Handler handler) {
    RequestSend(request.Path.c_str(), request.Ticket.c_str(), request.Body.c_str());
    Handlers.push_back(std::move(handler));
}

// What a handler sends waits for the next Poll.
void BrowserTransport::Poll() {
    for (size_t left = Handlers.size(); left > 0; --left) {
        int status = Response::NO_ANSWER;
        const Text body(RequestTakeAnswer(&status), std::free);
        // A later answer must not overtake this one, so the round ends here.
        if (!body) return;
        // Taken out of the queue before it runs, because it may call Send, which changes Handlers.
        const Handler handler = std::move(Handlers.front());
        Handlers.pop_front();
        handler({status, body.get()});
    }
}

std::unique_ptr<Socket> BrowserTransport::Open(const Request& request) {
    return std::make_unique<BrowserSocket>(request);
}

}  // namespace backend
