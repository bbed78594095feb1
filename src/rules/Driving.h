#pragma once

#include <algorithm>
#include <cstdint>
#include <vector>

#include "rules/Enums.h"
#include "rules/Prices.h"
#include "rules/records/TitleRecords.h"

// What the game and the server must agree on about thefts and street races. The numbers of the enumerations are sent.
namespace rules {

enum class EDriveType : std::uint8_t { CarTheft, MotorcycleTheft, StreetRace };

// How a run ended, as the game reports it. In a race, success is first place; second place counts as giving up.
enum class EDriveOutcome : std::uint8_t { Success, Busted, GaveUp, Wrecked };

// What the server made of it.
enum class ETheftResult : std::uint8_t {
    Kept,
    KeptWithHitmanJob,
    Sold,
    SoldWithHitmanJob,
    Jailed,
    JailedWithLocation,
    Abandoned,
    Wrecked
};
enum class ERaceResult : std::uint8_t { Won, Jailed, JailedWithHitmanJob, JailedWithLocation, Beaten, Unfinished };

// The answer to a race that may begin.
inline constexpr int RACE_ACCEPTED = 10;
// A getaway is this much of the distance that a race with the same vehicle would have.
inline constexpr float THEFT_ROAD_SHARE = 0.75f;
// The seconds of pursuit that earn one award of speed points.
inline constexpr int TIME_SP_FREQUENCY = 30;
// A speed record is kept in hundredths of a km/h.
inline constexpr int SPEED_RECORD_SCALE = 100;

// What a win adds to the winner's money, of which the bet was never taken.
inline std::int64_t RaceWinnings(std::int64_t bet, float moneyBonus) {
    return 2 * WithBonus(moneyBonus, bet);
}

// A level that the table lacks takes the nearest entry.
inline const VehicleDistanceRange_Json& DistanceRangeOf(const std::vector<VehicleDistanceRange_Json>& ranges,
                                                        int unlockLevel) {
    return ranges.at(std::min<std::size_t>(std::max(unlockLevel, 0), ranges.size() - 1));
}

inline EDailyJobType DailyJobOf(EDriveType theft) {
    return theft == EDriveType::MotorcycleTheft ? EDailyJobType::Motorcycle : EDailyJobType::Car;
}

}  // namespace rules
