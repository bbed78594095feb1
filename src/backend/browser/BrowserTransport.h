#pragma once

#include <deque>

#include "backend/Transport.h"

namespace backend {

// Has the browser carry the requests to the server that the page came from.
class BrowserTransport final : public Transport {
public:
    void Send(Request request, Handler handler) override;
    void Poll() override;
    std::unique_ptr<Socket> Open(const Request& request) override;

private:
    std::deque<Handler> Handlers;
};

}  // namespace backend
