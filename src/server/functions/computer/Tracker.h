#pragma once

#include <vector>

#include "server/runner/Call.h"

namespace server {

// The tracker's prices, and the length of its memory.
struct TrackerTuning {
    static constexpr std::string_view PATH = "computer/tracker.json";

    Prices_Json TargetPricePerLevel;
    Prices_Json InfoPricePerName;
    int NamesKept = 0;
    int DaysKept = 0;
};
BOOST_DESCRIBE_STRUCT(TrackerTuning, (), (TargetPricePerLevel, InfoPricePerName, NamesKept, DaysKept))

// Notes, for the information service, that the caller has paid to have `target` found.
void RecordTracking(const Call& call, Player& target);
// The ids of those who have lately had the caller tracked, newest first.
std::vector<std::string> RecentTrackers(const Call& call);

}  // namespace server
