#pragma once

namespace rules {

// A player gets one set of scratchcards in each period, and while that runs an extra one for an ad.
enum class EScratchcardSet { Regular, Extra };

// The codes with which a set is refused.
namespace ScratchcardRefusal {
inline constexpr int NO_ACCOUNT = 2;
inline constexpr int UNKNOWN_TYPE = 3;
inline constexpr int BUY_FIRST = 4;
inline constexpr int ALREADY_WATCHED = 5;
}  // namespace ScratchcardRefusal

}  // namespace rules
