#pragma once

#include <string>

#include "backend/Socket.h"
#include "backend/Transport.h"
#include "rules/Json.h"

namespace backend {
BOOST_DESCRIBE_STRUCT(Request, (), (Path, Ticket, Body))
BOOST_DESCRIBE_STRUCT(Response, (), (Status, Body))
}  // namespace backend

namespace playtest {

// The partner's process finds its end of the channel under this number.
inline constexpr int CHANNEL_DESCRIPTOR = 3;

// One line between the two games of a play-through. They take strict turns, and that is what keeps them in step.
struct Memo {
    enum class EKind {
        // From the first game. The partner works on each until it is `Done`.
        Frame,
        Step,
        Finish,
        Done,
        // From the partner, meanwhile. Each gets an `Answer`. It asks for a `Frame` too, when a step of its own needs
        // one.
        Connect,
        Post,
        Poll,
        Open,
        Send,
        Receive,
        Close,
        Read,
        Answer,
    };

    EKind Kind{};
    rules::Json Value;
    // What went wrong, if anything did.
    std::optional<std::string> Error;
    // The first game's clock.
    rules::DateTime Now;
};
BOOST_DESCRIBE_STRUCT(Memo, (), (Kind, Value, Error, Now))

// One end of the connection between the two processes.
class Channel {
public:
    explicit Channel(int descriptor) : Descriptor(descriptor) {}
    Channel(const Channel&) = delete;
    Channel& operator=(const Channel&) = delete;
    ~Channel();

    void Write(const Memo& memo);
    // Waits. Empty once the other process has gone.
    std::optional<Memo> Read();

private:
    int Descriptor;
    std::string Unread;
};

}  // namespace playtest
