#include "server/accounts/Validation.h"

#include <algorithm>

#include "rules/AccountRules.h"

namespace server {
namespace {

using namespace rules;

constexpr std::size_t MAX_EMAIL_LENGTH = 254;

// Begins with a letter or a digit, and goes on with those and the given punctuation.
bool IsWord(std::string_view text, std::string_view punctuation = {}) {
    return !text.empty() && IsLetterOrDigit(text.front()) && std::ranges::all_of(text, [punctuation](char c) {
        return IsLetterOrDigit(c) || punctuation.find(c) != std::string_view::npos;
    });
}

}  // namespace

bool IsEmailAddress(std::string_view email) {
    const auto at = email.find('@');
    if (at == std::string_view::npos || email.size() > MAX_EMAIL_LENGTH) return false;
    const std::string_view domain = email.substr(at + 1);
    return IsWord(email.substr(0, at), ".-_+'=") && IsWord(domain, ".-") && IsLetterOrDigit(domain.back()) &&
           domain.find('.') != std::string_view::npos;
}

}  // namespace server
