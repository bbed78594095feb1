#include "server/accounts/Recovery.h"

#include <fmt/format.h>

#include "rules/AccountRules.h"
#include "server/accounts/Login.h"
#include "server/accounts/RecoveryTexts.h"
#include "server/accounts/Validation.h"
#include "server/core/Secrets.h"
#include "server/http/ApiError.h"
#include "server/http/Form.h"

namespace server {
namespace {

constexpr std::chrono::minutes LINK_LIFETIME{60};

constexpr std::string_view PAGE = R"(<!doctype html>
<html lang="{}"><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1">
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
<input type="hidden" name="language" value="{}">
<input type="password" name="password" aria-label="{}" autocomplete="new-password" minlength="6"
 maxlength="100" required autofocus>
<button>{}</button>
</form>)";

HttpResponse Page(EHttpStatus status, const RecoveryTexts& texts, std::string_view message,
                  std::string_view form = {}) {
    return {status, fmt::format(PAGE, texts.Language, message, form), "text/html; charset=utf-8"};
}

// Only for a token that has been found valid: then it is our own hexadecimal text, and needs no escaping.
HttpResponse FormPage(EHttpStatus status, const RecoveryTexts& texts, std::string_view token) {
    return Page(status, texts, texts.ChoosePassword,
                fmt::format(FORM, token, texts.Language, texts.NewPassword, texts.ChangePassword));
}

HttpResponse DeadLinkPage(const RecoveryTexts& texts) {
    return Page(EHttpStatus::NotFound, texts, texts.DeadLink);
}

std::optional<std::string> FindOwner(Context& context, std::string_view token) {
    return context.Data.Tokens.FindOwner(ETokenKind::Recovery, token, context.Now());
}

// Whoever knew the old password or held the linked device is shut out, and every link that was sent is spent.
HttpResponse ChangePassword(Context& context, const RecoveryTexts& texts, std::string_view token,
                            const std::string& hash, const Peer& peer) {
    const auto owner = FindOwner(context, token);
    if (!owner) return DeadLinkPage(texts);
    Account account = context.Data.Accounts.Find(*owner).value();
    account.PasswordHash = hash;
    account.DeviceHash.clear();
    context.Data.Accounts.Save(account);
    context.Data.Tokens.RevokeAll(account.ID);
    RememberAddress(context, account, peer);
    return Page(EHttpStatus::Ok, texts, texts.PasswordChanged);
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
    const RecoveryTexts& texts = FindRecoveryTexts(account->Language);
    // The link names the language too: a dead one no longer says whose it was.
    const std::string link =
        fmt::format("{}{}?token={}&language={}", context.PublicUrl, rules::Paths::RESET_FORM, token, texts.Language);
    Letter letter{account->Email, std::string{texts.Subject},
                  fmt::format(fmt::runtime(texts.Letter), account->Username, LINK_LIFETIME.count(), link)};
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
    const std::string_view query = target.substr(target.find('?') + 1);
    const RecoveryTexts& texts = FindRecoveryTexts(FormValue(query, "language"));
    const std::string token = FormValue(query, "token");
    return FindOwner(context, token) ? FormPage(EHttpStatus::Ok, texts, token) : DeadLinkPage(texts);
}

Outcome ResetPassword(Context& context, Exchange& exchange) {
    const RecoveryTexts& texts = FindRecoveryTexts(FormValue(exchange.Request.Body, "language"));
    const std::string token = FormValue(exchange.Request.Body, "token");
    const std::string password = FormValue(exchange.Request.Body, "password");
    if (!FindOwner(context, token)) return DeadLinkPage(texts);
    if (!IsPassword(password)) return FormPage(EHttpStatus::BadRequest, texts, token);
    return Detour{[=, &context, &texts, peer = exchange.Request.Peer]() -> Step {
        return [=, &context, &texts, hash = HashPassword(password)] {
            return ChangePassword(context, texts, token, hash, peer);
        };
    }};
}

}  // namespace server
