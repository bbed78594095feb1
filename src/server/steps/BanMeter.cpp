#include "server/steps/BanMeter.h"

namespace server {
namespace {

constexpr int FULL_METER = 100;
constexpr std::string_view BAN_REASON = "Cheating";

// How fast the meter fills, and how long each ban lasts. The ban after the last one listed is for good.
struct BanTuning {
    static constexpr std::string_view PATH = "account/bans.json";

    int PercentPerMark = 0;
    std::vector<int> Hours;
};
BOOST_DESCRIBE_STRUCT(BanTuning, (), (PercentPerMark, Hours))

}  // namespace

Reply MarkCheat(Call& call, Reply answer) {
    const auto& tuning = call.Content.Get<BanTuning>();
    BanMeter_Json& meter = call.Player.BanMeter;
    meter.Meter += tuning.PercentPerMark;
    if (meter.Meter >= FULL_METER) {
        call.Account.BanReason = BAN_REASON;
        call.Account.BannedUntil = meter.Total < std::ssize(tuning.Hours)
                                       ? call.Now + std::chrono::hours{tuning.Hours[meter.Total]}
                                       : Account::FOREVER;
        meter = {.Meter = 0, .Total = meter.Total + 1};
    }
    const auto details = JsonObject({{"Answer", answer.Value}, {"BanMeter", meter}});
    const TelemetryEvent mark{
        std::string{EventTable::CHEAT_MARKS}, std::string{call.FunctionName}, {}, ToEpoch(call.Now), TextOf(details)};
    call.Data.Events.Add(call.Player.ID, mark, call.Now);
    return answer;
}

}  // namespace server
