#pragma once

#include <functional>
#include <optional>
#include <string>

#include "game/shops/common/ItemList.h"
#include "game/shops/garage/GarageActions.h"
#include "rules/records/Equipment.h"

namespace game {

class GarageDetails;
class VehiclePreview;

// The player's vehicles. Which one is in use, and its nickname, are saved when the screen closes; all else is done at
// once. In a heist it only picks the driver's vehicle, and saves nothing.
class GarageUI : public ItemList {
public:
    // Opens it for a heist, on the vehicle that was chosen before. `onVehicleChanged` gets the choice as it closes.
    void Initialize(EquipmentSlot vehicleInstanceID, std::function<void(const EquipmentSlot&)> onVehicleChanged,
                    std::function<void(const std::string&)> onVehicleRepaired, Action onExitInventory);

    void Describe(Fields& fields) override;

private:
    void ResetUI() override;
    ItemLook LookOf(const std::string& id) const override;
    void UpdateDetails() override;
    void OnSelectionChanged() override;
    void OnApplicationResume() override;

    void OnClick_Sell() { Act(GarageActions::Sell); }
    void OnClick_Repair() { Act(GarageActions::Repair); }
    void OnClick_Unimpound() { Act(GarageActions::Unimpound); }
    void OnClick_Abandon() { Act(GarageActions::Abandon); }
    void OnClick_LowerLevel() { Act(GarageActions::LowerLevel); }
    void OnClick_UseReturn();
    void OnEndEdit_Nickname();
    void OnClick_Back();

    void Act(void (*action)(const VehicleInstance&, const GarageActions::Listeners&));
    void OnVehicleGone(const std::string& id);
    void Choose(EquipmentSlot id);
    void Use();
    void Close();
    bool IsUsing() const { return Selection && Selection == CurrentVehicle; }
    const VehicleInstance* SelectedVehicle() const;

    Ref<VehiclePreview> Model;
    Ref<GarageDetails> DetailsPanel;
    Ref<TextComponent> LimitText;
    Ref<InputField> NicknameInput;

    // The vehicle that is to be in use, and what it is to be called.
    EquipmentSlot CurrentVehicle;
    std::optional<std::string> Nickname;
    bool bIsVehicleChanged = false;

    bool bIsManualOverride = false;
    EquipmentSlot ManualVehicleSelection;
    std::function<void(const EquipmentSlot&)> OnVehicleChanged;
    std::function<void(const std::string&)> OnVehicleRepaired;
};

}  // namespace game
