#include "server/accounts/Throttle.h"

#include <algorithm>

#include "server/http/ApiError.h"

namespace server {
namespace {

std::string KeyOf(const Quota& quota) {
    return std::string{quota.Rule.Name} + ':' + quota.Subject;
}

}  // namespace

bool Throttle::TryCount(const Peer& peer, const std::vector<Quota>& quotas, DateTime now, int times) {
    if (peer.bIsTrusted) return true;
    const auto hasRoom = [&](const Quota& quota) {
        const auto window = Windows.find(KeyOf(quota));
        const int used = window != Windows.end() && window->second.End > now ? window->second.Attempts : 0;
        return used + times <= quota.Rule.Times;
    };
    if (!std::ranges::all_of(quotas, hasRoom)) return false;

    for (const Quota& quota : quotas) {
        Window& window = Windows[KeyOf(quota)];
        if (window.End <= now) window = {now + quota.Rule.Period};
        window.Attempts += times;
    }
    return true;
}

void Throttle::Count(const Peer& peer, const std::vector<Quota>& quotas, DateTime now, int times) {
    if (!TryCount(peer, quotas, now, times)) {
        throw ApiError{EErrorCode::TooManyRequests, "Too many attempts. Try again later."};
    }
}

void Throttle::Forgive(const Peer& peer, const std::vector<Quota>& quotas) {
    if (peer.bIsTrusted) return;
    for (const Quota& quota : quotas) {
        const auto window = Windows.find(KeyOf(quota));
        if (window != Windows.end() && --window->second.Attempts <= 0) Windows.erase(window);
    }
}

void Throttle::ForgetExpired(DateTime now) {
    std::erase_if(Windows, [now](const auto& entry) { return entry.second.End <= now; });
}

}  // namespace server
