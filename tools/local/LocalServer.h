#pragma once

#include <deque>
#include <functional>
#include <memory>
#include <optional>
#include <set>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "backend/Transport.h"
#include "server/relay/Relay.h"
#include "server/runner/Call.h"
#include "server/service/Service.h"

namespace server {

enum class EDice {
    Fair,
    // Every chance succeeds, and every draw gives its lowest value or first entry.
    Low,
    // Every chance below 100 fails, and every draw gives its highest value or last entry.
    High,
};

// The real server without threads or sockets, for tests and play-throughs. With the same seed and the same
// calls it does the same every time.
class LocalServer {
public:
    // A Wednesday noon, far from any daily, weekly or monthly reset.
    static constexpr DateTime START = std::chrono::sys_days{std::chrono::June / 11 / 2025} + std::chrono::hours{12};
    static constexpr std::chrono::seconds TIMEOUT{15};

    // Without a clock, time stands at START but for Skip.
    explicit LocalServer(std::uint64_t seed = 1, Clock clock = {},
                         const std::filesystem::path& file = Database::IN_MEMORY);

    // For a backend::Client. It must not outlive the server.
    std::unique_ptr<backend::Transport> Connect();
    // From a trusted address.
    backend::Response Post(const backend::Request& request);
    backend::Response PostFrom(const Peer& peer, const backend::Request& request);
    HttpResponse Handle(HttpRequest request) { return Calls.Handle(std::move(request)); }

    // For a test that holds a request between its steps.
    Service& Steps() { return Calls; }

    DateTime Now() const { return BaseTime() + Skipped; }
    void Skip(TimeSpan time) { Skipped += time; }
    void LoadDice(EDice dice) { Luck.Dice = dice; }

    // Each takes the place of the next call through Connect whose path ends in `call`, such as a function's name.
    // With no name that is the next call of any kind but telemetry.
    void FailNext(std::string_view call = {}, EErrorCode code = EErrorCode::ServiceUnavailable);
    void TimeOutNext(std::string_view call = {});
    // This one is served all the same: it is the answer that never arrives.
    void LoseNextAnswer(std::string_view call);
    // A null result is a script error.
    void AnswerNext(std::string_view call, const Reply& result);

    // A named character on the device of that id (by default, the name), made by the game's own calls.
    // Returns the player's id.
    std::string CreatePlayer(std::string_view name, EGender gender = EGender::Male, std::string_view deviceID = {});
    void MakeVeteran(std::string_view playerID);
    std::string IssueTicket(std::string_view playerID);

    // Runs `work` as a server function of that player, so every common step is at hand.
    void Edit(std::string_view playerID, const std::function<void(Call&)>& work);
    Player Read(std::string_view playerID);

    Content& Tuning() { return Title; }
    Store& Stored() { return Data; }
    // The functions that have run to success, for any player.
    const std::set<std::string>& FunctionsServed() const { return Served; }
    const std::vector<Letter>& Outbox() const { return Mail.Letters; }
    void FailNextMail() { Mail.bFailsNext = true; }

private:
    class Link;

    // Seeded luck that can be made to roll low or high.
    struct LoadedDice : SeededRandom {
        using SeededRandom::SeededRandom;
        std::uint64_t Bits() override;

        EDice Dice = EDice::Fair;
    };

    // Keeps what it is given.
    struct KeptMail : Mailer {
        void Send(const Letter& letter) override {
            if (std::exchange(bFailsNext, false)) throw std::runtime_error{"made to fail"};
            Letters.push_back(letter);
        }

        std::vector<Letter> Letters;
        bool bFailsNext = false;
    };

    // An answer given in the server's place.
    struct Interception {
        std::string Call;
        backend::Response Answer;
        TimeSpan Delay{};
        bool bIsServed = false;
    };

    std::optional<Interception> TakeInterception(std::string_view path);

    Clock BaseTime;
    TimeSpan Skipped{};
    LoadedDice Luck;
    KeptMail Mail;
    Content Title;
    Store Data;
    std::set<std::string> Served;
    Service Calls;
    relay::Relay Rooms{[this] { return Now(); }};
    std::deque<Interception> Interceptions;
};

}  // namespace server
