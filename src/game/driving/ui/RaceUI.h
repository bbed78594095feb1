#pragma once

#include <vector>

#include "engine/ui/Image.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Slider.h"
#include "game/frame/ui/Menu.h"
#include "game/stage/hud/HudHold.h"
#include "rules/items/ItemDefinitions.h"

namespace game {

class IngameVehicle;
class Race;

// Where the player picks a rival from the tiers around their own car's, and a bet within that rival's limits.
class RaceUI : public Menu {
public:
    // It slides in once its first rival is there.
    void Initialize(Race& owner, const Vehicle& myCar);

    void Describe(Fields& fields) override;

private:
    void OnClick_NewRival();
    void OnClick_DecreaseBet();
    void OnClick_IncreaseBet();
    void OnClick_StartRace();
    void OnClick_Close();

    void FillRivalInfo(IngameVehicle& rival);
    void SetBet(int64_t bet);

    Ref<Image> RivalCarPreview;
    Ref<Label> RivalCarNameText;
    // Top speed, acceleration and handling: the rival's with their figures, and the player's own.
    std::vector<Ref<Slider>> RatingSliders;
    std::vector<Ref<Label>> RatingTexts;
    std::vector<Ref<Slider>> MyRatingSliders;
    Ref<Label> BetText;
    Ref<Image> DecreaseBetButtonBackground;
    Ref<Image> IncreaseBetButtonBackground;

    Ref<Race> IngameUI;
    std::vector<std::string> RandomRivals;
    const Vehicle* Rival = nullptr;
    RaceBet_Json Limits;
    int64_t CurrentBet = 0;
    HudHold Hud{EHud::MenuBar};
};

}  // namespace game
