/*
 * Names the boards of a statistic and gives each its period: 0 for all time, otherwise the day
 * number of the month's or week's first day, so a new month or week begins with an empty board.
 */
#include "server/title/Leaderboards.h"

#include "server/core/Calendar.h"

namespace server {

std::array<Board, 3> BoardsOf(std::string_view statistic, DateTime now) {
    const std::string name{statistic};
    const std::chrono::sys_days today = DayOf(now);
    return {Board{name}, Board{name + "_Monthly", DayNumber(FirstOfMonth(today))},
            Board{name + "_Weekly", DayNumber(FirstOfWeek(today))}};
}

std::optional<Board> FindBoard(std::string_view name, DateTime now) {
    for (const std::string_view statistic : RANKED_STATISTICS) {
        for (const Board& board : BoardsOf(statistic, now)) {
            if (board.Name == name) return board;
        }
    }
    return std::nullopt;
}

}  // namespace server
