#pragma once

#include <array>
#include <string_view>

// The names in telemetry events.
namespace StringLibrary::TelemetryKeys {

inline constexpr std::string_view Namespace = "custom";

// Fields of the payload.
inline constexpr std::string_view Result = "Result";
inline constexpr std::string_view Revision = "Revision";
inline constexpr std::string_view ExeError = "ExeError";
inline constexpr std::string_view ExeMessage = "ExeMessage";
inline constexpr std::string_view ExeStackTrace = "ExeStackTrace";
inline constexpr std::string_view Error = "Error";
inline constexpr std::string_view ErrorMessage = "ErrorMessage";
inline constexpr std::string_view Name = "Name";

// Event names.
// By EIngameReportType.
inline constexpr auto IngameReportTypes = std::to_array<std::string_view>({"NotLoaded", "NotInitialized", "NotFound"});
inline constexpr std::string_view Ad = "Ad";
inline constexpr std::string_view News = "News";
inline constexpr std::string_view Realtime = "Realtime";

// The event id of a News report.
inline constexpr std::string_view NewsNotLoaded = "mailbox_not_initialized";

}  // namespace StringLibrary::TelemetryKeys

namespace TelemetryKeys = StringLibrary::TelemetryKeys;
