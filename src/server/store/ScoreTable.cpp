/*
 * Ranks scores by three columns in ascending order: standing, which is the negated value, then the
 * time it was reached, then the player's ID. The ID settles the last ties, so each row has one
 * definite position. The queries that list, step and count must keep to this order and to the same
 * banned = 0 filter, or positions and rows would disagree.
 */
#include "server/store/ScoreTable.h"

#include <algorithm>

namespace server {
namespace {

std::vector<rules::LeaderboardEntry> ReadEntries(Rows row, int position) {
    std::vector<rules::LeaderboardEntry> entries;
    // Positions count from 0, so the leader of a board has position 0.
    for (; row.Next(); ++position) {
        entries.push_back({row.Text(0), row.Text(1), position, static_cast<std::int32_t>(row.Integer(2))});
    }
    return entries;
}

}  // namespace

std::optional<std::int32_t> ScoreTable::Find(const Board& board, std::string_view playerID) {
    Rows row = Data.Query("SELECT value FROM scores WHERE player_id = ? AND board = ? AND period = ?", playerID,
                          board.Name, board.Period);
    if (!row.Next()) return std::nullopt;
    return static_cast<std::int32_t>(row.Integer(0));
}

void ScoreTable::Save(const Board& board, std::string_view playerID, std::int32_t value, DateTime now) {
    // The row is replaced whole, so reached_at moves to now even if the value is the same as
    // before. The ban is copied from the account at this moment, and any banned_until above 0
    // counts, even one that has passed.
    Data.Execute(
        "REPLACE INTO scores (player_id, board, period, value, standing, reached_at, banned)"
        " VALUES (?1, ?2, ?3, ?4, -?4, ?5, (SELECT banned_until > 0 FROM accounts WHERE id = ?1))",
        playerID, board.Name, board.Period, value, ToEpoch(now));
}

// The name is a subquery and not a join, so that it is not looked up for the rows that are skipped.
std::vector<rules::LeaderboardEntry> ScoreTable::List(const Board& board, int start, int count) {
    Rows rows = Data.Query(
        "SELECT player_id, (SELECT display_name FROM accounts WHERE id = player_id), -standing FROM scores"
        " WHERE board = ? AND period = ? AND banned = 0 ORDER BY standing, reached_at, player_id LIMIT ? OFFSET ?",
        board.Name, board.Period, count, start);
    return ReadEntries(std::move(rows), start);
}

std::vector<rules::LeaderboardEntry> ScoreTable::ListAround(const Board& board, std::string_view playerID, int count) {
    const auto own = FindPlace(board, playerID);
    if (!own) return {};
    const int position = CountAhead(board, *own);
    // Near the top there are fewer rows above and more below. For a count of 5, position 10 gives
    // 2 above and positions 8 to 12, while position 1 gives 1 above and positions 0 to 4.
    const int above = std::min(count / 2, position);
    const Place first = PlaceAbove(board, *own, above);
    Rows rows = Data.Query(
        "SELECT player_id, (SELECT display_name FROM accounts WHERE id = player_id), -standing FROM scores"
        " WHERE board = ? AND period = ? AND banned = 0 AND (standing, reached_at, player_id) >= (?, ?, ?)"
        " ORDER BY standing, reached_at, player_id LIMIT ?",
        board.Name, board.Period, first.Standing, first.ReachedAt, first.PlayerID, count);
    return ReadEntries(std::move(rows), position - above);
}

std::optional<ScoreTable::Place> ScoreTable::FindPlace(const Board& board, std::string_view playerID) {
    Rows row = Data.Query(
        "SELECT standing, reached_at FROM scores WHERE player_id = ? AND board = ? AND period = ? AND banned = 0",
        playerID, board.Name, board.Period);
    if (!row.Next()) return std::nullopt;
    return Place{row.Integer(0), row.Integer(1), std::string{playerID}};
}

ScoreTable::Place ScoreTable::PlaceAbove(const Board& board, const Place& place, int steps) {
    // The range includes the place itself, so OFFSET 0 is its own row and OFFSET 2 is two ranks
    // up. All three columns are reversed in order to walk towards the top.
    Rows row = Data.Query(
        "SELECT standing, reached_at, player_id FROM scores"
        " WHERE board = ? AND period = ? AND banned = 0 AND (standing, reached_at, player_id) <= (?, ?, ?)"
        " ORDER BY standing DESC, reached_at DESC, player_id DESC LIMIT 1 OFFSET ?",
        board.Name, board.Period, place.Standing, place.ReachedAt, place.PlayerID, steps);
    return row.Next() ? Place{row.Integer(0), row.Integer(1), row.Text(2)} : place;
}

// Three plain ranges of the index. One comparison of all three columns would be made anew for every row, and take
// half as long again.
int ScoreTable::CountAhead(const Board& board, const Place& place) {
    // Adds up the higher scores, the equal ones reached sooner, and those equal in both with a
    // smaller ID. The three ranges do not overlap, so no row is counted twice.
    return static_cast<int>(Data.QueryInteger(
        "SELECT (SELECT count(*) FROM scores WHERE board = ?1 AND period = ?2 AND banned = 0 AND standing < ?3)"
        " + (SELECT count(*) FROM scores WHERE board = ?1 AND period = ?2 AND banned = 0 AND standing = ?3"
        "    AND reached_at < ?4)"
        " + (SELECT count(*) FROM scores WHERE board = ?1 AND period = ?2 AND banned = 0 AND standing = ?3"
        "    AND reached_at = ?4 AND player_id < ?5)",
        board.Name, board.Period, place.Standing, place.ReachedAt, place.PlayerID));
}

}  // namespace server
