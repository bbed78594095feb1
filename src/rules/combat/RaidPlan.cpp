#include "rules/combat/RaidPlan.h"

#include <algorithm>
#include <cstdlib>
#include <ranges>

namespace rules {
namespace {

// Straight ahead of the entrance.
constexpr int MIDDLE_ROOM = 4;

int RowOf(int room) {
    return (room - 1) / RaidPlan::ROOMS_IN_A_ROW;
}

// Negative to the left.
int ColumnsFromMiddle(int room) {
    return room - RowOf(room) * RaidPlan::ROOMS_IN_A_ROW - MIDDLE_ROOM;
}

std::optional<int> FromEntrance(EDoor door) {
    if (door == EDoor::Backward) return std::nullopt;
    return MIDDLE_ROOM + (door == EDoor::Right) - (door == EDoor::Left);
}

// In the whole building.
std::optional<int> Neighbour(int room, EDoor door) {
    if (room == RaidPlan::ENTRANCE) return FromEntrance(door);
    if (door == EDoor::Left || door == EDoor::Right) {
        const int beside = room + (door == EDoor::Left ? -1 : 1);
        return beside != RaidPlan::ENTRANCE && RowOf(beside) == RowOf(room) ? std::optional(beside) : std::nullopt;
    }
    if (door == EDoor::Forward) {
        const int ahead = room + RaidPlan::ROOMS_IN_A_ROW;
        return ahead < RaidPlan::NUM_OF_ROOMS ? std::optional(ahead) : std::nullopt;
    }
    if (RowOf(room) > 0) return room - RaidPlan::ROOMS_IN_A_ROW;
    return RaidPlan::LevelOf(room) == 0 ? std::optional(RaidPlan::ENTRANCE) : std::nullopt;
}

}  // namespace

int RaidPlan::LevelOf(int room) {
    return room == ENTRANCE ? 0 : std::max(RowOf(room), std::abs(ColumnsFromMiddle(room)) - 1);
}

std::optional<int> RaidPlan::Through(int room, EDoor door) const {
    const std::optional<int> next = Neighbour(room, door);
    return next && Uses(*next) ? next : std::nullopt;
}

int RaidPlan::MostKills(bool bKilledTarget) const {
    const auto rooms = std::ranges::count_if(std::views::iota(0, NUM_OF_ROOMS), [&](int room) { return Uses(room); });
    return static_cast<int>(rooms - 1) * MAX_ENEMIES_IN_A_ROOM + bKilledTarget;
}

}  // namespace rules
