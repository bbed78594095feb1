/*
 * Erases due accounts in small batches, after each registered feature has had its turn at the
 * records of others. Features add themselves through the constructor of OnErasure.
 */
#include "server/runner/Erasure.h"

#include <vector>

#include "server/core/Log.h"

namespace server {
namespace {

constexpr int ACCOUNTS_AT_A_TIME = 4;

// Made on first use, so it exists whichever file's OnErasure objects are constructed first.
std::vector<OnErasure::Body>& Registered() {
    static std::vector<OnErasure::Body> bodies;
    return bodies;
}

// A player has a right to be erased, so a feature that fails does not stand in the way.
void LetFeaturesTidy(Store& store, const Content& content, Random& luck, DateTime now, const Account& account) {
    const boost::json::object noArguments;
    for (const OnErasure::Body body : Registered()) {
        // Each body has its own Perform and its own try, so a failure undoes that feature's work
        // alone.
        try {
            Perform(store, content, luck, now, account, Fields{noArguments}, body);
        } catch (const Refusal&) {
            Log("tidying up after {} was refused", account.ID);
        } catch (const std::exception& error) {
            Log("tidying up after {} failed: {}", account.ID, error.what());
        }
    }
}

}  // namespace

OnErasure::OnErasure(Body body) {
    Registered().push_back(body);
}

bool EraseDueAccounts(Store& store, const Content& content, Random& luck, DateTime now) {
    for (int erased = 0; erased < ACCOUNTS_AT_A_TIME; ++erased) {
        const auto account = store.Accounts.FindDueForErasure(now);
        if (!account) return false;
        LetFeaturesTidy(store, content, luck, now, *account);
        store.Accounts.Erase(account->ID);
    }
    // The batch was full. With exactly 4 due this is still true, and the next call returns false.
    return true;
}

}  // namespace server
