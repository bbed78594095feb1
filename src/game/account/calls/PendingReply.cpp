#include "game/account/calls/PendingReply.h"

namespace game {

PendingReply::PendingReply(const backend::FunctionRequest& request) {
    CallServer(request, [arrived = Arrived](const Reply& reply) { *arrived = reply; });
}

Routine PendingReply::Wait(int minSeconds) const {
    const auto state = [arrived = Arrived] {
        if (!*arrived) return EReplyState::Awaited;
        return (*arrived)->Failure ? EReplyState::Unreachable : EReplyState::Arrived;
    };
    return PollReply(state, minSeconds);
}

Routine PollReply(std::function<EReplyState()> state, int minSeconds) {
    const auto hasFailed = [&] { return state() == EReplyState::Unreachable; };
    const double start = Time::Elapsed();
    for (int seconds = 0; !hasFailed() && (state() == EReplyState::Awaited || seconds < minSeconds);) {
        const double nextLook = start + ++seconds;
        co_await Until([&] { return hasFailed() || Time::Elapsed() >= nextLook; });
    }
}

}  // namespace game
