#pragma once

#include <cstdint>

#include "engine/text/TextComponent.h"
#include "engine/ui/controls/Slider.h"
#include "game/frame/Game.h"

namespace game {

// A bar with its figure beside it.
class Gauge : public Component {
public:
    // From 0 to 100: "62.50%".
    void ShowPercent(float percent);
    // "82 / 100".
    void ShowRatio(int64_t value, int64_t max);
    void Show(float value, float max, std::string figure);

    void Describe(Fields& fields) override;

private:
    Ref<Slider> Bar;
    Ref<TextComponent> Figure;
};

}  // namespace game
