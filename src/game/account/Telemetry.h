#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "backend/Client.h"
#include "game/frame/Game.h"
#include "rules/Json.h"

namespace game {

enum class EIngameReportType { NotLoaded, NotInitialized, NotFound };

// Tells the server what went wrong. `api` names the server function, and `code` is as a rule the key of the popup that
// the player saw. No report carries the arguments of a call, since those may hold a PIN.
namespace Telemetry {

// A further member of an event's payload.
struct ExtraParam {
    std::string_view Key;
    std::optional<std::string_view> Value;
};

void SendErrorReport(std::string_view api, std::string_view code, const backend::Error& error);
void SendExeErrorReport(std::string_view api, std::string_view code, const std::optional<ScriptError>& exeError);
void SendBugReport(std::string_view api, std::string_view code, const Json& result = {});
void SendIngameReport(EIngameReportType type, std::string_view code, const std::vector<ExtraParam>& extras);
void SendAdReport(std::string_view adType, std::string_view error);
void SendRealtimeReport(std::string_view code, std::string_view error);

}  // namespace Telemetry
}  // namespace game
