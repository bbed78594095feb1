/*
 * Keeps, on the tracked player's own record, a list of who paid to find them. RecordTracking
 * writes it for the target, and RecentTrackers reads it for the caller.
 */
#include "server/functions/computer/Tracker.h"

namespace server {
namespace {

// Somebody who paid to have the player found.
struct Client {
    std::string ID;
    DateTime Time;
};
BOOST_DESCRIBE_STRUCT(Client, (), (ID, Time))

// Each is listed once, the newest first.
struct TrackedBy {
    static constexpr std::string_view KEY = "TrackedBy";

    std::vector<Client> Clients;
};
BOOST_DESCRIBE_STRUCT(TrackedBy, (), (Clients))

}  // namespace

void RecordTracking(const Call& call, Player& target) {
    std::vector<Client> clients = target.Recall<TrackedBy>().value_or(TrackedBy{}).Clients;
    // Taking out the caller's earlier entry before adding the new one moves them to the front
    // without a duplicate.
    std::erase_if(clients, [&](const Client& client) { return client.ID == call.Player.ID; });
    clients.insert(clients.begin(), {call.Player.ID, call.Now});
    // The list grows by at most one per call, so removing one entry, the oldest, is enough.
    if (std::ssize(clients) > call.Content.Get<TrackerTuning>().NamesKept) clients.pop_back();
    target.Remember(TrackedBy{std::move(clients)});
}

std::vector<std::string> RecentTrackers(const Call& call) {
    const DateTime oldest = call.Now - std::chrono::days{call.Content.Get<TrackerTuning>().DaysKept};
    const TrackedBy tracked = call.Player.Recall<TrackedBy>().value_or(TrackedBy{});
    std::vector<std::string> ids;
    for (const Client& client : tracked.Clients) {
        // An entry exactly DaysKept days old is already left out.
        if (client.Time > oldest) ids.push_back(client.ID);
    }
    return ids;
}

}  // namespace server
