#pragma once

#include <deque>
#include <utility>

namespace rules::realtime {

// The last frames that one end has sent, for when the other comes back over a new connection and has missed some.
template <class Frame>
class Backlog {
public:
    void Add(Frame frame) {
        Last.push_back(std::move(frame));
        if (Last.size() > LIMIT) Last.pop_front();
        ++Sent;
    }
    // Whether all but the first `heard` are still here. That is the other end's word, and may be any number.
    bool Covers(int heard) const { return heard <= Sent && heard >= Sent - std::ssize(Last); }
    // Only if it covers them.
    template <class Send>
    void Repeat(int heard, Send send) const {
        for (auto frame = Last.end() - (Sent - heard); frame != Last.end(); ++frame) send(*frame);
    }

private:
    static constexpr std::size_t LIMIT = 100;

    std::deque<Frame> Last;
    int Sent = 0;
};

}  // namespace rules::realtime
