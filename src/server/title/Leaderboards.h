#pragma once

#include <array>
#include <optional>
#include <string_view>

#include "server/store/ScoreTable.h"
#include "strings/UserStatistics.h"

namespace server {

// The statistics that are ranked. Each has a leaderboard of all time, of the month and of the week.
inline constexpr std::array RANKED_STATISTICS{UserStatistics::ShootingRange, UserStatistics::SpeedRecord,
                                              UserStatistics::SpeedPoints, UserStatistics::KDScore};

// The three boards of a statistic as they run now, that of all time first.
std::array<Board, 3> BoardsOf(std::string_view statistic, DateTime now);
// By a name such as "SpeedRecord_Weekly".
std::optional<Board> FindBoard(std::string_view name, DateTime now);

}  // namespace server
