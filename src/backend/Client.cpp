/*
 * Turns the game's calls into JSON POSTs, and the answers into typed values for the caller's
 * handlers. The public methods build a body and choose a reader, and Post sends the body and
 * applies the reader once the response arrives during Poll. A reader does not call the handler but
 * returns a closure that will, so an exception from the handler is not mistaken for an unreadable
 * answer. The logins share Login, which stores the ticket that later posts carry.
 */
#include "backend/Client.h"

#include <boost/json/serialize.hpp>

#include "backend/Socket.h"
#include "rules/Json.h"

namespace backend {
namespace {

using rules::Json;
using rules::JsonObject;
using rules::Member;
using rules::Require;
namespace Paths = rules::Paths;

constexpr int HTTP_OK = 200;

// A failure that is not in our own format comes from something in between, such as a proxy.
Error ReadError(const Response& response) {
    // No server has spoken here, so the transport's own words become the message.
    if (response.Status == Response::NO_ANSWER) return {EErrorCode::ServiceUnavailable, response.Body};
    // Each part falls back by itself. A status of 502 without an Error in its body becomes
    // ServiceUnavailable with the message "HTTP status 502" and no details.
    const Json error = Member<Json>(rules::Structure(Json(response.Body)), "Error").value_or(nullptr);
    return {Member<EErrorCode>(error, "Code").value_or(EErrorCode::ServiceUnavailable),
            Member<std::string>(error, "Message").value_or("HTTP status " + std::to_string(response.Status)),
            Member<decltype(Error::Details)>(error, "Details").value_or(decltype(Error::Details){})};
}

// Packs a handler and its values into a closure that owns both, so they outlive the response they
// were read from. An empty handler is noticed only when the closure runs, which is why callers may
// pass {}.
template <class... T>
std::function<void()> Deliver(OnSuccess<T...> done, T... values) {
    return [done = std::move(done), ... values = std::move(values)] {
        if (done) done(values...);
    };
}

// For calls whose success says it all. The content is ignored, but Post still insists on a JSON
// object.
auto ReadNothing(OnSuccess<> done) {
    return [done = std::move(done)](const Json&) { return Deliver<>(done); };
}

// Require runs before the closure is made, so its DataError is thrown inside Post's try block and
// reaches the failure handler instead. The key is kept as a view until the answer comes, so it
// must be a literal or something else that lives that long.
template <class T>
auto ReadMember(std::string_view key, OnSuccess<T> done) {
    return [key, done = std::move(done)](const Json& answer) { return Deliver<T>(done, Require<T>(answer, key)); };
}

}  // namespace

Client::Client(std::unique_ptr<Transport> transport) : Carrier(std::move(transport)) {}

void Client::Poll() {
    Carrier->Poll();
}

void Client::LoginWithDevice(std::string_view deviceID, bool bCreate, OnSuccess<LoginResult> done, OnFailure failed) {
    Login(Paths::LOGIN_DEVICE, JsonObject({{"DeviceID", deviceID}, {"Create", bCreate}}), std::move(done),
          std::move(failed));
}

void Client::LoginWithUsername(std::string_view name, std::string_view password, OnSuccess<LoginResult> done,
                               OnFailure failed) {
    Login(Paths::LOGIN_USERNAME, JsonObject({{"Username", name}, {"Password", password}}), std::move(done),
          std::move(failed));
}

void Client::LoginWithEmail(std::string_view email, std::string_view password, OnSuccess<LoginResult> done,
                            OnFailure failed) {
    Login(Paths::LOGIN_EMAIL, JsonObject({{"Email", email}, {"Password", password}}), std::move(done),
          std::move(failed));
}

void Client::SendRecoveryEmail(std::string_view email, OnSuccess<> done, OnFailure failed) {
    Post(Paths::RECOVERY, JsonObject({{"Email", email}}), ReadNothing(std::move(done)), std::move(failed));
}

void Client::ForgetCredentials() {
    // Posted before the ticket is cleared, because Post copies the ticket into the request; the
    // other way round, the server would get an empty one. Nobody hears how it ends, but
    // PendingCalls counts it until it is answered.
    if (IsLoggedIn()) Post(Paths::LOGOUT, {}, ReadNothing({}), {});
    Ticket.clear();
}

void Client::SetDisplayName(std::string_view name, OnSuccess<> done, OnFailure failed) {
    Post(Paths::DISPLAY_NAME, JsonObject({{"Name", name}}), ReadNothing(std::move(done)), std::move(failed));
}

void Client::AddUsernamePassword(std::string_view name, std::string_view email, std::string_view password,
                                 OnSuccess<> done, OnFailure failed) {
    Post(Paths::CREDENTIALS, JsonObject({{"Username", name}, {"Email", email}, {"Password", password}}),
         ReadNothing(std::move(done)), std::move(failed));
}

void Client::UnlinkDevice(std::string_view deviceID, OnSuccess<> done, OnFailure failed) {
    Post(Paths::UNLINK_DEVICE, JsonObject({{"DeviceID", deviceID}}), ReadNothing(std::move(done)), std::move(failed));
}

void Client::SetContactEmail(std::string_view email, OnSuccess<> done, OnFailure failed) {
    Post(Paths::CONTACT_EMAIL, JsonObject({{"Email", email}}), ReadNothing(std::move(done)), std::move(failed));
}

void Client::SetLanguage(std::string_view code, OnSuccess<> done, OnFailure failed) {
    Post(Paths::LANGUAGE, JsonObject({{"Language", code}}), ReadNothing(std::move(done)), std::move(failed));
}

void Client::GetTags(OnSuccess<std::vector<std::string>> done, OnFailure failed) {
    // The empty object still goes out as "{}", so the body is valid JSON even without arguments.
    Post(Paths::TAGS, {}, ReadMember("Tags", std::move(done)), std::move(failed));
}

void Client::FindPlayer(std::string_view displayName, OnSuccess<std::string> done, OnFailure failed) {
    Post(Paths::LOOKUP, JsonObject({{"Name", displayName}}), ReadMember("PlayerID", std::move(done)),
         std::move(failed));
}

void Client::GetRealtimeToken(OnSuccess<std::string> done, OnFailure failed) {
    Post(Paths::REALTIME_TOKEN, {}, ReadMember("Token", std::move(done)), std::move(failed));
}

// Goes around Post: the given token takes the place of the login ticket, and PendingCalls does not
// count the socket.
std::unique_ptr<Socket> Client::OpenRealtime(std::string_view region, std::string_view playerID, std::string token,
                                             std::optional<int> heard) {
    return Carrier->Open({rules::realtime::Target(region, playerID, heard), std::move(token)});
}

void Client::GetCatalog(std::string_view version, OnSuccess<std::vector<rules::CatalogItem>> done, OnFailure failed) {
    Post(Paths::CATALOG, JsonObject({{"Version", version}}), ReadMember("Items", std::move(done)), std::move(failed));
}

void Client::GetNews(OnSuccess<std::vector<rules::NewsItem>> done, OnFailure failed) {
    Post(Paths::NEWS, {}, ReadMember("News", std::move(done)), std::move(failed));
}

void Client::GetLeaderboard(std::string_view statistic, int start, int count,
                            OnSuccess<std::vector<rules::LeaderboardEntry>> done, OnFailure failed) {
    Post(Paths::LEADERBOARD, JsonObject({{"Statistic", statistic}, {"Start", start}, {"Count", count}}),
         ReadMember("Entries", std::move(done)), std::move(failed));
}

void Client::GetLeaderboardAroundPlayer(std::string_view statistic, int count,
                                        OnSuccess<std::vector<rules::LeaderboardEntry>> done, OnFailure failed) {
    Post(Paths::LEADERBOARD_AROUND, JsonObject({{"Statistic", statistic}, {"Count", count}}),
         ReadMember("Entries", std::move(done)), std::move(failed));
}

void Client::SendTelemetry(const rules::TelemetryEvent& event) {
    // With both handlers empty, a failure to deliver the event goes unnoticed by the game.
    Post(Paths::TELEMETRY, JsonObject({{"Events", std::vector{event}}}), ReadNothing({}), {});
}

void Client::CallFunction(const FunctionRequest& request, OnSuccess<FunctionResult> done, OnFailure failed) {
    const auto body =
        JsonObject({{"Arguments", request.Arguments}, {"Revision", request.Revision}, {"LogEvent", request.bLogEvent}});
    // Result is optional here, unlike what ReadMember reads. A script that broke down therefore
    // still reaches done, with a null Result and its ScriptError, while failed is left for calls
    // that did not get through or could not be read.
    const auto read = [done = std::move(done)](const Json& answer) {
        return Deliver<FunctionResult>(done, {Member<Json>(answer, "Result").value_or(nullptr),
                                              Member<rules::ScriptError>(answer, "ScriptError")});
    };
    // The function's name travels in the path, not in the body.
    Post(std::string{Paths::FUNCTIONS} + request.Name, body, read, std::move(failed));
}

void Client::Login(std::string_view path, const boost::json::object& body, OnSuccess<LoginResult> done,
                   OnFailure failed) {
    // Ticket is assigned only after all three members have been read, so an unreadable answer
    // leaves the earlier ticket in place. It is set before done runs, so calls made from that
    // handler already carry it.
    const auto read = [this, done = std::move(done)](const Json& answer) {
        LoginResult result{Require<std::string>(answer, "PlayerID"), Require<rules::PlayerInfo>(answer, "Info")};
        Ticket = Require<std::string>(answer, "Ticket");
        return Deliver<LoginResult>(done, std::move(result));
    };
    Post(path, body, read, std::move(failed));
}

// The handler may hold `this`: only our own transport calls it, and only from Poll.
void Client::Post(std::string_view path, const boost::json::object& body, Reader read, OnFailure failed) {
    const auto interpret = [read = std::move(read), failed = std::move(failed)](const Response& response) {
        if (response.Status != HTTP_OK) return Deliver<Error>(failed, ReadError(response));
        try {
            const Json answer = rules::Structure(Json(response.Body));
            // The readers look up members by name, so a list or a bare value such as 3 is refused
            // here for all of them.
            if (!answer.is_object()) throw rules::DataError("body");
            return read(answer);
        } catch (const rules::DataError& error) {
            return Deliver<Error>(failed, {EErrorCode::UnreadableAnswer, std::string{"Cannot read: "} + error.what()});
        }
    };
    // Raised once for each request and lowered once for each answer. The two balance because a
    // transport answers every request exactly once, even when the server cannot be reached.
    ++Pending;
    // The request takes a copy of the ticket as it is now, so a later login or logout does not
    // change what was sent.
    Carrier->Send({std::string{path}, Ticket, boost::json::serialize(body)},
                  [this, interpret](const Response& response) {
                      // Lowered before the handler runs, so a handler that asks for PendingCalls
                      // no longer finds its own call among them, and one that throws leaves the
                      // count right.
                      --Pending;
                      interpret(response)();
                  });
}

}  // namespace backend
