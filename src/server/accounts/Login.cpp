/*
 * Logs players in and checks the tickets of their later calls. Every login that succeeds ends in
 * Admit, which issues a ticket and answers with the player's info. A known or new device gets
 * there directly, while a username or an email first leads through the queue, the guess quotas and
 * a password check that runs as a Detour. Authenticate leaves the ticket and its owner's account
 * in the Exchange, and Logout relies on finding the ticket there.
 */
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

// Counted from the last accepted call rather than from the login, since Authenticate moves the end
// forward.
constexpr std::chrono::days TICKET_LIFETIME{30};
// A ticket in use is prolonged no more often than this, which spares most calls the write.
constexpr std::chrono::minutes PROLONGING_PERIOD{1};
constexpr std::chrono::days ADDRESS_LIFETIME{90};
constexpr std::string_view BEARER = "Bearer ";

// RememberAddress stores this text and GuessQuotas looks it up, so both must build it here. It
// names the account too, so an address known for one account is still strange to another.
std::string AddressToken(const Account& account, const Peer& peer) {
    return account.ID + " at " + peer.Network;
}

// Strangers can use up only what strangers may guess: the owner's addresses have their own allowance. The hash in the
// subject makes a new password start afresh.
std::vector<Quota> GuessQuotas(Context& context, const Exchange& exchange, const std::optional<Account>& account) {
    const Peer& peer = exchange.Request.Peer;
    const Quota fromAddress{Limits::GUESSES_FROM_ADDRESS, peer.Network};
    // A name without an account still costs the address a guess.
    if (!account) return {fromAddress};
    const std::string password = account->ID + Fingerprint(account->PasswordHash);
    const Quota fromHere{Limits::GUESSES_AT_ACCOUNT_FROM_ADDRESS, password + peer.Network};
    if (context.Data.Tokens.FindOwner(ETokenKind::Address, AddressToken(*account, peer), exchange.Now))
        return {fromHere};
    // From an unknown address one guess counts three times: for this address at this account, for
    // this address at all accounts, and for this account from all addresses.
    return {fromHere, fromAddress, {Limits::GUESSES_AT_ACCOUNT, password}};
}

void RefuseIfBanned(const Account& account, DateTime now) {
    if (!account.IsBanned(now)) return;
    // The end is given in UTC, in the form 2030-01-31T18:00:00, or as a fixed text if the ban has
    // none.
    const std::string end =
        account.BannedUntil == Account::FOREVER
            ? std::string{Formats::InfiniteTime}
            : fmt::format("{:%FT%T}", fmt::gmtime(std::chrono::system_clock::to_time_t(account.BannedUntil)));
    throw ApiError{EErrorCode::AccountBanned, "This account is banned.",
                   JsonObject({{account.BanReason, std::vector{end}}})};
}

// Reads the clock anew instead of taking the exchange's time, because a password login arrives
// here only after its wait and its check.
HttpResponse Admit(Context& context, const Account& account, const Peer& peer) {
    const DateTime now = context.Now();
    context.Attempts.Count(peer, {{Limits::CALLS_OF_PLAYER, account.ID}}, now);
    // Comes before the next two steps, so a banned player neither gets a ticket nor has the
    // address remembered.
    RefuseIfBanned(account, now);
    RememberAddress(context, account, peer);
    return Answer({{"PlayerID", account.ID},
                   {"Ticket", context.Data.Tokens.Issue(ETokenKind::Ticket, account.ID, now + TICKET_LIFETIME)},
                   {"Info", rules::ToJson(GatherPlayerInfo(context, account, now))}});
}

