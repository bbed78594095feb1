#pragma once

#include <optional>

#include "engine/scene/Component.h"
#include "game/frame/Game.h"

namespace game {

// A figure on its object's label that swells for a few seconds whenever it changes.
class PulsingNumber : public Component {
public:
    void Show(int number);

    void Describe(Fields& fields) override;

private:
    Routine Pulse();

    float Swell = 1;
    std::optional<int> Shown;
    RoutineHandle Pulsing;
};

}  // namespace game
