#pragma once

#include <memory>

#include "backend/desktop/Address.h"
#include "backend/desktop/HttpTransport.h"

namespace backend {

// Opens WebSockets to one server, and serves them all on a thread of its own, which lasts as long as any of them.
class WebSockets {
public:
    WebSockets(Address server, HttpOptions options);

    std::unique_ptr<Socket> Open(const Request& request);

private:
    class Worker;
    class Handle;

    const Address Server;
    const HttpOptions Options;
    std::shared_ptr<Worker> Background;
};

}  // namespace backend
