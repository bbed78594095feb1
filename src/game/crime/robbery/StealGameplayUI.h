#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Slider.h"
#include "game/frame/text/LocalizedText.h"

namespace game {

// The screen over a robbery: the take, the speed, the falling chance, and the button to run.
class StealGameplayUI : public Component {
public:
    void Initialize(int64_t potentialTake, Action onRunAway);
    void UpdateCurrentTake(int64_t currentTake);
    void UpdateChanceofSuccess(float chanceofSuccess);
    void UpdateSpeed(float speed) { SpeedSlider->SetValue(speed); }
    void ActivateRunAway() { RunAwayButton->SetInteractable(true); }

    void Describe(Fields& fields) override;

private:
    Ref<TextComponent> PotentialTakeText;
    Ref<TextComponent> CurrentTakeText;
    Ref<TextComponent> PayoutText;
    Ref<Slider> CurrentTakeSlider;
    Ref<Image> CurrentTakeBackground;
    Ref<Slider> SpeedSlider;
    Ref<LocalizedText> ChanceofSuccessText;
    Ref<Slider> ChanceofSuccessSlider;
    Ref<Image> ChanceofSuccessSliderKnob;
    Ref<Button> RunAwayButton;
};

}  // namespace game
