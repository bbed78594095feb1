#include "server/accounts/Recovery.h"

#include <fmt/format.h>

#include "rules/AccountRules.h"
#include "server/accounts/Login.h"
#include "server/accounts/Validation.h"
#include "server/core/Secrets.h"
#include "server/http/ApiError.h"
#include "server/http/Form.h"

namespace server {
namespace {

constexpr std::chrono::minutes LINK_LIFETIME{60};

constexpr std::string_view LETTER = R"(Hello {},

To choose a new password for Brackenfold, open this link within {} minutes. It works once.

{}{}?token={}

If you did not ask for this, ignore this message: your password stays as it is.
)";

constexpr std::string_view PAGE = R"(<!doctype html>
<html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
<title>Brackenfold</title>
<style>
body {{ font: 1.1rem/1.5 Lato, sans-serif; background: #171a24; color: #eee; max-width: 24rem; margin: 15vh auto; }}
input, button {{ font: inherit; box-sizing: border-box; width: 100%; padding: .6rem; margin: .3rem 0; border: 0; }}
button {{ background: #f2b632; font-weight: bold; }}
</style>
<h1>Brackenfold</h1>
<p>{}</p>
{}
</html>
)";

constexpr std::string_view FORM = R"(<form method="post" action="reset">
<input type="hidden" name="token" value="{}">
<input type="password" name="password" aria-label="New password" autocomplete="new-password" minlength="6"
 maxlength="100" required autofocus>
<button>Change password</button>
</form>)";

HttpResponse Page(EHttpStatus status, std::string_view message, std::string_view form = {}) {
    return {status, fmt::format(PAGE, message, form), "text/html; charset=utf-8"};
}

// Only for a token that has been found valid: then it is our own hexadecimal text, and needs no escaping.
HttpResponse FormPage(EHttpStatus status, std::string_view token) {
    return Page(status, "Choose a new password of 6 to 100 characters.", fmt::format(FORM, token));
}

HttpResponse DeadLinkPage() {
    return Page(EHttpStatus::NotFound, "This link has expired or has been used. Ask for a new one in the game.");
}

std::optional<std::string> FindOwner(Context& context, std::string_view token) {
    return context.Data.Tokens.FindOwner(ETokenKind::Recovery, token, context.Now());
}

// Whoever knew the old password or held the linked device is shut out, and every link that was sent is spent.
HttpResponse ChangePassword(Context& context, std::string_view token, const std::string& hash, const Peer& peer) {
    const auto owner = FindOwner(context, token);
    if (!owner) return DeadLinkPage();
    Account account = context.Data.Accounts.Find(*owner).value();
    account.PasswordHash = hash;
    account.DeviceHash.clear();
    context.Data.Accounts.Save(account);
    context.Data.Tokens.RevokeAll(account.ID);
    RememberAddress(context, account, peer);
    return Page(EHttpStatus::Ok, "Your password has been changed, and every device logged out. Log in with it now.");
}

}  // namespace

Outcome SendRecoveryEmail(Context& context, Exchange& exchange) {
    const std::string email = exchange.Body.Text("Email");
    const Peer& peer = exchange.Request.Peer;
    context.Attempts.Count(peer, {{Limits::RECOVERIES_FROM_ADDRESS, peer.Network}}, exchange.Now);
    const auto account = context.Data.Accounts.FindByEmail(email);
    if (!account) throw ApiError{EErrorCode::InvalidEmailAddress, "No account has this address."};
    // Whoever is sent nothing may ask again, so neither a full queue nor a failed mail counts.
    const Seats::Seat seat = QueueUp(context, exchange);
    const std::vector<Quota> quotas{{Limits::RECOVERIES_OF_ACCOUNT, account->ID}};
    context.Attempts.Count(peer, quotas, exchange.Now);

    const std::string token =
        context.Data.Tokens.Issue(ETokenKind::Recovery, account->ID, exchange.Now + LINK_LIFETIME);
    Letter letter{account->Email, "Your Brackenfold password",
                  fmt::format(LETTER, account->Username, LINK_LIFETIME.count(), context.PublicUrl,
                              rules::Paths::RESET_FORM, token)};
    const auto send = [=, &context, letter = std::move(letter)]() -> Step {
        try {
            context.Mail.Send(letter);
            return [] { return Answer(); };
        } catch (...) {
            return [=, &context, fault = std::current_exception()]() -> Outcome {
                context.Attempts.Forgive(peer, quotas);
                std::rethrow_exception(fault);
            };
        }
    };
    return Detour{send, seat};
}

Outcome ShowResetForm(Context& context, Exchange& exchange) {
    const std::string_view target = exchange.Request.Target;
    const std::string token = FormValue(target.substr(target.find('?') + 1), "token");
    return FindOwner(context, token) ? FormPage(EHttpStatus::Ok, token) : DeadLinkPage();
}

Outcome ResetPassword(Context& context, Exchange& exchange) {
    const std::string token = FormValue(exchange.Request.Body, "token");
    const std::string password = FormValue(exchange.Request.Body, "password");
    if (!FindOwner(context, token)) return DeadLinkPage();
    if (!IsPassword(password)) return FormPage(EHttpStatus::BadRequest, token);
    return Detour{[=, &context, peer = exchange.Request.Peer]() -> Step {
        return [=, &context, hash = HashPassword(password)] { return ChangePassword(context, token, hash, peer); };
    }};
}

}  // namespace server
