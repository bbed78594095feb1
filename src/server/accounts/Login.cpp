#include "server/accounts/Login.h"

#include <fmt/chrono.h>

#include "rules/Json.h"
#include "server/accounts/PlayerInfo.h"
#include "server/accounts/Validation.h"
#include "server/core/Secrets.h"
#include "server/http/ApiError.h"
#include "strings/Formats.h"

namespace server {
namespace {

constexpr std::chrono::days TICKET_LIFETIME{30};
constexpr std::string_view BEARER = "Bearer ";
constexpr int FAILURES_PER_ACCOUNT = 10;
// Many players can share one address, and each new player's first quick start fails.
constexpr int FAILURES_PER_PEER = 200;

std::string PeerKey(const Exchange& exchange) {
    return "login from " + exchange.Request.Peer;
}

void RefuseIfBanned(const Account& account, DateTime now) {
    if (!account.IsBanned(now)) return;
    const std::string end =
        account.BannedUntil == Account::FOREVER
            ? std::string{Formats::InfiniteTime}
            : fmt::format("{:%FT%T}", fmt::gmtime(std::chrono::system_clock::to_time_t(account.BannedUntil)));
    throw ApiError{EErrorCode::AccountBanned, "This account is banned.",
                   JsonObject({{account.BanReason, std::vector{end}}})};
}

HttpResponse Admit(Context& context, const Account& account) {
    const DateTime now = context.Now();
    RefuseIfBanned(account, now);
    return Answer({{"PlayerID", account.ID},
                   {"Ticket", context.Data.Tokens.Issue(ETokenKind::Ticket, account.ID, now + TICKET_LIFETIME)},
                   {"Info", rules::ToJson(GatherPlayerInfo(context, account, now))}});
}

Outcome LoginWithPassword(Context& context, Exchange& exchange, const std::optional<Account>& claimed,
                          EErrorCode wrongPassword) {
    const std::string password = exchange.Body.Text("Password", MAX_PASSWORD_BYTES);
    const std::string peerKey = PeerKey(exchange);
    context.Attempts.Count(peerKey, FAILURES_PER_PEER, exchange.Now);
    if (!claimed) throw ApiError{EErrorCode::AccountNotFound, "There is no such account."};
    const std::string accountKey = "login to " + claimed->ID;
    context.Attempts.Count(accountKey, FAILURES_PER_ACCOUNT, exchange.Now);

    return Detour{[=, &context]() -> Step {
        const bool bMatches = VerifyPassword(claimed->PasswordHash, password);
        return [=, &context] {
            // The password may have been reset, or the account erased, in the meantime.
            const auto account = context.Data.Accounts.Find(claimed->ID);
            if (!bMatches || !account || account->PasswordHash != claimed->PasswordHash) {
                throw ApiError{wrongPassword, "The password does not match."};
            }
            context.Attempts.Forgive(peerKey);
            context.Attempts.Forgive(accountKey);
            return Admit(context, *account);
        };
    }};
}

}  // namespace

void Authenticate(Context& context, Exchange& exchange) {
    const std::string_view header = exchange.Request.Authorization;
    if (!header.starts_with(BEARER)) throw ApiError{EErrorCode::NotAuthenticated, "This call needs a ticket."};
    exchange.Ticket = header.substr(BEARER.size());
    const auto owner = context.Data.Tokens.FindOwner(ETokenKind::Ticket, exchange.Ticket, exchange.Now);
    if (!owner) throw ApiError{EErrorCode::NotAuthenticated, "The ticket is unknown or has expired."};
    exchange.Caller = context.Data.Accounts.Find(*owner).value();
    RefuseIfBanned(exchange.Caller, exchange.Now);
}

Outcome LoginWithDevice(Context& context, Exchange& exchange) {
    const std::string deviceID = exchange.Body.Text("DeviceID");
    const bool bCreate = exchange.Body.Has("Create") && exchange.Body.Flag("Create");
    if (deviceID.empty()) throw BadField{"DeviceID"};

    context.Attempts.Count(PeerKey(exchange), FAILURES_PER_PEER, exchange.Now);
    const std::string deviceHash = Fingerprint(deviceID);
    const auto account = context.Data.Accounts.FindByDevice(deviceHash);
    if (!account && !bCreate) throw ApiError{EErrorCode::AccountNotFound, "This device has no account."};
    context.Attempts.Forgive(PeerKey(exchange));
    return Admit(context, account ? *account : context.Data.Accounts.Create(deviceHash, exchange.Now));
}

Outcome LoginWithUsername(Context& context, Exchange& exchange) {
    const auto account = context.Data.Accounts.FindByUsername(exchange.Body.Text("Username"));
    return LoginWithPassword(context, exchange, account, EErrorCode::InvalidUsernameOrPassword);
}

Outcome LoginWithEmail(Context& context, Exchange& exchange) {
    const auto account = context.Data.Accounts.FindByEmail(exchange.Body.Text("Email"));
    return LoginWithPassword(context, exchange, account, EErrorCode::InvalidEmailOrPassword);
}

Outcome Logout(Context& context, Exchange& exchange) {
    context.Data.Tokens.Revoke(exchange.Ticket);
    return Answer();
}

}  // namespace server
