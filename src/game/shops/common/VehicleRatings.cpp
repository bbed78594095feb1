#include "game/shops/common/VehicleRatings.h"

#include "engine/templates/Fields.h"
#include "game/frame/Utility.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/Localization.h"
#include "strings/Formats.h"
#include "strings/Localization.h"

namespace game {
namespace {

// The figure is the bar's own, which keeps it within its range.
void Rate(Slider& bar, TextComponent& figure, float value) {
    bar.SetValue(value);
    figure.SetText(Format(Formats::Number, bar.GetValue()));
}

std::string WeightInWords(int kilograms) {
    if (!Localization::Singleton->IsImperial()) {
        return Localization::Text(TextKeys::Weight_KG, Format(Formats::Number, kilograms));
    }
    const float pounds = static_cast<float>(kilograms) * Utility::KGToLbs;
    return Localization::Text(TextKeys::Weight_Lbs, Format(Formats::Number, pounds));
}

}  // namespace

void VehicleRatings::Draw(const Vehicle& vehicle, int armor) {
    Rate(*TopSpeedSlider, *TopSpeedText, vehicle.GetTopSpeedRating());
    Rate(*AccelerationSlider, *AccelerationText, vehicle.GetAccelerationRating());
    Rate(*HandlingSlider, *HandlingText, vehicle.Handling);
    ArmorSlider->SetMaxValue(static_cast<float>(vehicle.Armor));
    Rate(*ArmorSlider, *ArmorText, static_cast<float>(armor));

    ClassText->Show(vehicle.Class);
    SeatsText->SetText(Format(Formats::Number, vehicle.Seats));
    WeightText->SetText(WeightInWords(vehicle.Weight));
}

void VehicleRatings::OnClick_ChangeDetails(int increment) {
    ShowPage(Utility::LoopNumber(CurrentDetailsPage, increment, 0, static_cast<int>(DetailsPages.size()) - 1));
    SoundManager::PlayBrowseSFX(increment);
}

void VehicleRatings::ShowPage(int page) {
    CurrentDetailsPage = page;
    for (int i = 0; i < std::ssize(DetailsPages); ++i) DetailsPages[i]->SetActive(i == page);
    DetailsPageText->SetText(Format(Formats::Ratio, page + 1, std::ssize(DetailsPages)));
}

void VehicleRatings::Describe(Fields& fields) {
    FIELDS(DetailsPages, DetailsPageText, ClassText, SeatsText, WeightText);
    FIELDS(TopSpeedSlider, AccelerationSlider, HandlingSlider, ArmorSlider);
    FIELDS(TopSpeedText, AccelerationText, HandlingText, ArmorText);
    HANDLERS(OnClick_ChangeDetails);
}
REGISTER_COMPONENT(VehicleRatings);

}  // namespace game
