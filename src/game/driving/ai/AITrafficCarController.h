#pragma once

#include <array>

#include "game/driving/ai/AIController.h"

namespace game {

// Someone on their way home. They hold their lane, brake for whatever is ahead, and after a crash swerve and stop.
class AITrafficCarController : public AIController, public ICollisionHandler {
public:
    static constexpr std::array SPAWN_DISTANCES{40.f, 80.f, 125.f, 200.f};
    static constexpr float DISAPPEAR_DISTANCE = 300;
    static constexpr std::array LANE_SPEEDS{70.f, 80.f, 100.f, 100.f, 80.f, 70.f};

    void Begin(float x, int lane);
    bool HasCrashed() const { return bIsCrashed; }
    void OnCollisionEnter(const Collision& collision) override;

private:
    void OnFixedStep() override;
    void ChooseSpeed();

    float CruisingSpeed = 0;
    bool bIsCrashed = false;
};

}  // namespace game
