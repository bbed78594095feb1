/*
 * Checks names and passwords by length in characters, and character names also by their letters.
 */
#include "rules/AccountRules.h"

#include <algorithm>

namespace rules {
namespace {

constexpr int MIN_NAME_LENGTH = 3;
constexpr int MAX_NAME_LENGTH = 25;
constexpr int MIN_PASSWORD_LENGTH = 6;
constexpr int MAX_PASSWORD_LENGTH = 100;

bool BeginsCharacter(char utf8) {
    // In UTF-8 the later bytes of a character have the form 10xxxxxx and are skipped. So "é", the
    // bytes C3 A9, counts once.
    return (utf8 & 0xC0) != 0x80;
}

}  // namespace

bool HasLength(std::string_view text, int min, int max) {
    const auto length = std::ranges::count_if(text, BeginsCharacter);
    return length >= min && length <= max;
}

bool HasNameLength(std::string_view name) {
    return HasLength(name, MIN_NAME_LENGTH, MAX_NAME_LENGTH);
}

bool IsCharacterName(std::string_view name) {
    // Tests single bytes, so any character beyond ASCII fails.
    return HasNameLength(name) && std::ranges::all_of(name, IsLetterOrDigit);
}

bool IsPassword(std::string_view password) {
    return HasLength(password, MIN_PASSWORD_LENGTH, MAX_PASSWORD_LENGTH);
}

}  // namespace rules
