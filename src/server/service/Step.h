#pragma once

#include <functional>
#include <variant>

#include "server/http/Message.h"
#include "server/http/Seats.h"

namespace server {

struct Detour;

// A request is served in steps. Each runs on the database's thread, inside a transaction, and ends in the answer
// or in a detour.
using Outcome = std::variant<HttpResponse, Detour>;
using Step = std::function<Outcome()>;

// Slow work, such as hashing a password or sending mail, which nobody else should have to wait for. It runs on
// another thread once the step before it is committed, must leave the store alone, and returns the next step.
struct Detour {
    std::function<Step()> Work;
    // Its place in the queue. The service sees to one, and undoes the step if there is none to be had.
    Seats::Seat Seat;
};

}  // namespace server
