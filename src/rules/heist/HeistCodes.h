#pragma once

// The integers with which the heist's functions answer.
namespace rules {

namespace HeistCodes {
inline constexpr int NO_WEAPON = 2;
inline constexpr int LEVEL_TOO_LOW = 3;
inline constexpr int NO_DRIVER = 4;
inline constexpr int NO_VEHICLE = 5;
inline constexpr int NO_AREA_CHOSEN = 6;
inline constexpr int NO_STATISTICS = 7;
inline constexpr int NOT_OWNED = 8;
inline constexpr int WRONG_ITEM = 9;
}  // namespace HeistCodes

namespace HeistDriverCodes {
inline constexpr int LEVEL_TOO_LOW = 2;
inline constexpr int NOT_AT_HAND = 3;
inline constexpr int UNKNOWN_ITEM = 4;
inline constexpr int TOO_FEW_SEATS = 5;
inline constexpr int REGISTERED = 6;
}  // namespace HeistDriverCodes

}  // namespace rules
