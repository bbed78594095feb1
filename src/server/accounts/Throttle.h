#pragma once

#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "server/core/Time.h"
#include "server/http/Peer.h"

namespace server {

// How often something may be done in a period, which begins with the first time.
struct Limit {
    std::string_view Name;
    int Times = 0;
    TimeSpan Period;
};

// A limit as it applies to one player or address.
struct Quota {
    Limit Rule;
    std::string Subject;
};

// Counts attempts against quotas. It is kept in memory, where the rollback of a refusal cannot undo it.
class Throttle {
public:
    // Counts against all of the quotas, or against none if one is used up. A trusted peer is not counted.
    [[nodiscard]] bool TryCount(const Peer& peer, const std::vector<Quota>& quotas, DateTime now, int times = 1);
    // The same, but throws ApiError. Counting comes before the outcome, so guesses sent all at once gain nothing.
    void Count(const Peer& peer, const std::vector<Quota>& quotas, DateTime now, int times = 1);
    // Takes back an attempt that is not to count after all.
    void Forgive(const Peer& peer, const std::vector<Quota>& quotas);
    void ForgetExpired(DateTime now);

private:
    // The attempts against one quota.
    struct Window {
        DateTime End;
        int Attempts = 0;
    };

    std::unordered_map<std::string, Window> Windows;
};

}  // namespace server
