#pragma once

#include <string>

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Slider.h"
#include "game/frame/text/LocalizedText.h"

namespace game {

class DriveGameplay;
class PulsingNumber;

// "01:02.50".
std::string GetStopwatchText(float seconds);

// The instruments of a run: speed, gear, armor, time, position, progress, the wanted level and the speed breaker.
class DriveHud : public Component {
public:
    void Initialize(const DriveGameplay& run);
    void Update(const DriveGameplay& run);

    void Describe(Fields& fields) override;

private:
    void ShowVehicle(const DriveGameplay& run);
    void ShowProgress(const DriveGameplay& run);
    void ShowConditionLevel(const DriveGameplay& run);
    void ShowSpeedBreaker(const DriveGameplay& run);

    Ref<LocalizedText> SpeedText;
    Ref<Label> GearText;
    Ref<Label> ArmorText;
    Ref<Slider> ArmorSlider;
    // Holds the time, the position and the progress, which go when the player has crossed the line.
    Ref<Object> Progress;
    Ref<Label> TimeText;
    Ref<Label> PositionText;
    Ref<LocalizedText> CompletedText;
    Ref<Slider> CompletedSlider;
    Ref<PulsingNumber> ConditionLevelText;
    Ref<Image> ConditionLevelProgress;
    Ref<Image> SpeedBreakerAmount;
    Ref<Slider> SpeedBreakerSlider;
    Ref<Object> SpeedBreakerOn;

    float ElapsedTime = 0;
    float ProgressPulseTime = 0;
    bool bIsImperial = false;
};

}  // namespace game
