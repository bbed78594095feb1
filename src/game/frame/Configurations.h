#pragma once

#include <optional>
#include <string>
#include <string_view>

// The program-wide settings that are neither tuning nor a player's choice of the moment.
namespace game::Configurations {

inline constexpr std::string_view Version = "0.7.5";
inline constexpr std::string_view OthersRevisionKey = "Others";
inline constexpr std::string_view CatalogVersion = "Items2";

// The revision of the server's functions that this version talks to. The login sets it.
inline std::optional<int> Revision;
// For developers: calls run the latest revision and are all logged, and no telemetry is sent.
inline bool bDebugRequests = false;
inline bool bMuteMusics = false;
// Empty until SetDeviceID has run. It alone logs a player in, so it is a secret.
inline std::string DeviceID;

// Makes sure that DeviceID is set, and the same on every later start.
void SetDeviceID();

// Whether Version is at least `minVersion`.
bool VersionCheck(std::string_view minVersion);

}  // namespace game::Configurations
