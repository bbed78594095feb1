#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/controls/Button.h"
#include "game/frame/Seesaw.h"
#include "game/frame/text/Countdown.h"
#include "game/shops/common/VehicleRatings.h"
#include "rules/items/ItemInstances.h"

namespace game {

// The garage's selected vehicle: its ratings and worth, how badly the police want it, and either what can be done with
// it or, while it is impounded, the time and the fee.
class GarageDetails : public Component {
public:
    static constexpr std::string_view USE = "use";
    static constexpr std::string_view RETURN = "return";

    // Null for no selection.
    void Draw(const VehicleInstance* vehicle, bool bIsUsing);

    void Describe(Fields& fields) override;

private:
    void OnFrame() override { AnimateConditionLevel(); }
    void AnimateConditionLevel();
    void DrawCondition(const VehicleInstance& vehicle);
    void DrawImpound(const VehicleInstance& vehicle);

    Ref<Object> Details, Condition, ActionButtons, Impound;
    Ref<VehicleRatings> Ratings;
    // A screen that cannot sell has none.
    Ref<TextComponent> SalePriceText;
    Ref<TextComponent> ConditionLevelText, SpeedPointsText;
    Ref<Image> ConditionLevelProgress;
    Ref<Object> ConditionLevelProgressRect;
    Seesaw Pulse;

    Ref<Button> LowerLevelButton, RepairButton;
    Ref<LocalizedText> UseReturnText;
    Ref<Countdown> ImpoundTimer;
    Ref<TextComponent> RemainingTimeText, UnimpoundFeeText, UnimpoundFeeText_Coins;
};

}  // namespace game
