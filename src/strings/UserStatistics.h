/*
 * Gives the compile-time names that stand for a player's statistics, with a short alias at global
 * scope. Every name but Experience belongs to a family of three: the plain name, one ending in
 * _Monthly and one ending in _Weekly.
 */
#pragma once

#include <string_view>

// Names of a player's statistics. All but Experience have a leaderboard.
namespace StringLibrary::UserStatistics {

inline constexpr std::string_view Experience = "Experience";
inline constexpr std::string_view SpeedRecord = "SpeedRecord";
// Compare whole names: SpeedRecord is also the start of this string, so a prefix test would match
// three statistics.
inline constexpr std::string_view SpeedRecord_Monthly = "SpeedRecord_Monthly";
inline constexpr std::string_view SpeedRecord_Weekly = "SpeedRecord_Weekly";
inline constexpr std::string_view SpeedPoints = "SpeedPoints";
inline constexpr std::string_view SpeedPoints_Monthly = "SpeedPoints_Monthly";
inline constexpr std::string_view SpeedPoints_Weekly = "SpeedPoints_Weekly";
inline constexpr std::string_view ShootingRange = "ShootingRange";
inline constexpr std::string_view ShootingRange_Monthly = "ShootingRange_Monthly";
inline constexpr std::string_view ShootingRange_Weekly = "ShootingRange_Weekly";
inline constexpr std::string_view KDScore = "KDScore";
inline constexpr std::string_view KDScore_Monthly = "KDScore_Monthly";
inline constexpr std::string_view KDScore_Weekly = "KDScore_Weekly";

}  // namespace StringLibrary::UserStatistics

namespace UserStatistics = StringLibrary::UserStatistics;
