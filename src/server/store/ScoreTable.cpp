#include "server/store/ScoreTable.h"

namespace server {

std::optional<std::int32_t> ScoreTable::Find(const Board& board, std::string_view playerID) {
    Rows row = Data.Query("SELECT value FROM scores WHERE player_id = ? AND board = ? AND period = ?", playerID,
                          board.Name, board.Period);
    if (!row.Next()) return std::nullopt;
    return static_cast<std::int32_t>(row.Integer(0));
}

void ScoreTable::Save(const Board& board, std::string_view playerID, std::int32_t value, DateTime now) {
    Data.Execute("REPLACE INTO scores (player_id, board, period, value, reached_at) VALUES (?, ?, ?, ?, ?)", playerID,
                 board.Name, board.Period, value, ToEpoch(now));
}

std::vector<rules::LeaderboardEntry> ScoreTable::List(const Board& board, int start, int count, DateTime now) {
    Rows row = Data.Query(
        "SELECT player_id, display_name, value FROM scores JOIN accounts ON id = player_id"
        " WHERE board = ? AND period = ? AND banned_until <= ?"
        " ORDER BY value DESC, reached_at, player_id LIMIT ? OFFSET ?",
        board.Name, board.Period, ToEpoch(now), count, start);
    std::vector<rules::LeaderboardEntry> entries;
    for (int position = start; row.Next(); ++position) {
        entries.push_back({row.Text(0), row.Text(1), position, static_cast<std::int32_t>(row.Integer(2))});
    }
    return entries;
}

std::optional<int> ScoreTable::PositionOf(const Board& board, std::string_view playerID, DateTime now) {
    Rows row = Data.Query(
        "SELECT (SELECT count(*) FROM scores AS other JOIN accounts ON id = other.player_id"
        "  WHERE other.board = own.board AND other.period = own.period AND other.value >= own.value"
        "  AND (-other.value, other.reached_at, other.player_id) < (-own.value, own.reached_at, own.player_id)"
        "  AND banned_until <= ?)"
        " FROM scores AS own WHERE player_id = ? AND board = ? AND period = ?",
        ToEpoch(now), playerID, board.Name, board.Period);
    if (!row.Next()) return std::nullopt;
    return static_cast<int>(row.Integer(0));
}

}  // namespace server
