#pragma once

#include <memory>
#include <optional>
#include <set>
#include <string>
#include <utility>
#include <vector>

#include "backend/Transport.h"
#include "playtest/driver/Saboteur.h"

namespace playtest {

// What lies between the game and its server in a play-through. It can be slow or faulty, and it overhears who logs in
// and what the game reports to telemetry.
class Wire {
public:
    // The game's end of it, which must not outlive the wire.
    std::unique_ptr<backend::Transport> Connect(std::unique_ptr<backend::Transport> server);

    // Every answer comes so many seconds late.
    void SetLatency(double seconds) { Latency = seconds; }
    // While there is a saboteur, the game may report whatever it likes.
    void Sabotage(std::optional<Saboteur> saboteur) { Spoiler = saboteur; }
    bool IsSabotaged() const { return Spoiler.has_value(); }
    // Whether the running game has been sent a spoiled catalog.
    bool HasSpoiledCatalog() const { return bHasSpoiledCatalog; }
    // The connection to the relay is lost for so long, or for good: the relay then knows nothing of the player any
    // more.
    void CutRelay(std::optional<double> seconds);
    bool IsQuiet() const { return Underway == 0; }
    // Of the player who logged in last; empty before that.
    const std::string& PlayerID() const { return LoggedIn; }
    // The last part of each path, such as a function's name.
    const std::set<std::string>& CallsMade() const { return Called; }

    // Lets one report pass, for a fault that was brought about on purpose.
    void ExcuseReport() { ++ExcusedReports; }
    // Lets every report of that popup pass, for a refusal that other players can bring about.
    void ExcuseReportsOf(std::string_view popup) { ExcusedPopups.emplace(popup); }
    std::vector<std::string> TakeReports() { return std::exchange(Reports, {}); }

private:
    class End;
    class RelayEnd;

    void Overhear(const backend::Request& request, const backend::Response& response);

    std::optional<Saboteur> Spoiler;
    std::set<std::string> Called;
    std::vector<std::string> Reports;
    std::string LoggedIn;
    double Latency = 0;
    int Underway = 0;
    int ExcusedReports = 0;
    std::set<std::string> ExcusedPopups;
    int RelayCuts = 0;
    double RelayIsBackAt = 0;
    bool bIsSeatLost = false;
    bool bHasSpoiledCatalog = false;
};

}  // namespace playtest
