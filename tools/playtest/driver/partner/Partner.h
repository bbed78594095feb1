#pragma once

#include <sys/types.h>

#include "playtest/driver/partner/Channel.h"

namespace playtest {

class Session;

// The second game of a play-through, as the first sees it: another process, since a game has its singletons. It runs
// only while this one waits for it, and reaches the server and the clock through here, so a run repeats exactly.
class Partner {
public:
    explicit Partner(Session& session);
    ~Partner();

    // One frame, unless it is the partner that has asked for this one.
    void KeepPace();
    void Run(const std::string& step) { Order({Memo::EKind::Step, rules::ToJson(step)}); }
    void Finish() { Order({Memo::EKind::Finish}); }

private:
    // Returns when the partner is done, and throws what it has failed with.
    void Order(Memo order);
    rules::Json Serve(const Memo& request);
    rules::Json NextArrival();

    Session& First;
    std::optional<Channel> Line;
    pid_t Child = 0;
    bool bHasTheTurn = false;

    std::unique_ptr<backend::Transport> Calls;
    std::vector<backend::Response> Answers;
    std::unique_ptr<backend::Socket> Relay;
};

}  // namespace playtest
