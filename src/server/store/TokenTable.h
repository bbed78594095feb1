#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "server/core/Time.h"
#include "server/store/Database.h"

namespace server {

// The numbers are stored.
enum class ETokenKind { Ticket = 0, Recovery = 1, Realtime = 2, Address = 3 };

// Secrets that stand for a player for a while. Only their fingerprints are stored.
class TokenTable {
public:
    explicit TokenTable(Database& database) : Data(database) {}

    // Returns the secret, which cannot be had again. Only a player's newest few of each kind stay valid.
    std::string Issue(ETokenKind kind, std::string_view playerID, DateTime expiry);
    // The same for a secret of the caller's making, which it renews if it is known.
    void Keep(ETokenKind kind, std::string_view playerID, std::string_view secret, DateTime expiry);
    // Moves the expiry on, unless that would gain less than `worthwhile`.
    void Prolong(std::string_view secret, DateTime expiry, TimeSpan worthwhile);
    std::optional<std::string> FindOwner(ETokenKind kind, std::string_view secret, DateTime now);

    void Revoke(std::string_view secret);
    void RevokeAll(std::string_view playerID);
    // Returns how many it erased.
    int EraseExpired(DateTime now, int most);

private:
    Database& Data;
};

}  // namespace server
