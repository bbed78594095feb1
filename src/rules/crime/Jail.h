#pragma once

// What the server answers to the four ways out of jail.
namespace rules {

enum class EEscapeResult { Escaped, Caught };

namespace EscapeCodes {
inline constexpr int NOT_IN_JAIL = 0;
inline constexpr int ALREADY_TRIED = 1;
}  // namespace EscapeCodes

namespace BailCodes {
inline constexpr int NOT_IN_JAIL = 2;
inline constexpr int PAID = 3;
inline constexpr int CANNOT_AFFORD = 4;
}  // namespace BailCodes

namespace LawyerCodes {
inline constexpr int NOT_IN_JAIL = 0;
inline constexpr int NOT_AVAILABLE = 1;
inline constexpr int RELEASED = 2;
}  // namespace LawyerCodes

inline constexpr int RELEASED_FOR_AD = 2;

}  // namespace rules
