#pragma once

#include <boost/json/value.hpp>
#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "backend/Transport.h"
#include "rules/Protocol.h"

namespace backend {

using rules::EErrorCode;

// A failed call. A server that cannot be reached, or that stays silent, is ServiceUnavailable.
struct Error {
    EErrorCode Code = EErrorCode::ServiceUnavailable;
    std::string Message;
    // For AccountBanned: each ban's reason, with its end as "yyyy-MM-ddTHH:mm:ss" in UTC or as "Indefinite".
    std::map<std::string, std::vector<std::string>> Details;
};

// An accepted login.
struct LoginResult {
    std::string PlayerID;
    rules::PlayerInfo Info;
};

// A call of a server function. Without a revision the server runs its latest.
struct FunctionRequest {
    std::string Name;
    boost::json::object Arguments;
    std::optional<int> Revision;
    bool bLogEvent = false;
};

// What a server function answered. Result is null when it broke down, and ScriptError then says how.
struct FunctionResult {
    boost::json::value Result;
    std::optional<rules::ScriptError> ScriptError;
};

template <class... T>
using OnSuccess = std::function<void(const T&...)>;
using OnFailure = std::function<void(const Error&)>;

// Every call that the game makes to its server. A call returns at once, and exactly one of its two handlers runs
// from a later Poll. Either handler may be empty.
class Client {
public:
    explicit Client(std::unique_ptr<Transport> transport);

    // Runs the handlers of the calls that have been answered. Called once a frame.
    void Poll();
    // How many calls still wait for their handler.
    int PendingCalls() const { return Pending; }

    void LoginWithDevice(std::string_view deviceID, bool bCreate, OnSuccess<LoginResult> done, OnFailure failed);
    void LoginWithUsername(std::string_view name, std::string_view password, OnSuccess<LoginResult> done,
                           OnFailure failed);
    void LoginWithEmail(std::string_view email, std::string_view password, OnSuccess<LoginResult> done,
                        OnFailure failed);
    void SendRecoveryEmail(std::string_view email, OnSuccess<> done, OnFailure failed);
    // Forgets the ticket at once, and tells the server to do the same.
    void ForgetCredentials();
    bool IsLoggedIn() const { return !Ticket.empty(); }

    void SetDisplayName(std::string_view name, OnSuccess<> done, OnFailure failed);
    void AddUsernamePassword(std::string_view name, std::string_view email, std::string_view password, OnSuccess<> done,
                             OnFailure failed);
    void UnlinkDevice(std::string_view deviceID, OnSuccess<> done, OnFailure failed);
    void SetContactEmail(std::string_view email, OnSuccess<> done, OnFailure failed);
    void SetLanguage(std::string_view code, OnSuccess<> done, OnFailure failed);
    // Each tag comes as "title.<title id>.<name>".
    void GetTags(OnSuccess<std::vector<std::string>> done, OnFailure failed);
    // Answers with the id of the player of that display name.
    void FindPlayer(std::string_view displayName, OnSuccess<std::string> done, OnFailure failed);
    void GetRealtimeToken(OnSuccess<std::string> done, OnFailure failed);
    // For a RealtimeClient.
    std::unique_ptr<Socket> OpenRealtime(std::string_view region, std::string_view playerID, std::string token,
                                         std::optional<int> heard = {});

    void GetCatalog(std::string_view version, OnSuccess<std::vector<rules::CatalogItem>> done, OnFailure failed);
    // Newest first.
    void GetNews(OnSuccess<std::vector<rules::NewsItem>> done, OnFailure failed);
    void GetLeaderboard(std::string_view statistic, int start, int count,
                        OnSuccess<std::vector<rules::LeaderboardEntry>> done, OnFailure failed);
    // Empty when the player has no value on that leaderboard.
    void GetLeaderboardAroundPlayer(std::string_view statistic, int count,
                                    OnSuccess<std::vector<rules::LeaderboardEntry>> done, OnFailure failed);
    void SendTelemetry(const rules::TelemetryEvent& event);

    void CallFunction(const FunctionRequest& request, OnSuccess<FunctionResult> done, OnFailure failed);

private:
    // Reads an answer, throwing if it cannot, and returns what is then to be done with it.
    using Reader = std::function<std::function<void()>(const boost::json::value&)>;

    void Post(std::string_view path, const boost::json::object& body, Reader read, OnFailure failed);
    void Login(std::string_view path, const boost::json::object& body, OnSuccess<LoginResult> done, OnFailure failed);

    std::unique_ptr<Transport> Carrier;
    std::string Ticket;
    int Pending = 0;
};

}  // namespace backend