Outcome LoginWithPassword(Context& context, Exchange& exchange, const std::optional<Account>& claimed,
                          EErrorCode wrongPassword) {
    const std::string password = exchange.Body.Text("Password", MAX_PASSWORD_BYTES);
    const Peer peer = exchange.Request.Peer;
    const std::vector<Quota> quotas = GuessQuotas(context, exchange, claimed);
    // The seat comes first: a guess that is never looked at must not count.
    const Seats::Seat seat = QueueUp(context, exchange);
    context.Attempts.Count(peer, quotas, exchange.Now);
    // Thrown only after the count, so that trying out names uses up guesses as well.
    if (!claimed) throw ApiError{EErrorCode::AccountNotFound, "There is no such account."};

    // Both steps run after this function has returned, so they hold copies of all they need. Only
    // the context is held by reference, and it must outlive them. This first step works on the
    // copies alone and leaves the store to the second.
    const auto verify = [=, &context]() -> Step {
        const bool bMatches = VerifyPassword(claimed->PasswordHash, password);
        return [=, &context] {
            // The password may have been reset, or the account erased, in the meantime.
            const auto account = context.Data.Accounts.Find(claimed->ID);
            // A changed hash counts as a miss even if the password matched, since the match was
            // with the old one.
            if (!bMatches || !account || account->PasswordHash != claimed->PasswordHash) {
                throw ApiError{wrongPassword, "The password does not match."};
            }
            // These must be the very quotas counted above. Built anew they could differ, for
            // instance if the address had become known in the meantime.
            context.Attempts.Forgive(peer, quotas);
            return Admit(context, *account, peer);
        };
    };
    return Detour{verify, seat};
}

void AuthenticateBy(ETokenKind kind, Context& context, Exchange& exchange) {
    const std::string_view header = exchange.Request.Authorization;
    if (!header.starts_with(BEARER)) throw ApiError{EErrorCode::NotAuthenticated, "This call needs a ticket."};
    exchange.Ticket = header.substr(BEARER.size());
    const auto owner = context.Data.Tokens.FindOwner(kind, exchange.Ticket, exchange.Now);
    if (!owner) throw ApiError{EErrorCode::NotAuthenticated, "The ticket is unknown or has expired."};
    // Counted by owner and not by ticket, so a player with several tickets has one allowance for
    // them all, the same that Admit counts against.
    context.Attempts.Count(exchange.Request.Peer, {{Limits::CALLS_OF_PLAYER, *owner}}, exchange.Now);
    // Takes for granted that a token's owner exists: value() throws if the account is gone while
    // its token remains.
    exchange.Caller = context.Data.Accounts.Find(*owner).value();
    // Checked at every call, so a ban also stops tickets issued before it.
    RefuseIfBanned(exchange.Caller, exchange.Now);
}

}  // namespace

void Authenticate(Context& context, Exchange& exchange) {
    AuthenticateBy(ETokenKind::Ticket, context, exchange);
    // Comes last, so a refused call prolongs nothing. A ticket used on day 10 is good until day
    // 40.
    context.Data.Tokens.Prolong(exchange.Ticket, exchange.Now + TICKET_LIFETIME, PROLONGING_PERIOD);
}

void AuthenticateForRealtime(Context& context, Exchange& exchange) {
    AuthenticateBy(ETokenKind::Realtime, context, exchange);
}

void RememberAddress(Context& context, const Account& account, const Peer& peer) {
    context.Data.Tokens.Keep(ETokenKind::Address, account.ID, AddressToken(account, peer),
                             context.Now() + ADDRESS_LIFETIME);
}

// Misses are not counted. A device's id is too long to guess, and every new player begins with one.
Outcome LoginWithDevice(Context& context, Exchange& exchange) {
    const std::string deviceID = exchange.Body.Text("DeviceID");
    const bool bCreate = exchange.Body.Has("Create") && exchange.Body.Flag("Create");
    // With an empty id, all devices that send none would share one account.
    if (deviceID.empty()) throw BadField{"DeviceID"};

    const Peer& peer = exchange.Request.Peer;
    const std::string deviceHash = Fingerprint(deviceID);
    if (const auto account = context.Data.Accounts.FindByDevice(deviceHash)) return Admit(context, *account, peer);
    if (!bCreate) throw ApiError{EErrorCode::AccountNotFound, "This device has no account."};
    // Only a new account is counted here, as a known device has been admitted above.
    context.Attempts.Count(peer, {{Limits::SIGN_UPS_FROM_ADDRESS, peer.Network}}, exchange.Now);
    return Admit(context, context.Data.Accounts.Create(deviceHash, exchange.Now), peer);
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
