#pragma once

#include <cstddef>
#include <string_view>

namespace server {

// What a request may carry as a password. IsPassword has the last word.
inline constexpr std::size_t MAX_PASSWORD_BYTES = 1024;

// 3 to 25 letters and digits of ASCII. So a name is never "0", which stands for nobody.
bool IsCharacterName(std::string_view name);
// 6 to 100 characters.
bool IsPassword(std::string_view password);
// Stricter than the game's own test: mail must be able to go there, and the text be harmless in a header.
bool IsEmailAddress(std::string_view email);

}  // namespace server
