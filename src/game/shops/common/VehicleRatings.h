#pragma once

#include <array>

#include "engine/text/TextComponent.h"
#include "engine/ui/controls/Slider.h"
#include "game/frame/Game.h"
#include "game/frame/text/LocalizedText.h"
#include "rules/items/ItemDefinitions.h"

namespace game {

// A vehicle on two pages: its four rating bars, and its class, seats and weight.
class VehicleRatings : public Component {
public:
    void Draw(const Vehicle& vehicle, int armor);

    void Describe(Fields& fields) override;

private:
    void OnCreated() override { ShowPage(0); }
    void OnClick_ChangeDetails(int increment);
    void ShowPage(int page);

    std::array<Ref<Object>, 2> DetailsPages;
    Ref<TextComponent> DetailsPageText;
    int CurrentDetailsPage = 0;

    Ref<Slider> TopSpeedSlider, AccelerationSlider, HandlingSlider, ArmorSlider;
    Ref<TextComponent> TopSpeedText, AccelerationText, HandlingText, ArmorText;
    Ref<LocalizedText> ClassText;
    Ref<TextComponent> SeatsText, WeightText;
};

}  // namespace game
