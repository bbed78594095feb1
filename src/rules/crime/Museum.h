#pragma once

#include <cmath>
#include <cstdint>

#include "rules/records/TitleRecords.h"

// What the game and the server must agree on about stealing from the museum.
namespace rules {

// Crimes that one tap decides.
enum class EInstantCrimeType : std::uint8_t { Museum };

// It climbs with experience, from the crime's least to the valuable's best.
inline float TheftChance(const AutoCrime_Json& crime, const Valuable_Json& valuable, int experience) {
    if (experience >= valuable.TopXP) return valuable.MaxChance;
    const float share = static_cast<float>(experience) / static_cast<float>(valuable.TopXP);
    return std::lerp(crime.MinChance, valuable.MaxChance, share);
}

}  // namespace rules
