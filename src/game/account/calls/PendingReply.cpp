#include "game/account/calls/PendingReply.h"

namespace game {

PendingReply::PendingReply(const backend::FunctionRequest& request) {
    CallServer(request, [arrived = Arrived](const Reply& reply) { *arrived = reply; });
}

Routine PendingReply::Poll(Slot arrived, int minSeconds) {
    const auto hasFailed = [&] { return *arrived && (*arrived)->Failure; };
    const double start = Time::Elapsed();
    for (int seconds = 0; !hasFailed() && (!*arrived || seconds < minSeconds);) {
        const double nextLook = start + ++seconds;
        co_await Until([&] { return hasFailed() || Time::Elapsed() >= nextLook; });
    }
}

}  // namespace game
