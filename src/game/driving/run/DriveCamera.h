#pragma once

#include "engine/scene/Component.h"
#include "game/frame/Game.h"

namespace game {

class VehiclePhysics;

// Keeps the game's camera on the road, and has it see further ahead of a vehicle the faster that goes. It leans forward
// for that, so the vehicle itself stays as near as it was. A crash shakes it.
class DriveCamera : public Component {
public:
    // For as long as that vehicle is on the road.
    void Follow(const VehiclePhysics& vehicle) { Target = &vehicle; }
    // How far in front of the vehicle's middle the picture ends.
    float SightAhead() const;
    // From 0 to 1: how hard a crash has just been felt.
    float GetJolt() const { return Jolt; }

    void Describe(Fields& fields) override;

private:
    void OnFixedStep() override;
    void OnLateFrame() override;
    void OnDisabled() override;
    float Size() const { return Lerp(MinCamSize, MaxCamSize, Effect); }

    float MinCamSize = 1;
    float MaxCamSize = 1;
    float MaxCamShiftAmount = 0;
    float SpeedForMaxCamEffects = 1;
    // How quickly the view follows a change of speed. Without the lag, a crash would make it jump.
    float Responsiveness = 1;
    // It is kept over the picture, and scaled so that the picture's top is at 1.
    Ref<Object> Frame;

    Ref<const VehiclePhysics> Target;
    Vec2 LastVelocity;
    float Effect = 0;
    float Jolt = 0;
};

}  // namespace game
