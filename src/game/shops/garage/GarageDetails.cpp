/*
 * Fills the panel for one vehicle. Draw switches the parts on or off, writes the texts, and leaves
 * the wanted level to DrawCondition and the impound fee and clock to DrawImpound. Between draws
 * only the countdown and the per-frame pulse go on, and the pulse reads the fill that
 * DrawCondition last set. The panel keeps no vehicle, so a change to one shows only after another
 * Draw.
 */
#include "game/shops/garage/GarageDetails.h"

#include "engine/core/Time.h"
#include "engine/templates/Fields.h"
#include "game/account/AccountManager.h"
#include "game/frame/text/Phrases.h"
#include "game/stage/tutorial/TutorialType.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Formats.h"

namespace game {
namespace {

// The bar pulses when the next wanted level is near.
constexpr float PULSE_FROM_PROGRESS = 0.75f;
constexpr float PULSE_SCALE = 1.15f;
constexpr float PULSE_SPEED = 1;

}  // namespace

void GarageDetails::Draw(const VehicleInstance* vehicle, bool bIsUsing) {
    Details->SetActive(vehicle);
    Condition->SetActive(vehicle);
    ActionButtons->SetActive(vehicle && !vehicle->bIsImpounded);
    Impound->SetActive(vehicle && vehicle->bIsImpounded);
    // A countdown left from the vehicle drawn before would otherwise write that one's fee into
    // this panel when it ends.
    ImpoundTimer->Stop();
    if (!vehicle) return;

    Ratings->Draw(*vehicle->Definition, vehicle->CurrentArmor);
    if (SalePriceText) SalePriceText->SetText(Format(Formats::Money, vehicle->GetSalePrice(Account())));
    SpeedPointsText->SetText(Format(Formats::Number, vehicle->SpeedPoints));
    RepairButton->SetInteractable(vehicle->IsDamaged());
    UseReturnText->Show(bIsUsing ? RETURN : USE);
    DrawCondition(*vehicle);
    if (vehicle->bIsImpounded) DrawImpound(*vehicle);
}

void GarageDetails::DrawCondition(const VehicleInstance& vehicle) {
    const WantedLevel wanted = vehicle.GetConditionLevel(Account());
    ConditionLevelText->SetText(Format(Formats::Number, wanted.Level));
    ConditionLevelProgress->SetFill(wanted.Progress);
    // The raw condition decides here, not the level shown above.
    LowerLevelButton->SetInteractable(vehicle.Condition > 0);
}

// Money is taken only once the time is up, so its fee shows only then.
void GarageDetails::DrawImpound(const VehicleInstance& vehicle) {
    UIManager::ShowTutorial(ETutorialType::Impound);
    UnimpoundFeeText->SetText(std::string(Formats::EmptyField));
    UnimpoundFeeText_Coins->SetText(InCoins(vehicle.UnimpoundFee.Coins));
    // Without an impound time the countdown aims at the present moment. The fee is copied into the
    // callback because the vehicle reference may no longer be valid when it runs.
    ImpoundTimer->Start(vehicle.ImpoundTime.value_or(Time::Now()),
                        Bound(this, [this, fee = vehicle.UnimpoundFee.Money] {
                            RemainingTimeText->SetText(std::string(Formats::EmptyField));
                            UnimpoundFeeText->SetText(Format(Formats::Money, fee));
                        }));
}

void GarageDetails::AnimateConditionLevel() {
    // A bar caught in mid-pulse goes back to its normal size. A fill of exactly 0.75 rests, 0.76
    // pulses.
    if (ConditionLevelProgress->GetFill() <= PULSE_FROM_PROGRESS) return ConditionLevelProgressRect->SetLocalScale(1);
    Object& bar = *ConditionLevelProgressRect;
    bar.SetLocalScale(Pulse.Step(bar.LocalScale().x, 1, PULSE_SCALE, PULSE_SPEED));
}

void GarageDetails::Describe(Fields& fields) {
    FIELDS(Details, Condition, ActionButtons, Impound, Ratings, SalePriceText, SpeedPointsText);
    FIELDS(ConditionLevelText, ConditionLevelProgress, ConditionLevelProgressRect, LowerLevelButton);
    FIELDS(RepairButton, UseReturnText, ImpoundTimer, RemainingTimeText, UnimpoundFeeText, UnimpoundFeeText_Coins);
}
REGISTER_COMPONENT(GarageDetails);

}  // namespace game
