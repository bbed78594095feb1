#pragma once

// What the functions behind the home computer answer, besides 0 and 1 for a missing and a wrong argument.
namespace rules {

namespace AnswerMailCodes {
inline constexpr int NO_INBOX = 2;
inline constexpr int NO_MESSAGE = 3;
inline constexpr int ANSWERED = 4;
}  // namespace AnswerMailCodes

// It takes no arguments, so 0 and 1 are answers of its own.
namespace AskInfoCodes {
inline constexpr int NO_RESULT = 0;
inline constexpr int NO_ACCOUNT = 1;
}  // namespace AskInfoCodes

namespace AskTargetCodes {
inline constexpr int SELF = 2;
inline constexpr int LEVEL_TOO_LOW = 3;
inline constexpr int NO_SUCH_TARGET = 4;
inline constexpr int BANNED = 5;
inline constexpr int PROTECTED = 6;
inline constexpr int STILL_TRACKING = 7;
}  // namespace AskTargetCodes

// The first two are for both kinds of deal, the rest for tracking.
namespace DealCodes {
inline constexpr int NO_QUOTE = 2;
inline constexpr int BAD_QUOTE = 3;
inline constexpr int TARGET_GONE = 4;
inline constexpr int NOT_MARRIED = 5;
inline constexpr int TARGET_IS_PARTNER = 6;
inline constexpr int NOT_IN_GANG = 7;
inline constexpr int PAID = 8;
}  // namespace DealCodes

}  // namespace rules
