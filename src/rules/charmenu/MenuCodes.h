#pragma once

// The answers that the character menu's tabs act on.
namespace rules {

inline constexpr int JOB_ALREADY_COLLECTED = 2;
inline constexpr int JOB_COLLECTED = 3;

inline constexpr int WRONG_GIFT_CODE = 1;
inline constexpr int GIFT_CODE_ALREADY_USED = 2;

inline constexpr int NOT_MARRIED = 0;
inline constexpr int PREFERENCES_SAVED = 5;

}  // namespace rules
