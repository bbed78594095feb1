#pragma once

#include <memory>
#include <optional>

#include "game/account/BankHold.h"
#include "game/account/calls/ServerCall.h"

namespace game {

enum class EReplyState { Awaited, Arrived, Unreachable };

// Looks once a second, and ends no sooner than `minSeconds` after it began, unless the server cannot be reached.
Routine PollReply(std::function<EReplyState()> state, int minSeconds);

// A call that a routine waits for. `ReplyLadder::Await` does all of the usual case; this is for the others:
//
//     PendingReply pending(API::StealResult, {{"Type", CrimeType}});
//     co_await pending.Wait(3);
//     Settle(*pending);
class PendingReply {
public:
    explicit PendingReply(const backend::FunctionRequest& request);
    PendingReply(std::string_view function, const Arguments& arguments)
        : PendingReply(MakeRequest(function, arguments)) {}

    // As `PollReply` does.
    Routine Wait(int minSeconds = 0) const;

    // Ends as soon as it is there.
    engine::Wait Arrival() const {
        return Until([this] { return Arrived->has_value(); });
    }
    const Reply& operator*() const { return Arrived->value(); }
    const Reply* operator->() const { return &Arrived->value(); }

private:
    using Slot = std::shared_ptr<std::optional<Reply>>;

    Slot Arrived = std::make_shared<std::optional<Reply>>();
    const BankHold UntilBooked;
};

}  // namespace game
