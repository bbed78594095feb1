#pragma once

#include <string_view>

#include "server/runner/Call.h"
#include "strings/UserStatistics.h"

// The ranked statistics: SpeedPoints, SpeedRecord, ShootingRange and KDScore. A change counts for all time, for the
// month and for the week, and the result is the value of all time.
namespace server {

int ScoreOf(const Call& call, const Player& player, std::string_view statistic);
int AddScore(Call& call, const Player& player, std::string_view statistic, int amount);
int RecordBest(Call& call, const Player& player, std::string_view statistic, int value);

}  // namespace server
