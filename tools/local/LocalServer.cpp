/*
 * Runs the server's own service inside the caller's thread, with a clock, luck and mail that a
 * test can control. A request sent through Connect goes to Link, which first looks for a prepared
 * interception, otherwise has the service handle it at once, and queues the answer until a Poll
 * finds it due. Post and PostFrom go straight to the service, so interceptions do not touch them.
 */
#include "local/LocalServer.h"

#include <algorithm>
#include <limits>
#include <stdexcept>

#include "local/LocalSocket.h"
#include "local/SignUp.h"
#include "local/Veteran.h"
#include "server/http/ApiError.h"
#include "server/title/ContentFolder.h"

namespace server {
namespace {

constexpr std::chrono::years TICKET_LIFETIME{10};
// The game is held to the limits, so that every play-through shows that it stays within them.
const Peer GAME{"game"};
const Peer TOOL{"tool", true};

// Loaded once and then copied into each server, so tuning one server's content leaves the others
// as they were.
const Content& ShippedContent() {
    static const Content content{DefaultContentFolder()};
    return content;
}

backend::Response ToResponse(HttpResponse response) {
    return {static_cast<int>(response.Status), std::move(response.Body)};
}

}  // namespace

// Serves each request as it is sent, and holds the answer back for a later Poll.
class LocalServer::Link final : public backend::Transport {
public:
    explicit Link(LocalServer& server) : Server(server) {}

    void Send(backend::Request request, Handler handler) override {
        if (auto taken = Server.TakeInterception(request.Path)) {
            // Here the request takes full effect, but its real answer is dropped for the prepared
            // one.
            if (taken->bIsServed) Server.PostFrom(GAME, request);
            Waiting.push_back({std::move(taken->Answer), Server.Now() + taken->Delay, std::move(handler)});
        } else {
            Waiting.push_back({Server.PostFrom(GAME, request), Server.Now(), std::move(handler)});
        }
    }

    // What a handler sends waits for the next Poll.
    void Poll() override {
        // Counting from the size at the start leaves out what handlers add meanwhile. Answers go
        // out in the order of sending, so one that is not yet due holds back those behind it:
        // after a time-out, a later answer also waits until the clock has moved 15 seconds.
        for (auto left = Waiting.size(); left > 0 && Waiting.front().Due <= Server.Now(); --left) {
            // Taken off the queue before the handler runs, since the handler may send and so
            // change the queue.
            const Delivery delivery = std::move(Waiting.front());
            Waiting.pop_front();
            delivery.Receiver(delivery.Answer);
        }
    }

    std::unique_ptr<backend::Socket> Open(const backend::Request& request) override {
        // Only the presence of an interception counts here: whatever answer or delay it holds, the
        // socket is refused as unavailable.
        const bool bFails = Server.TakeInterception(realtime::PATH).has_value();
        return std::make_unique<LocalSocket>(
            Server.Rooms, bFails ? HttpResponse{EHttpStatus::ServiceUnavailable}
                                 : Server.Handle({"GET", request.Path, "Bearer " + request.Ticket, GAME}));
    }

private:
    // An answer on its way.
    struct Delivery {
        backend::Response Answer;
        DateTime Due;
        Handler Receiver;
    };

    LocalServer& Server;
    std::deque<Delivery> Waiting;
};

LocalServer::LocalServer(std::uint64_t seed, Clock clock, const std::filesystem::path& file)
    : BaseTime(clock ? std::move(clock) : [] { return START; }),
      Luck(seed),
      Title(ShippedContent()),
      Data(file),
      Calls({Data, Title, [this] { return Now(); }, Luck, Mail, "http://localhost",
             [this](std::string_view function) { Served.emplace(function); }}) {}

std::unique_ptr<backend::Transport> LocalServer::Connect() {
    return std::make_unique<Link>(*this);
}

backend::Response LocalServer::Post(const backend::Request& request) {
    return PostFrom(TOOL, request);
}

backend::Response LocalServer::PostFrom(const Peer& peer, const backend::Request& request) {
    // Without a ticket the header stays empty, rather than being a Bearer with nothing after it.
    const std::string authorization = request.Ticket.empty() ? "" : "Bearer " + request.Ticket;
    return ToResponse(Handle({"POST", request.Path, authorization, peer, request.Body}));
}

void LocalServer::FailNext(std::string_view call, EErrorCode code) {
    Interceptions.push_back({std::string{call}, ToResponse(ApiError{code, "Made to fail."}.ToResponse())});
}

void LocalServer::TimeOutNext(std::string_view call) {
    Interceptions.push_back({std::string{call}, {backend::Response::NO_ANSWER, "Made to time out."}, TIMEOUT});
}

void LocalServer::LoseNextAnswer(std::string_view call) {
    TimeOutNext(call);
    // The interception just added is the last one, so this marks the right one even when others
    // wait.
    Interceptions.back().bIsServed = true;
}

void LocalServer::AnswerNext(std::string_view call, const Reply& result) {
    const auto body = result.Value.is_null() ? JsonObject({{"ScriptError", ScriptError{"Fault", "Made to fail."}}})
                                             : JsonObject({{"Result", result.Value}});
    Interceptions.push_back({std::string{call}, ToResponse(Answer(body))});
}

std::string LocalServer::CreatePlayer(std::string_view name, EGender gender, std::string_view deviceID) {
    return SignUp(std::bind_front(&LocalServer::Post, this), name, gender, deviceID).PlayerID;
}

void LocalServer::MakeVeteran(std::string_view playerID) {
    Edit(playerID, server::MakeVeteran);
}

std::string LocalServer::IssueTicket(std::string_view playerID) {
    return Data.Tokens.Issue(ETokenKind::Ticket, playerID, Now() + TICKET_LIFETIME);
}

// Throws for an unknown player before any work is run. The work gets no arguments from a request.
void LocalServer::Edit(std::string_view playerID, const std::function<void(Call&)>& work) {
    const auto account = Data.Accounts.Find(playerID);
    if (!account) throw std::invalid_argument{"there is no player " + std::string{playerID}};
    const boost::json::object noArguments;
    Perform(Data, Title, Luck, Now(), *account, Fields{noArguments}, work);
}

Player LocalServer::Read(std::string_view playerID) {
    Player player;
    // Copies the player out, so the result stays usable after the call has ended.
    Edit(playerID, [&player](Call& call) { player = call.Player; });
    return player;
}

std::uint64_t LocalServer::LoadedDice::Bits() {
    if (Dice == EDice::Fair) return SeededRandom::Bits();
    // All bits clear or all bits set, the two ends of the range that draws are made from.
    return Dice == EDice::Low ? 0 : std::numeric_limits<std::uint64_t>::max();
}

std::optional<LocalServer::Interception> LocalServer::TakeInterception(std::string_view path) {
    const auto found = std::ranges::find_if(Interceptions, [path](const Interception& interception) {
        // The slash makes the whole last part of the path match: Heist fits a path ending in
        // /Heist, but not one ending in /HeistDriver or /CrewHeist. The earliest match is taken,
        // and used up.
        return interception.Call.empty() ? path != Paths::TELEMETRY : path.ends_with('/' + interception.Call);
    });
    if (found == Interceptions.end()) return std::nullopt;
    Interception taken = std::move(*found);
    Interceptions.erase(found);
    return taken;
}

}  // namespace server
