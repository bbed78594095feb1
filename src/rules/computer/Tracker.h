#pragma once

#include "rules/Tuning.h"

// A deal with the tracker searches first, and knows where its target is only for its last minutes.
namespace rules {

enum class ETrackingPhase { Searching, Found, Over };

inline DateTime GetFoundTime(DateTime dealEnd, const Tuning& tuning) {
    return dealEnd - std::chrono::minutes(tuning.VIVUVTime.TrackTimeInMinutes);
}

inline ETrackingPhase GetTrackingPhase(DateTime dealEnd, DateTime now, const Tuning& tuning) {
    if (now >= dealEnd) return ETrackingPhase::Over;
    return now >= GetFoundTime(dealEnd, tuning) ? ETrackingPhase::Found : ETrackingPhase::Searching;
}

}  // namespace rules
