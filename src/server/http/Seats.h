#pragma once

#include <memory>

#include "server/http/Peer.h"

namespace server {

// How many of something may be held at once.
struct Capacity {
    int PerAddress = 0;
    int InAll = 0;
};

// Shares out something scarce, so that no one address can hold all of it. It may be used from any thread.
class Seats {
public:
    class Holding;
    // It is free again when its last copy goes.
    using Seat = std::shared_ptr<const Holding>;

    explicit Seats(Capacity capacity);

    // Null if there is none left for this peer. A trusted one always gets a seat, and takes nobody's.
    Seat Take(const Peer& peer);

private:
    struct Ledger;

    Capacity Most;
    std::shared_ptr<Ledger> Taken;
};

}  // namespace server
