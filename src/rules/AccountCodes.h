#pragma once

// The answers that the game acts on as an account is made, logged in to, given up and taken back.
namespace rules {

inline constexpr int CHARACTER_INITIALIZED = 2;
inline constexpr int NO_GANG = 0;

inline constexpr int MARKED_FOR_DELETION = 0;
inline constexpr int ALREADY_MARKED_FOR_DELETION = 1;

inline constexpr int ACCOUNT_RECOVERED = 0;
inline constexpr int ACCOUNT_ALREADY_RECOVERED = 1;

}  // namespace rules
