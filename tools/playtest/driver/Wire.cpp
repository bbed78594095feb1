#include "playtest/driver/Wire.h"

#include <algorithm>

#include "engine/core/Time.h"
#include "rules/Json.h"
#include "rules/Protocol.h"

namespace playtest {
namespace {

constexpr int HTTP_OK = 200;
constexpr std::string_view ANY_FUNCTION = "any";

bool IsCallOf(const backend::Request& request, std::string_view call) {
    return call == ANY_FUNCTION ? request.Path.starts_with(rules::Paths::FUNCTIONS)
                                : request.Path.ends_with(fmt::format("/{}", call));
}

}  // namespace

// The server sees a call at once, as it would a moment later; it is the answer that takes its time.
class Wire::End : public backend::Transport {
public:
    explicit End(Wire& wire) : Line(wire) {}
    ~End() override { Line.Underway -= static_cast<int>(Answers.size()); }

    void Send(backend::Request request, Handler handler) override {
        ++Line.Underway;
        Answers.push_back({Line.Carry(request), std::move(handler), engine::Time::Frame() + 1 + Line.Latency});
    }

    void Poll() override {
        while (!Answers.empty() && Answers.front().DueFrame <= engine::Time::Frame()) {
            const Answer answer = std::move(Answers.front());
            Answers.pop_front();
            --Line.Underway;
            answer.Receive(answer.Content);
        }
    }

private:
    struct Answer {
        backend::Response Content;
        Handler Receive;
        uint64_t DueFrame = 0;
    };

    Wire& Line;
    std::deque<Answer> Answers;
};

std::unique_ptr<backend::Transport> Wire::Connect() {
    return std::make_unique<End>(*this);
}

void Wire::FailNext(std::string call) {
    Forgeries.push_back({std::move(call), {backend::Response::NO_ANSWER, "the play-through cut the line"}});
}

void Wire::AnswerNext(std::string call, std::string resultJson) {
    Forgeries.push_back({std::move(call), {HTTP_OK, fmt::format(R"({{"Result":{}}})", resultJson)}});
}

backend::Response Wire::Carry(const backend::Request& request) {
    if (request.Path == rules::Paths::TELEMETRY) {
        if (ExcusedReports == 0) Reports.push_back(request.Body);
        ExcusedReports = std::max(0, ExcusedReports - 1);
    }

    const auto forgery = std::ranges::find_if(Forgeries, [&](const Forgery& one) { return IsCallOf(request, one.Call); });
    if (forgery != Forgeries.end()) {
        const backend::Response answer = forgery->Answer;
        Forgeries.erase(forgery);
        // The game does not report a server that cannot be reached.
        ExcusedReports += answer.Status == HTTP_OK;
        return answer;
    }

    const backend::Response answer = Server(request);
    if (answer.Status == HTTP_OK && request.Path.starts_with("/v1/login/")) {
        LoggedIn = rules::Require<std::string>(rules::Structure(rules::Json(answer.Body)), "PlayerID");
    }
    return answer;
}

}  // namespace playtest
