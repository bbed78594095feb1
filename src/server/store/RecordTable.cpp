#include "server/store/RecordTable.h"

namespace server {

std::optional<std::string> RecordTable::FindPlayer(std::string_view id) {
    return Data.QueryText("SELECT record FROM players WHERE id = ?", id);
}

void RecordTable::SavePlayer(std::string_view id, std::string_view record) {
    Data.Execute("INSERT INTO players VALUES (?, ?) ON CONFLICT DO UPDATE SET record = excluded.record", id, record);
}

// Looks onward from a row chosen by the bits and then from the start, so that no draw has to count every player.
std::optional<std::string> RecordTable::PickOtherPlayer(std::string_view exceptID, std::uint64_t bits, DateTime now) {
    const auto findFrom = [&](std::int64_t row) {
        return Data.QueryText(
            "SELECT id FROM players JOIN accounts USING (id) WHERE players.rowid > ? AND id != ?"
            " AND display_name IS NOT NULL AND banned_until <= ? AND delete_at IS NULL ORDER BY players.rowid LIMIT 1",
            row, exceptID, ToEpoch(now));
    };
    const auto rows = static_cast<std::uint64_t>(Data.QueryInteger("SELECT coalesce(max(rowid), 1) FROM players"));
    const auto found = findFrom(static_cast<std::int64_t>(bits % rows));
    return found ? found : findFrom(0);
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
