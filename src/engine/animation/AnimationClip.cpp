/*
 * Works out a channel's value at a moment of a clip from the keys around it.
 */
#include "engine/animation/AnimationClip.h"

#include <algorithm>

namespace engine {

float AnimationChannel::Neutral() const {
    return Property >= EAnimatedProperty::ScaleX && Property <= EAnimatedProperty::Bend ? 1 : 0;
}

float AnimationTrack::Sample(float time, bool bIsStepped) const {
    const auto to = std::ranges::upper_bound(Keys, time, {}, &Key::Time);
    // `to` is the first key later than `time`, so there is one before it as long as `time` is not
    // negative.
    const Key& from = *(to - 1);
    if (to == Keys.end() || bIsStepped) return from.Value;

    // The cubic that meets both keys at their slopes.
    const float span = to->Time - from.Time;
    const float t = (time - from.Time) / span;
    const float rest = 1 - t;
    return from.Value + (to->Value - from.Value) * t * t * (3 - 2 * t) +
           span * t * rest * (from.SlopeOut * rest - to->SlopeIn * t);
}

}  // namespace engine
