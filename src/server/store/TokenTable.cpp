/*
 * Keeps secrets by fingerprint, so a call that is handed one hashes it again to find its row. A
 * token stops working at its expiry, whether or not EraseExpired has got to it yet.
 */
#include "server/store/TokenTable.h"

#include "server/core/Secrets.h"

namespace server {
namespace {

constexpr int MAX_TOKENS_OF_A_KIND = 16;

}  // namespace

std::string TokenTable::Issue(ETokenKind kind, std::string_view playerID, DateTime expiry) {
    std::string secret = NewSecret();
    Keep(kind, playerID, secret, expiry);
    return secret;
}

void TokenTable::Keep(ETokenKind kind, std::string_view playerID, std::string_view secret, DateTime expiry) {
    // A known secret has its row deleted and inserted anew, which makes it the newest again for
    // the count below.
    Data.Execute("REPLACE INTO tokens (hash, kind, player_id, expires_at) VALUES (?, ?, ?, ?)", Fingerprint(secret),
                 static_cast<int>(kind), playerID, ToEpoch(expiry));
    // SQLite takes an OFFSET only after a LIMIT, and -1 means no limit. The newest 16 are skipped
    // and the rest go, so a 17th token pushes out the oldest.
    Data.Execute(
        "DELETE FROM tokens WHERE rowid IN"
        " (SELECT rowid FROM tokens WHERE player_id = ? AND kind = ? ORDER BY rowid DESC LIMIT -1 OFFSET ?)",
        playerID, static_cast<int>(kind), MAX_TOKENS_OF_A_KIND);
}

void TokenTable::Prolong(std::string_view secret, DateTime expiry, TimeSpan worthwhile) {
    // Spares a write for a small gain: with a new expiry of 12:00 and an hour worthwhile, a token
    // that lasts until 11:30 is left alone, and one until 11:00 is moved.
    Data.Execute("UPDATE tokens SET expires_at = ? WHERE hash = ? AND expires_at <= ?", ToEpoch(expiry),
                 Fingerprint(secret), ToEpoch(expiry - worthwhile));
}

std::optional<std::string> TokenTable::FindOwner(ETokenKind kind, std::string_view secret, DateTime now) {
    return Data.QueryText("SELECT player_id FROM tokens WHERE hash = ? AND kind = ? AND expires_at > ?",
                          Fingerprint(secret), static_cast<int>(kind), ToEpoch(now));
}

void TokenTable::Revoke(std::string_view secret) {
    Data.Execute("DELETE FROM tokens WHERE hash = ?", Fingerprint(secret));
}

void TokenTable::RevokeAll(std::string_view playerID) {
    Data.Execute("DELETE FROM tokens WHERE player_id = ?", playerID);
}

int TokenTable::EraseExpired(DateTime now, int most) {
    return Data.Execute("DELETE FROM tokens WHERE rowid IN (SELECT rowid FROM tokens WHERE expires_at <= ? LIMIT ?)",
                        ToEpoch(now), most);
}

}  // namespace server
