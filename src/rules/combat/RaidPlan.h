#pragma once

#include <optional>

#include "rules/Enums.h"

namespace rules {

enum class EDoor { Forward, Left, Right, Backward };

// The floor plan of a raid: which rooms a difficulty uses, and how they are joined.
//
//     15 16 17 18 19 20 21
//      8  9 10 11 12 13 14
//      1  2  3  4  5  6  7
//             \ | /
//               0
class RaidPlan {
public:
    static constexpr int ENTRANCE = 0;
    static constexpr int ROOMS_IN_A_ROW = 7;
    static constexpr int NUM_OF_ROOMS = 22;
    static constexpr int MAX_ENEMIES_IN_A_ROOM = 2;

    // For anything but an easy job, which is no raid.
    explicit RaidPlan(EDifficulty difficulty) : Rings(static_cast<int>(difficulty)) {}

    // 0, 1 or 2: how well armed its guards are. Each difficulty adds the rooms of the next level round those before.
    static int LevelOf(int room);
    int NumOfLevels() const { return Rings; }
    bool Uses(int room) const { return LevelOf(room) < Rings; }
    // The target is in a room of the highest level, but never in the entrance.
    bool CanHoldTarget(int room) const { return room != ENTRANCE && LevelOf(room) == Rings - 1; }
    // Empty where the room has no such door.
    std::optional<int> Through(int room, EDoor door) const;

    // The target's room holds nobody else, and clearing it ends the raid.
    int MostKills(bool bKilledTarget) const;
    // One in the entrance, and one in a room of each level.
    int FewestKillsToWin() const { return 1 + Rings; }

private:
    int Rings;
};

}  // namespace rules
