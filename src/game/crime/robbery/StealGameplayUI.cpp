#include "game/crime/robbery/StealGameplayUI.h"

#include "game/account/AccountManager.h"
#include "game/frame/ColorLibrary.h"
#include "rules/crime/Robbery.h"
#include "strings/Formats.h"
#include "strings/Localization.h"

namespace game {

void StealGameplayUI::Initialize(int64_t potentialTake, Action onRunAway) {
    PotentialTakeText->SetText(Format(Formats::Money, potentialTake));
    CurrentTakeSlider->SetMaxValue(potentialTake);
    UpdateCurrentTake(0);
    UpdateChanceofSuccess(FULL_CHANCE);
    RunAwayButton->SetInteractable(false);
    RunAwayButton->OnClick.Set(std::move(onRunAway));
}

void StealGameplayUI::UpdateCurrentTake(int64_t currentTake) {
    CurrentTakeText->SetText(Format(Formats::Money, currentTake));
    PayoutText->SetText(Format(Formats::Money, RobberyPayout(currentTake, Account().Bonuses.MoneyBonus)));
    CurrentTakeSlider->SetValue(currentTake);
    const Color color =
        Lerp(ColorLibrary::DarkGreenTextColor, ColorLibrary::GreenTextColor, CurrentTakeSlider->Fraction());
    CurrentTakeSlider->Fill->SetColor(color);
    CurrentTakeBackground->SetColor(color);
}

void StealGameplayUI::UpdateChanceofSuccess(float chanceofSuccess) {
    ChanceofSuccessText->Show(TextKeys::Percent, {Format(Formats::Percent, chanceofSuccess)});
    ChanceofSuccessSlider->SetValue(chanceofSuccess);
    const Color color = ColorLibrary::RedToGreen(chanceofSuccess, FULL_CHANCE);
    ChanceofSuccessSlider->Fill->SetColor(color);
    ChanceofSuccessSliderKnob->SetColor(color);
}

void StealGameplayUI::Describe(Fields& fields) {
    FIELDS(PotentialTakeText, CurrentTakeText, PayoutText, CurrentTakeSlider, CurrentTakeBackground, SpeedSlider);
    FIELDS(ChanceofSuccessText, ChanceofSuccessSlider, ChanceofSuccessSliderKnob, RunAwayButton);
}
REGISTER_COMPONENT(StealGameplayUI);

}  // namespace game
