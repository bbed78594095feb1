#pragma once

#include <cstddef>

// What a name and a password must be like. The game checks before it asks, and the server checks again.
namespace rules {

inline constexpr std::size_t MIN_NAME_LENGTH = 3;
inline constexpr std::size_t MAX_NAME_LENGTH = 25;
inline constexpr int MIN_PASSWORD_LENGTH = 6;
inline constexpr int MAX_PASSWORD_LENGTH = 100;

// Of ASCII only.
constexpr bool IsLetterOrDigit(char c) {
    return (c >= '0' && c <= '9') || (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z');
}

}  // namespace rules
