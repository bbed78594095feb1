#pragma once

#include <deque>
#include <memory>
#include <string>
#include <vector>

#include "backend/Transport.h"

namespace playtest {

// What lies between the game and its server in a play-through. It can be slow, answer in the server's place, and
// overhear the game's reports to telemetry.
class Wire {
public:
    using Exchange = std::function<backend::Response(const backend::Request&)>;

    explicit Wire(Exchange server) : Server(std::move(server)) {}

    // The game's end of it, which must not outlive the wire.
    std::unique_ptr<backend::Transport> Connect();

    // An answer comes in the frame after its call, and so many frames later still.
    void SetLatency(int frames) { Latency = frames; }
    bool IsQuiet() const { return Underway == 0; }

    // The next call of that function, or of a path that ends so, never reaches the server. "any" is the next function.
    // The game may report each such answer once.
    void FailNext(std::string call);
    void AnswerNext(std::string call, std::string resultJson);
    // A call for which an answer is still held ready, if there is one.
    const std::string* AwaitedCall() const { return Forgeries.empty() ? nullptr : &Forgeries.front().Call; }

    // Of the player who logged in last; empty before that.
    const std::string& PlayerID() const { return LoggedIn; }

    // Reports that the game had no excuse for.
    std::vector<std::string> Reports;

private:
    class End;

    struct Forgery {
        std::string Call;
        backend::Response Answer;
    };

    backend::Response Carry(const backend::Request& request);

    Exchange Server;
    std::deque<Forgery> Forgeries;
    std::string LoggedIn;
    int Latency = 0;
    int Underway = 0;
    int ExcusedReports = 0;
};

}  // namespace playtest
