#include "server/http/Seats.h"

#include <mutex>
#include <unordered_map>

namespace server {

// Who holds how many. The seats share it, so that they may outlive the rest.
struct Seats::Ledger {
    std::mutex Mutex;
    std::unordered_map<std::string, int> ByAddress;
    int InAll = 0;
};

// Gives its seat back as it goes. A trusted peer's has no ledger.
class Seats::Holding {
public:
    Holding(std::shared_ptr<Ledger> ledger, std::string network)
        : Taken(std::move(ledger)), Network(std::move(network)) {}
    Holding(const Holding&) = delete;
    Holding& operator=(const Holding&) = delete;

    ~Holding() {
        if (!Taken) return;
        const std::scoped_lock lock{Taken->Mutex};
        --Taken->InAll;
        if (--Taken->ByAddress[Network] == 0) Taken->ByAddress.erase(Network);
    }

private:
    std::shared_ptr<Ledger> Taken;
    std::string Network;
};

Seats::Seats(Capacity capacity) : Most(capacity), Taken(std::make_shared<Ledger>()) {}

Seats::Seat Seats::Take(const Peer& peer) {
    if (peer.bIsTrusted) return std::make_shared<Holding>(nullptr, peer.Network);
    const std::scoped_lock lock{Taken->Mutex};
    if (Taken->InAll >= Most.InAll) return nullptr;
    int& held = Taken->ByAddress[peer.Network];
    if (held >= Most.PerAddress) return nullptr;
    ++held;
    ++Taken->InAll;
    return std::make_shared<Holding>(Taken, peer.Network);
}

}  // namespace server
