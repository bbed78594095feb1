#pragma once

#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <vector>

#include "server/http/HttpServer.h"

namespace server {

// A phone whose line broke cannot know whether its call was heard, so it calls again under the same key. The call runs
// once, and each asking gets its answer. A game has one call under way at a time, so only its latest is kept.
class Repeats {
public:
    using Responder = HttpServer::Responder;

    // Empty if the request repeats another, and is answered with that. Otherwise what is to answer it.
    Responder Take(const HttpRequest& request, Responder respond);

private:
    using Clock = std::chrono::steady_clock;

    struct Call {
        std::string Key;
        Clock::time_point Time = Clock::now();
        std::optional<HttpResponse> Answer;
        std::vector<Responder> Waiting;
    };

    void Settle(const std::string& caller, const std::shared_ptr<Call>& call, const HttpResponse& answer);
    void ForgetOld();

    std::mutex Mutex;
    // By the caller's ticket.
    std::map<std::string, std::shared_ptr<Call>> Latest;
    Clock::time_point NextTidy;
};

}  // namespace server
