#pragma once

#include "engine/ui/Image.h"
#include "game/frame/Game.h"
#include "game/frame/Seesaw.h"

namespace game {

// The colour of the HUD's health bar, its pulse when health is low, and the mark that says to go and get patched up.
class HealthBar : public Component {
public:
    // The account's health, or any other.
    void OnHealthUpdated();
    void Show(int health, int limit);
    void CheckHealthStatisticHint();

    void Describe(Fields& fields) override;

private:
    void OnFrame() override;

    Ref<Image> HealthSliderFill;
    Ref<Object> HealthStatisticHint;
    bool bIsHealtAnimationStarted = false;
    Seesaw Pulse;
};

}  // namespace game
