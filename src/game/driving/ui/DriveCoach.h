#pragma once

#include <optional>
#include <vector>

#include "game/frame/text/LocalizedText.h"

namespace game {

class DriveGameplay;
class VehiclePhysics;

// Says what the controls do at the moment when the player needs to know: at the start, when they stand idle or stuck,
// and when they face the wrong way. It also keeps the buttons' own pictures and words true.
class DriveCoach : public Component {
public:
    void Update(const DriveGameplay& run, bool bIsThrottleHeld);

    void Describe(Fields& fields) override;

private:
    void WatchProgress(const VehiclePhysics& car, bool bIsThrottleHeld);
    void LabelButtons(const VehiclePhysics& car) const;

    Ref<Object> DriveHint;
    Ref<Object> SteerHint;
    Ref<Object> BackUpHint;
    Ref<Object> SteerRoundHint;
    Ref<Object> WrongWayHint;
    // Drawn for a vehicle that heads west.
    std::vector<Ref<Object>> SteeringArrows;
    Ref<LocalizedText> BrakeText;

    float StandingTime = 0;
    // Where the throttle last got nowhere, until the vehicle is under way again.
    std::optional<Vec2> StuckAt;
    bool bHasBackedOff = false;
    bool bWasThrottleHeld = false;
};

}  // namespace game
