#include "server/accounts/Profile.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "rules/AccountRules.h"
#include "server/accounts/Validation.h"
#include "server/core/Secrets.h"
#include "server/http/ApiError.h"
#include "server/runner/Workspace.h"
#include "strings/UserTags.h"

namespace server {
namespace {

constexpr std::string_view TITLE_ID = "Brackenfold";
constexpr std::chrono::hours REALTIME_TOKEN_LIFETIME{24};
constexpr std::array<std::string_view, 6> LANGUAGES{"en", "fr", "pt", "es", "tr", "it"};

std::string ReadEmail(const Fields& body) {
    std::string email = body.Text("Email");
    if (!IsEmailAddress(email)) throw ApiError{EErrorCode::InvalidEmailAddress, "This is not an e-mail address."};
    return email;
}

// The caller's account as it stands now, provided that it can take these credentials.
Account ClaimCredentials(AccountTable& accounts, const std::string& id, const std::string& username,
                         const std::string& email) {
    auto account = accounts.Find(id);
    if (!account) throw ApiError{EErrorCode::AccountNotFound, "The account is gone."};
    if (!account->Username.empty()) {
        throw ApiError{EErrorCode::AccountAlreadyLinked, "The account already has a user name."};
    }
    if (accounts.FindByEmail(email)) throw ApiError{EErrorCode::EmailAddressNotAvailable, "This address is in use."};
    const auto namesake = accounts.FindByDisplayName(username);
    if (accounts.FindByUsername(username) || (namesake && namesake->ID != id)) {
        throw ApiError{EErrorCode::UsernameNotAvailable, "This user name is taken."};
    }
    account->Username = username;
    account->Email = email;
    return *std::move(account);
}

}  // namespace

// The game offers the display name as the user name later on, so another's user name is taken too.
Outcome SetDisplayName(Context& context, Exchange& exchange) {
    const std::string name = exchange.Body.Text("Name");
    if (!IsCharacterName(name)) throw ApiError{EErrorCode::InvalidParams, "A name is 3 to 25 letters and digits."};
    AccountTable& accounts = context.Data.Accounts;
    for (const auto& holder : {accounts.FindByDisplayName(name), accounts.FindByUsername(name)}) {
        if (holder && holder->ID != exchange.Caller.ID) {
            throw ApiError{EErrorCode::NameNotAvailable, "This name is taken."};
        }
    }
    // Others know a character by its name, so only one that is still being made, or has none, may take one.
    const std::string& current = exchange.Caller.DisplayName;
    if (!current.empty() && current != name && Workspace{context.Data}.PlayerOf(exchange.Caller).bIsCreated) {
        throw ApiError{EErrorCode::InvalidParams, "A character keeps its name."};
    }
    exchange.Caller.DisplayName = name;
    accounts.Save(exchange.Caller);
    return Answer();
}

Outcome AddUsernamePassword(Context& context, Exchange& exchange) {
    const std::string username = exchange.Body.Text("Username");
    const std::string password = exchange.Body.Text("Password", MAX_PASSWORD_BYTES);
    const std::string email = ReadEmail(exchange.Body);
    if (!IsCharacterName(username)) {
        throw ApiError{EErrorCode::InvalidUsername, "A user name is 3 to 25 letters and digits."};
    }
    if (!IsPassword(password)) throw ApiError{EErrorCode::InvalidPassword, "A password is 6 to 100 characters."};

    // Claimed once to spare a hopeless hash, and again after it, since others have not stood still.
    const std::string id = ClaimCredentials(context.Data.Accounts, exchange.Caller.ID, username, email).ID;
    // The seat comes first: what a full queue refuses must not count.
    const Seats::Seat seat = QueueUp(context, exchange);
    context.Attempts.Count(exchange.Request.Peer, {{Limits::CREDENTIALS_OF_PLAYER, id}}, exchange.Now);
    const auto hashPassword = [=, &context]() -> Step {
        return [=, &context, hash = HashPassword(password)] {
            Account account = ClaimCredentials(context.Data.Accounts, id, username, email);
            account.PasswordHash = hash;
            context.Data.Accounts.Save(account);
            return Answer();
        };
    };
    return Detour{hashPassword, seat};
}

Outcome UnlinkDevice(Context& context, Exchange& exchange) {
    Account& account = exchange.Caller;
    if (Fingerprint(exchange.Body.Text("DeviceID")) != account.DeviceHash) {
        throw ApiError{EErrorCode::InvalidParams, "This device is not linked to the account."};
    }
    if (account.Username.empty()) throw ApiError{EErrorCode::LastLoginMethod, "There would be no way to log in."};
    account.DeviceHash.clear();
    context.Data.Accounts.Save(account);
    return Answer();
}

Outcome SetContactEmail(Context& context, Exchange& exchange) {
    exchange.Caller.ContactEmail = ReadEmail(exchange.Body);
    context.Data.Accounts.Save(exchange.Caller);
    return Answer();
}

Outcome SetLanguage(Context& context, Exchange& exchange) {
    exchange.Caller.Language = exchange.Body.Text("Language");
    if (std::ranges::find(LANGUAGES, exchange.Caller.Language) == LANGUAGES.end()) throw BadField{"Language"};
    context.Data.Accounts.Save(exchange.Caller);
    return Answer();
}

// Tags are not stored: they follow from the character and the account, and so cannot disagree with them.
Outcome GetTags(Context& context, Exchange& exchange) {
    boost::json::array tags;
    const auto add = [&tags](std::string_view name) { tags.emplace_back(fmt::format("title.{}.{}", TITLE_ID, name)); };
    const EGender gender = Workspace{context.Data}.PlayerOf(exchange.Caller).Gender;
    if (gender == EGender::Male) add(UserTags::Male);
    if (gender == EGender::Female) add(UserTags::Female);
    if (exchange.Caller.DeleteAt) add(UserTags::Delete);
    return Answer({{"Tags", std::move(tags)}});
}

Outcome LookUpPlayer(Context& context, Exchange& exchange) {
    const auto account = context.Data.Accounts.FindByDisplayName(exchange.Body.Text("Name"));
    if (!account) throw ApiError{EErrorCode::AccountNotFound, "Nobody has this name."};
    return Answer({{"PlayerID", account->ID}, {"DisplayName", account->DisplayName}});
}

Outcome GetRealtimeToken(Context& context, Exchange& exchange) {
    const DateTime expiry = exchange.Now + REALTIME_TOKEN_LIFETIME;
    return Answer({{"Token", context.Data.Tokens.Issue(ETokenKind::Realtime, exchange.Caller.ID, expiry)}});
}

}  // namespace server
