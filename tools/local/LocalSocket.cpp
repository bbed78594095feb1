#include "local/LocalSocket.h"

namespace server {

LocalSocket::LocalSocket(WebSocketService& service, const HttpResponse& answer) : Service(service) {
    if (answer.Upgrade) {
        Service.OnOpened(Far, *answer.Upgrade);
    } else {
        Far.Arrived.push_back(backend::CauseOfRefusal(static_cast<int>(answer.Status)));
    }
}

LocalSocket::~LocalSocket() {
    Service.OnClosed(Far);
}

void LocalSocket::Send(std::string frame) {
    Service.OnFrame(Far, frame);
}

// With no timer here, it is time for a tick whenever somebody has read all that there is.
std::optional<backend::Socket::Arrival> LocalSocket::Receive() {
    if (Far.Arrived.empty()) {
        Service.OnTick();
        return std::nullopt;
    }
    Arrival arrival = std::move(Far.Arrived.front());
    Far.Arrived.pop_front();
    return arrival;
}

}  // namespace server
