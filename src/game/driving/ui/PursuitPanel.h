#pragma once

#include <vector>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Slider.h"
#include "game/frame/Game.h"

namespace game {

class DriveGameplay;
class PulsingNumber;

// The top of the screen in a pursuit: the police's numbers and the bars towards arrest and escape, or else the
// cooldown.
class PursuitPanel : public Component {
public:
    void Update(const DriveGameplay& run);

    void Describe(Fields& fields) override;

private:
    void ShowHunt(const DriveGameplay& run);

    Ref<Object> Hunt;
    Ref<PulsingNumber> TaggedCopsText;
    Ref<PulsingNumber> TotalCopsText;
    Ref<PulsingNumber> ImmobilizedCopsText;
    Ref<Slider> BustedSlider;
    Ref<Slider> EvadeSlider;
    Ref<Object> BackupTime;
    Ref<Label> BackupTimeText;

    Ref<Object> Cooldown;
    std::vector<Ref<Slider>> CooldownSliders;
};

}  // namespace game
