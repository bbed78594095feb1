/*
 * Message keys for the headlines shown over prizes and result cards.
 */
#pragma once

#include "strings/MessageKey.h"

namespace StringLibrary::Headlines {

// Over a prize.
inline constexpr MessageKey Won = "headline_won";
inline constexpr MessageKey Bought = "headline_bought";
inline constexpr MessageKey Unlocked = "headline_unlocked";
inline constexpr MessageKey Found = "headline_found";
inline constexpr MessageKey Paid = "headline_paid";

// Over the result cards.
inline constexpr MessageKey GotAway = "headline_got_away";
// The one key here without the headline_ prefix, so a key can't be built by adding that prefix to
// a constant's name.
inline constexpr MessageKey Busted = "busted";
inline constexpr MessageKey WentWrong = "headline_went_wrong";
inline constexpr MessageKey WellDone = "headline_well_done";

}  // namespace StringLibrary::Headlines
