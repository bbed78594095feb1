#pragma once

#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/InputField.h"
#include "engine/ui/controls/Slider.h"
#include "game/frame/text/LocalizedText.h"
#include "game/stage/world/Opener.h"

namespace game {

// The reception's screen, which sells blood by the unit. A unit is a health point.
class HospitalUI : public OpenedScreen {
public:
    void Describe(Fields& fields) override;

private:
    void Initialize() override;
    // Starts over from the player's present health.
    void UpdateDetails();
    void OnChange_Units();
    void OnEndEdit_Units();
    void OnClick_BuyBlood();

    Ref<LocalizedText> PriceUnitText;
    Ref<LocalizedText> DiscountBloodText;
    Ref<Slider> HealthBar;
    Ref<TextComponent> HealthText;
    Ref<InputField> UnitsInput;
    Ref<LocalizedText> PriceText;
    Ref<Button> BuyButton;
};

}  // namespace game
