/*
 * Reads and writes player and gang records as whole texts under one key, and picks another player
 * by the caller's random bits. Saving overwrites what the key held, so changing part of a record
 * means loading it, changing it and saving all of it. The pick consults citizens and accounts, not
 * the records, and yields an ID.
 */
#include "server/store/RecordTable.h"

#include <algorithm>

namespace server {

std::optional<std::string> RecordTable::FindPlayer(std::string_view id) {
    return Data.QueryText("SELECT record FROM players WHERE id = ?", id);
}

void RecordTable::SavePlayer(std::string_view id, std::string_view record) {
    Data.Execute("INSERT INTO players VALUES (?, ?) ON CONFLICT DO UPDATE SET record = excluded.record", id, record);
}

// The tries are spread evenly over the city. Looking on to the next player would make whoever comes after a run of
// banned or erased ones everybody's target.
std::optional<std::string> RecordTable::PickOtherPlayer(std::string_view exceptID, std::uint64_t bits, DateTime now) {
    constexpr std::int64_t TRIES = 32;
    // An empty table counts as one citizen, so that the remainder below never divides by zero.
    const std::int64_t citizens = Data.QueryInteger("SELECT coalesce(max(number), 1) FROM citizens");
    const auto first = static_cast<std::int64_t>(bits % static_cast<std::uint64_t>(citizens));
    const std::int64_t tries = std::min(citizens, TRIES);
    for (std::int64_t i = 0; i < tries; ++i) {
        // Numbers start at 1 and wrap round. With 100 citizens and bits of 250, first is 50, and
        // the tries go to 51, 54, 57 and on round to 47. With 32 citizens or fewer, each number is
        // tried once.
        auto found = Data.QueryText(
            "SELECT id FROM citizens JOIN accounts ON id = player_id WHERE number = ? AND id != ?"
            " AND display_name IS NOT NULL AND banned_until <= ? AND delete_at IS NULL",
            1 + (first + i * citizens / tries) % citizens, exceptID, ToEpoch(now));
        if (found) return found;
    }
    return std::nullopt;
}

std::optional<std::string> RecordTable::FindGang(std::string_view name) {
    return Data.QueryText("SELECT record FROM gangs WHERE name = ?", name);
}

void RecordTable::SaveGang(std::string_view name, std::string_view record) {
    Data.Execute("INSERT INTO gangs VALUES (?, ?) ON CONFLICT DO UPDATE SET record = excluded.record", name, record);
}

void RecordTable::EraseGang(std::string_view name) {
    Data.Execute("DELETE FROM gangs WHERE name = ?", name);
}

}  // namespace server
