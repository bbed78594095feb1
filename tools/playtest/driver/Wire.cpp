/*
 * Passes the game's calls on to the server's transport and holds back each answer until it is due.
 * The game talks to an `End`, which queues answers and wraps each socket that it opens in a
 * `RelayEnd`. Latency, sabotage, cuts and what was overheard are kept in the `Wire`, so they
 * outlast any one `End`. Delays run on the unscaled clock, and answers reach the game only from
 * `Poll`.
 */
#include "playtest/driver/Wire.h"

#include <deque>

#include "backend/Socket.h"
#include "engine/core/Time.h"
#include "rules/Json.h"
#include "rules/Protocol.h"

namespace playtest {

using engine::Time;

const std::string SEAT_CLAIM = fmt::format("&{}=", rules::realtime::HEARD_PARAMETER);

// The game's socket to the relay, which a script can cut.
class Wire::RelayEnd : public backend::Socket {
public:
    RelayEnd(const Wire& wire, std::unique_ptr<backend::Socket> relay)
        : Line(wire), Cuts(wire.RelayCuts), Relay(std::move(relay)) {}

    void Send(std::string frame) override {
        if (!IsCut()) Relay->Send(std::move(frame));
    }
    std::optional<Arrival> Receive() override {
        return IsCut() ? backend::EDisconnectCause::ConnectionLost : Relay->Receive();
    }

private:
    // Each cut raises the wire's count, so a socket opened at count 0 stays dead once it is 1,
    // even when the relay is back. Only a socket opened afterwards works.
    bool IsCut() const { return !Relay || Cuts != Line.RelayCuts; }

    const Wire& Line;
    const int Cuts;
    std::unique_ptr<backend::Socket> Relay;
};

// The server sees a call at once; it is the answer that takes its time.
class Wire::End : public backend::Transport {
public:
    End(Wire& wire, std::unique_ptr<backend::Transport> server) : Line(wire), Server(std::move(server)) {}
    ~End() override {
        // Answers still queued are dropped with this end, so nothing else would bring the count
        // back to zero for the next game.
        Line.Underway = 0;
        Line.bHasSpoiledCatalog = false;
    }

    void Send(backend::Request request, Handler handler) override {
        ++Line.Underway;
        auto spoiled = Line.Spoiler ? Line.Spoiler->SpoilRequest() : std::nullopt;
        // The server is still asked something, so that the answers stay in order.
        if (spoiled) request = {std::string(rules::Paths::HEALTH)};
        Server->Send(request, [this, request, spoiled, handler](const backend::Response& response) mutable {
            // Hears what the server was really asked and answered, before the answer is spoiled.
            // For a spoiled request that is the health call.
            Line.Overhear(request, response);
            if (!spoiled && Line.Spoiler) spoiled = Line.Spoiler->SpoilAnswer(response);
            Line.bHasSpoiledCatalog |= spoiled && request.Path == rules::Paths::CATALOG;
            const double due = Time::UnscaledElapsed() + Line.Latency + (spoiled ? spoiled->Seconds : 0);
            Answers.push_back({spoiled ? spoiled->Answer : response, handler, due});
        });
    }

    void Poll() override {
        Server->Poll();
        // Only the front is looked at, which keeps the order: an answer due at 10.5 behind one due
        // at 12 waits until 12.
        while (!Answers.empty() && Answers.front().Due <= Time::UnscaledElapsed()) {
            const Answer answer = std::move(Answers.front());
            // Removed and counted off before the handler runs, since the handler may send another
            // call.
            Answers.pop_front();
            --Line.Underway;
            answer.Receive(answer.Content);
        }
    }

    std::unique_ptr<backend::Socket> Open(const backend::Request& request) override {
        // Without a relay the socket swallows what is sent and reports the loss at the first
        // `Receive`.
        if (Time::UnscaledElapsed() < Line.RelayIsBackAt) return std::make_unique<RelayEnd>(Line, nullptr);
        // Drops the path from the seat claim on. At `npos` the whole path is kept.
        const size_t pathEnd = Line.bIsSeatLost ? request.Path.find(SEAT_CLAIM) : request.Path.npos;
        return std::make_unique<RelayEnd>(Line, Server->Open({request.Path.substr(0, pathEnd), request.Ticket}));
    }

private:
    struct Answer {
        backend::Response Content;
        Handler Receive;
        double Due = 0;
    };

    Wire& Line;
    std::unique_ptr<backend::Transport> Server;
    std::deque<Answer> Answers;
};

std::unique_ptr<backend::Transport> Wire::Connect(std::unique_ptr<backend::Transport> server) {
    return std::make_unique<End>(*this, std::move(server));
}

// A cut of 5 seconds at time 100 refuses new sockets until 105 and keeps the seat. Without a
// duration a new socket opens at once, but loses its claim.
void Wire::CutRelay(std::optional<double> seconds) {
    ++RelayCuts;
    RelayIsBackAt = Time::UnscaledElapsed() + seconds.value_or(0);
    bIsSeatLost = !seconds;
}

void Wire::Overhear(const backend::Request& request, const backend::Response& response) {
    using namespace rules;
    Called.insert(request.Path.substr(request.Path.rfind('/') + 1));
    if (request.Path == Paths::TELEMETRY && !Spoiler) {
        const auto isNamed = [&](const std::string& popup) { return request.Body.find(popup) != std::string::npos; };
        if (ExcusedReports == 0 && std::ranges::none_of(ExcusedPopups, isNamed)) Reports.push_back(request.Body);
        ExcusedReports = std::max(0, ExcusedReports - 1);
    }
    if (request.Path == Paths::LOGIN_DEVICE || request.Path == Paths::LOGIN_USERNAME ||
        request.Path == Paths::LOGIN_EMAIL) {
        // An answer without a `PlayerID` leaves the earlier player in place.
        LoggedIn = Member<std::string>(Structure(Json(response.Body)), "PlayerID").value_or(LoggedIn);
    }
}

}  // namespace playtest
