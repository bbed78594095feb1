#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace engine {

// Position and angle are added to what the template gave the object; scale and bend multiply it.
enum class EAnimatedProperty : uint8_t { X, Y, Angle, ScaleX, ScaleY, Alpha, Bend, Frame };

// One number that clips change.
struct AnimationChannel {
    // Under the animator; "." is its own object.
    std::string ObjectName;
    EAnimatedProperty Property{};

    // The value that leaves the object as its template made it.
    float Neutral() const;
    // There is nothing between two frames, or between the two ways to bend.
    bool IsStepped() const { return Property >= EAnimatedProperty::Bend; }
};

// A channel's curve in one clip. Its first key is at time 0.
struct AnimationTrack {
    struct Key {
        float Time = 0;
        float Value = 0;
        float SlopeIn = 0;
        float SlopeOut = 0;
    };

    float Sample(float time, bool bIsStepped) const;

    int Channel = 0;
    std::vector<Key> Keys;
};

// A call to the handler of that name on the animator's object.
struct AnimationEvent {
    float Time = 0;
    std::string Handler;
    std::optional<int> Argument;
};

// A movement, and the events along it in order of time. One that does not loop holds its last pose.
struct AnimationClip {
    std::string Name;
    float Length = 0;
    // The time to which it goes back at its end.
    std::optional<float> LoopStart;
    // The parameter by which its speed is multiplied.
    std::optional<int> SpeedParameter;
    std::vector<AnimationTrack> Tracks;
    std::vector<AnimationEvent> Events;
};

}  // namespace engine
