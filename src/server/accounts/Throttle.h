#pragma once

#include <string>
#include <unordered_map>

#include "server/core/Time.h"

namespace server {

// Limits how often something may be tried. It is kept in memory, where the rollback of a refusal cannot undo it.
class Throttle {
public:
    // Counts an attempt, or throws ApiError if the key has used up its limit for this quarter of an hour. Counting
    // comes before the outcome is known, so guesses sent all at once gain nothing.
    void Count(const std::string& key, int limit, DateTime now);
    // Takes back an attempt that turned out well.
    void Forgive(const std::string& key);
    void ForgetExpired(DateTime now);

private:
    // The attempts of one key.
    struct Window {
        DateTime End;
        int Attempts = 0;
    };

    std::unordered_map<std::string, Window> Windows;
};

}  // namespace server
