/*
 * Stores events with their texts cut to a maximum length, and erases old ones by number as well as
 * by age. Add makes room as it goes, while EraseOld does a limited share of the work at each call.
 */
#include "server/store/EventTable.h"

namespace server {
namespace {

constexpr int MAX_EVENTS = 100'000;
constexpr int MAX_LABEL_LENGTH = 100;
constexpr int MAX_PAYLOAD_LENGTH = 2000;
constexpr std::chrono::days MAX_AGE{30};

}  // namespace

void EventTable::Add(std::string_view playerID, const rules::TelemetryEvent& event, DateTime now) {
    // The numbered placeholders let one label limit, ?8, serve three columns. The values must
    // follow in the order of those numbers.
    const std::int64_t id = Data.QueryInteger(
        "INSERT INTO events (received_at, player_id, namespace, name, event_id, happened_at, payload)"
        " VALUES (?1, ?2, substr(?3, 1, ?8), substr(?4, 1, ?8), substr(?5, 1, ?8), ?6, substr(?7, 1, ?9)) RETURNING id",
        ToEpoch(now), playerID, event.Namespace, event.Name, event.ID, event.Timestamp, event.Payload, MAX_LABEL_LENGTH,
        MAX_PAYLOAD_LENGTH);
    // Each new event pushes out the one 100,000 ids before it: adding 100,001 erases 1, unless
    // that is a cheat mark.
    Data.Execute("DELETE FROM events WHERE id = ? AND namespace != ?", id - MAX_EVENTS, CHEAT_MARKS);
}

int EventTable::EraseOld(DateTime now, int most) {
    return Data.Execute("DELETE FROM events WHERE id IN (SELECT id FROM events WHERE received_at < ? LIMIT ?)",
                        ToEpoch(now - MAX_AGE), most);
}

std::vector<rules::TelemetryEvent> EventTable::List() {
    Rows row = Data.Query("SELECT namespace, name, event_id, happened_at, payload FROM events ORDER BY id");
    std::vector<rules::TelemetryEvent> events;
    while (row.Next()) events.push_back({row.Text(0), row.Text(1), row.Text(2), row.Integer(3), row.Text(4)});
    return events;
}

}  // namespace server
