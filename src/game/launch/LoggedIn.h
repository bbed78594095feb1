#pragma once

#include "game/frame/ui/Menu.h"

namespace engine {
class Slider;
class TextComponent;
}  // namespace engine

namespace game {

class IngameVehicle;
class LocalizedText;

// Shows who is logged in, beside their figure and vehicle. It leads into the game, and rewards a shake of the device.
class LoggedIn : public Menu {
public:
    void Describe(Fields& fields) override;

private:
    void OnSetUp() override;
    void OnFrame() override;

    void ResetUI();
    void ShowStatistics();
    Routine SpawnPreviews();
    void SpawnFigure();
    void SpawnVehicle();
    void OnVehicleSpawned(const std::string& instanceID, IngameVehicle* vehicle);
    void ShakeListener();
    void Shake();

    void OnClick_GotoSafehouseMansion();
    void OnClick_Back();
    void OnClick_Shake();

    Ref<Menu> Main;
    Ref<TextComponent> CharacterNameInput;
    Ref<Slider> ShootingSkillSlider, DrivingSkillSlider, JailbreakSkillSlider, LevelProgressSlider;
    Ref<LocalizedText> ShootingSkillText, DrivingSkillText, JailbreakSkillText, LevelProgressText;
    Ref<LocalizedText> LevelNameText;
    Ref<TextComponent> SpeedPointsText, TotalMoneyText, CoinsText;
    Ref<Slider> HealthSlider, ArmorSlider, VehicleArmorSlider;
    Ref<TextComponent> HealthPointsText, ArmorPointsText, VehicleArmorText;
    Ref<Object> VehicleArmor;
    Ref<Object> ShakeAndWin;
    Ref<LocalizedText> ShakeHintText;
    Ref<LocalizedText> GotoSafehouseMansionText;

    // The parent of the figure and the vehicle, so that those still on their way go with it.
    Ref<Object> Previews;
    std::string_view ShakeHint;
    bool bIsShakeListenerActive = false;
};

}  // namespace game
