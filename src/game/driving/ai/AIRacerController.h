#pragma once

#include "game/driving/ai/AIController.h"

namespace game {

// The rival in a street race. They dodge from lane to lane, and ease off when they have pulled far ahead.
class AIRacerController : public AIController {
public:
    void Begin(int lane);

private:
    void OnFixedStep() override;
    void Race();
    bool RubberBandThrottle();

    bool bIsAhead = false;
};

}  // namespace game
