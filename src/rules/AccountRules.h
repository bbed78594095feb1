#pragma once

#include <string_view>

// What a name and a password must be like. The game checks before it asks, and the server checks again.
namespace rules {

// Of ASCII only.
constexpr bool IsLetterOrDigit(char c) {
    return (c >= '0' && c <= '9') || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}

// In characters, not bytes.
bool HasLength(std::string_view text, int min, int max);
// 3 to 25 characters.
bool HasNameLength(std::string_view name);
// That many letters and digits. So a name is never "0", which stands for nobody.
bool IsCharacterName(std::string_view name);
// 6 to 100 characters.
bool IsPassword(std::string_view password);

}  // namespace rules
