#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "rules/Protocol.h"
#include "server/core/Time.h"
#include "server/store/Database.h"

namespace server {

// A leaderboard in one of its periods. Scores of any other period do not count, so a reset takes no work.
struct Board {
    std::string Name;
    int Period = 0;
};

// The leaderboards. Of equal scores, the one reached first ranks higher. Banned players are left out.
class ScoreTable {
public:
    explicit ScoreTable(Database& database) : Data(database) {}

    std::optional<std::int32_t> Find(const Board& board, std::string_view playerID);
    void Save(const Board& board, std::string_view playerID, std::int32_t value, DateTime now);

    std::vector<rules::LeaderboardEntry> List(const Board& board, int start, int count);
    // With the player in the middle. Empty if they are not on the board.
    std::vector<rules::LeaderboardEntry> ListAround(const Board& board, std::string_view playerID, int count);

private:
    // What a score is ranked by.
    struct Place {
        std::int64_t Standing = 0;
        std::int64_t ReachedAt = 0;
        std::string PlayerID;
    };

    std::optional<Place> FindPlace(const Board& board, std::string_view playerID);
    Place PlaceAbove(const Board& board, const Place& place, int steps);
    int CountAhead(const Board& board, const Place& place);

    Database& Data;
};

}  // namespace server
