#pragma once

#include <optional>
#include <string>
#include <variant>

#include "rules/realtime/Messages.h"

namespace backend {

using rules::realtime::EDisconnectCause;

// A connection that carries frames both ways, whole and in order. Nothing here ever waits: what is sent before it is
// open leaves once it is, and destroying it hangs up after what was sent.
class Socket {
public:
    // A frame or, as the last thing to arrive, why there will be no more.
    using Arrival = std::variant<std::string, EDisconnectCause>;

    virtual ~Socket() = default;

    virtual void Send(std::string frame) = 0;
    virtual std::optional<Arrival> Receive() = 0;
};

// What it means when the server answers the opening request with this HTTP status.
inline EDisconnectCause CauseOfRefusal(int status) {
    constexpr int BAD_REQUEST = 400, UNAUTHORIZED = 401, FORBIDDEN = 403, TOO_MANY_REQUESTS = 429;
    switch (status) {
        case BAD_REQUEST: return EDisconnectCause::InvalidRegion;
        case UNAUTHORIZED:
        case FORBIDDEN: return EDisconnectCause::NotAuthenticated;
        case TOO_MANY_REQUESTS: return EDisconnectCause::ServerFull;
        default: return EDisconnectCause::Unreachable;
    }
}

}  // namespace backend
