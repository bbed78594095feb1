#pragma once

#include "server/runner/Call.h"

namespace server {

// What a feature does about a player whose account is about to be erased: it takes them out of the records of others.
// Defining one at namespace scope is what makes it run. Their own record, scores and events go by themselves.
class OnErasure {
public:
    using Body = void (*)(Call& leaving);

    explicit OnErasure(Body body);
};

// Erases a few of the accounts whose deletion has come due, so that nobody waits long. True if more may be due.
bool EraseDueAccounts(Store& store, const Content& content, Random& luck, DateTime now);

}  // namespace server
