#include "server/runner/Function.h"
#include "strings/Formats.h"

namespace server {
namespace {

// The game counts the address that a player logs in with as verified, and any other as not.
Reply GetAccountInfo(Call& call) {
    const Account& account = call.Account;
    const std::string_view email = account.ContactEmail.empty() ? account.Email : account.ContactEmail;
    return {{JsonKeys::Email, email.empty() ? Formats::NullStringValue : email},
            {JsonKeys::IsEmailVerified, !email.empty() && email == account.Email},
            {JsonKeys::HasUsername, !account.Username.empty()}};
}

const Function FUNCTION{API::GetAccountInfo, GetAccountInfo, {.bNeedsCharacter = false}};

}  // namespace
}  // namespace server
