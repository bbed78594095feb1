#include "game/account/Telemetry.h"

#include "game/account/calls/ServerLink.h"
#include "game/frame/Configurations.h"
#include "strings/Formats.h"
#include "strings/TelemetryKeys.h"

namespace game::Telemetry {
namespace {

using Payload = boost::json::object;

void Send(std::string_view name, std::string_view id, const Payload& payload) {
    if (Configurations::bDebugRequests || !ServerLink::IsConnected()) return;
    Backend().SendTelemetry({.Namespace = std::string(TelemetryKeys::Namespace),
                             .Name = std::string(name),
                             .ID = std::string(id),
                             .Timestamp = Time::Now().time_since_epoch().count(),
                             .Payload = TextOf(payload)});
}

Payload WithRevision() {
    Payload payload;
    if (Configurations::Revision) payload[TelemetryKeys::Revision] = *Configurations::Revision;
    return payload;
}

void AddIfPresent(Payload& payload, std::string_view key, std::string_view text) {
    if (!text.empty()) payload[key] = text;
}

}  // namespace

void SendErrorReport(std::string_view api, std::string_view code, const backend::Error& error) {
    if (error.Code == EErrorCode::ServiceUnavailable) return;
    Payload payload = WithRevision();
    payload[TelemetryKeys::Error] = ToJson(error.Code);
    AddIfPresent(payload, TelemetryKeys::ErrorMessage, error.Message);
    Send(api, code, payload);
}

void SendExeErrorReport(std::string_view api, std::string_view code, const std::optional<ScriptError>& exeError) {
    Payload payload = WithRevision();
    if (exeError) {
        AddIfPresent(payload, TelemetryKeys::ExeError, exeError->Error);
        AddIfPresent(payload, TelemetryKeys::ExeMessage, exeError->Message);
        AddIfPresent(payload, TelemetryKeys::ExeStackTrace, exeError->StackTrace);
    } else {
        payload[TelemetryKeys::ExeError] = Formats::EmptyField;
    }
    Send(api, code, payload);
}

void SendBugReport(std::string_view api, std::string_view code, const Json& result) {
    Payload payload = WithRevision();
    if (!result.is_null()) payload[TelemetryKeys::Result] = TextOf(result);
    Send(api, code, payload);
}

void SendIngameReport(EIngameReportType type, std::string_view code, const std::vector<ExtraParam>& extras) {
    Payload payload;
    for (const ExtraParam& extra : extras) payload[extra.Key] = extra.Value.value_or(Formats::EmptyField);
    Send(TelemetryKeys::IngameReportTypes[static_cast<size_t>(type)], code, payload);
}

void SendAdReport(std::string_view adType, std::string_view error) {
    Send(TelemetryKeys::Ad, adType, JsonObject({{TelemetryKeys::Error, error}}));
}

void SendRealtimeReport(std::string_view code, std::string_view error) {
    Send(TelemetryKeys::Realtime, code, JsonObject({{TelemetryKeys::ErrorMessage, error}}));
}

}  // namespace game::Telemetry
