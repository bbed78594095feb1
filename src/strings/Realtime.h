#pragma once

#include <array>
#include <string_view>

// The names that the game and the realtime relay agree on.
namespace StringLibrary::Realtime {

inline constexpr std::string_view AuthParam_Username = "username";
inline constexpr std::string_view AuthParam_Token = "token";
inline constexpr auto Regions = std::to_array<std::string_view>({"eu", "us", "asia"});
inline constexpr std::string_view ResourceFolder = "Network";  // of networked templates
inline constexpr std::string_view HeistLobby = "Heist";
inline constexpr std::string_view HeistPlayer = "HeistPlayer";

}  // namespace StringLibrary::Realtime

namespace RealtimeKeys = StringLibrary::Realtime;
