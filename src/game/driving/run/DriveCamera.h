#pragma once

#include "engine/scene/Component.h"
#include "game/frame/Game.h"

namespace game {

class VehiclePhysics;

// Keeps the game's camera on the road, further out and further ahead of a vehicle the faster it goes.
class DriveCamera : public Component {
public:
    // For as long as that vehicle is on the road.
    void Follow(const VehiclePhysics& vehicle) { Target = &vehicle; }

    void Describe(Fields& fields) override;

private:
    void OnLateFrame() override;

    float MinCamSize = 1;
    float MaxCamSize = 1;
    float MaxCamShiftAmount = 0;
    float SpeedForMaxCamEffects = 1;
    // How quickly the view follows a change of speed. Without the lag, a crash would make it jump.
    float Responsiveness = 1;

    Ref<const VehiclePhysics> Target;
    float Effect = 0;
};

}  // namespace game
