#include "server/accounts/Throttle.h"

#include "server/http/ApiError.h"

namespace server {
namespace {

constexpr std::chrono::minutes WINDOW_LENGTH{15};

}  // namespace

void Throttle::Count(const std::string& key, int limit, DateTime now) {
    Window& window = Windows[key];
    if (window.End <= now) window = {now + WINDOW_LENGTH};
    if (window.Attempts >= limit) throw ApiError{EErrorCode::TooManyRequests, "Too many attempts. Try again later."};
    ++window.Attempts;
}

void Throttle::Forgive(const std::string& key) {
    const auto window = Windows.find(key);
    if (window != Windows.end() && --window->second.Attempts <= 0) Windows.erase(window);
}

void Throttle::ForgetExpired(DateTime now) {
    std::erase_if(Windows, [now](const auto& entry) { return entry.second.End <= now; });
}

}  // namespace server
