#pragma once

#include <cstddef>
#include <string_view>

namespace server {

// What a request may carry as a password. IsPassword has the last word.
inline constexpr std::size_t MAX_PASSWORD_BYTES = 1024;

// Stricter than the game's own test: mail must be able to go there, and the text be harmless in a header.
bool IsEmailAddress(std::string_view email);

}  // namespace server
