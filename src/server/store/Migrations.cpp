/*
 * Brings a database to the newest schema, or refuses it before anything is written. SQLite's
 * user_version counts the scripts a file has had, and those it lacks run in order. Triggers keep
 * the copied data in step: a ban that begins or ends marks the player's scores, and an account
 * becomes a citizen once it has both a display name and a record, whichever comes first. Erasing
 * an account cascades to its tokens, record, scores and events, but gangs refer to no account and
 * stay.
 */
#include "server/store/Migrations.h"

#include <fmt/format.h>

#include <array>

namespace server {
namespace {

// Entry n takes the schema from version n to n + 1. Add to the end, and never edit one that has been released.
// Times are epoch milliseconds.
constexpr std::array MIGRATIONS{R"(
    CREATE TABLE counters (name TEXT PRIMARY KEY, value INTEGER NOT NULL) STRICT, WITHOUT ROWID;
    INSERT INTO counters VALUES ('accounts', 0);

    CREATE TABLE accounts (
        id TEXT PRIMARY KEY,
        created_at INTEGER NOT NULL,
        device_hash TEXT UNIQUE,
        display_name TEXT UNIQUE COLLATE NOCASE,
        username TEXT UNIQUE COLLATE NOCASE,
        email TEXT UNIQUE COLLATE NOCASE,
        password_hash TEXT NOT NULL DEFAULT '',
        contact_email TEXT NOT NULL DEFAULT '',
        language TEXT NOT NULL DEFAULT '',
        ban_reason TEXT NOT NULL DEFAULT '',
        banned_until INTEGER NOT NULL DEFAULT 0,
        delete_at INTEGER
    ) STRICT;
    CREATE INDEX accounts_to_delete ON accounts (delete_at) WHERE delete_at IS NOT NULL;

    CREATE TABLE tokens (
        hash TEXT NOT NULL UNIQUE,
        kind INTEGER NOT NULL,
        player_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
        expires_at INTEGER NOT NULL
    ) STRICT;
    CREATE INDEX tokens_by_player ON tokens (player_id, kind);
    CREATE INDEX tokens_by_expiry ON tokens (expires_at);

    CREATE TABLE players (id TEXT PRIMARY KEY REFERENCES accounts ON DELETE CASCADE, record TEXT NOT NULL) STRICT;
    CREATE TABLE gangs (name TEXT PRIMARY KEY COLLATE NOCASE, record TEXT NOT NULL) STRICT;

    CREATE TABLE scores (
        player_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
        board TEXT NOT NULL,
        period INTEGER NOT NULL,
        value INTEGER NOT NULL,
        reached_at INTEGER NOT NULL,
        PRIMARY KEY (player_id, board)
    ) STRICT, WITHOUT ROWID;
    CREATE INDEX scores_by_rank ON scores (board, period, value DESC, reached_at, player_id);

    CREATE TABLE events (
        id INTEGER PRIMARY KEY,
        received_at INTEGER NOT NULL,
        player_id TEXT NOT NULL REFERENCES accounts ON DELETE CASCADE,
        namespace TEXT NOT NULL,
        name TEXT NOT NULL,
        event_id TEXT NOT NULL,
        happened_at INTEGER NOT NULL,
        payload TEXT NOT NULL
    ) STRICT;
    CREATE INDEX events_by_age ON events (received_at);
)",
                                R"(
    CREATE INDEX events_by_player ON events (player_id);

    -- The index alone must rank a board. `standing` is minus the value, so that all of its columns run the same way.
    ALTER TABLE scores ADD COLUMN standing INTEGER NOT NULL DEFAULT 0;
    ALTER TABLE scores ADD COLUMN banned INTEGER NOT NULL DEFAULT 0;
    DROP INDEX scores_by_rank;
    UPDATE scores SET standing = -value, banned = (SELECT banned_until > 0 FROM accounts WHERE id = player_id);
    CREATE INDEX scores_by_rank ON scores (board, period, banned, standing, reached_at, player_id);
    CREATE INDEX accounts_banned ON accounts (banned_until) WHERE banned_until > 0;
    CREATE TRIGGER scores_follow_bans AFTER UPDATE OF banned_until ON accounts
    WHEN (old.banned_until > 0) != (new.banned_until > 0) BEGIN
        UPDATE scores SET banned = new.banned_until > 0 WHERE player_id = new.id;
    END;

    -- Those who have both a name and a record, numbered so that one can be drawn.
    CREATE TABLE citizens (
        number INTEGER PRIMARY KEY,
        player_id TEXT NOT NULL UNIQUE REFERENCES players ON DELETE CASCADE
    ) STRICT;
    INSERT INTO citizens (player_id)
    SELECT id FROM players JOIN accounts USING (id) WHERE display_name IS NOT NULL ORDER BY players.rowid;
    CREATE TRIGGER citizen_created AFTER INSERT ON players BEGIN
        INSERT INTO citizens (player_id) SELECT id FROM accounts WHERE id = new.id AND display_name IS NOT NULL;
    END;
    CREATE TRIGGER citizen_named AFTER UPDATE OF display_name ON accounts
    WHEN old.display_name IS NULL AND new.display_name IS NOT NULL BEGIN
        INSERT OR IGNORE INTO citizens (player_id) SELECT id FROM players WHERE id = new.id;
    END;
)"};

}  // namespace

void Migrate(Database& database) {
    // A file that SQLite has just created reads as 0.
    const std::int64_t found = database.QueryInteger("PRAGMA user_version");
    if (found > std::ssize(MIGRATIONS)) {
        throw StoreError{fmt::format("it is newer than this program (schema {}, and the program knows {})", found,
                                     MIGRATIONS.size())};
    }
    // Each script is committed together with its version, so a file with tables but no version was
    // not made here. An empty file passes and gets the whole schema.
    if (found <= 0 && database.QueryInteger("SELECT count(*) FROM sqlite_schema") > 0) {
        throw StoreError{"it belongs to another program"};
    }
    database.EnableWriting();
    // A file at version 1 skips the first script, runs the second and ends at version 2. One
    // already at 2 runs none.
    for (std::int64_t version = std::max<std::int64_t>(found, 0); version < std::ssize(MIGRATIONS); ++version) {
        // If a script throws, the destructor rolls it back. The scripts before it stay committed,
        // and the next start resumes at the one that failed.
        Transaction transaction{database};
        database.RunScript(fmt::format("{} PRAGMA user_version = {};", MIGRATIONS[version], version + 1));
        transaction.Commit();
    }
}

}  // namespace server
