#pragma once

#include <array>

#include "game/driving/ai/AIPoliceController.h"

namespace game {

// A dog unit's truck, sent head-on at the player. It has one go, and stops once it has hit or been passed.
class AIK9Controller : public AIPoliceController {
public:
    // One for each of the pair.
    static constexpr std::array SPAWN_DISTANCES{500.f, 550.f};

    void Begin(float x, int lane);

private:
    void OnFrame() override;
    void OnFixedStep() override;
    void OnTouchedPlayer() override { bStop = true; }

    bool bStop = false;
};

}  // namespace game
