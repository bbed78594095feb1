#pragma once

#include "strings/MessageKey.h"

// The words over a prize.
namespace StringLibrary::Headlines {

inline constexpr MessageKey Won = "headline_won";
inline constexpr MessageKey Bought = "headline_bought";
inline constexpr MessageKey Unlocked = "headline_unlocked";
inline constexpr MessageKey Found = "headline_found";
inline constexpr MessageKey Paid = "headline_paid";

}  // namespace StringLibrary::Headlines
