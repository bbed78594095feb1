#pragma once

#include "game/frame/text/Localization.h"
#include "game/frame/ui/Menu.h"

namespace engine {
class Dropdown;
class TextComponent;
class Toggle;
}  // namespace engine

namespace game {

class LocalizedText;

// The device's settings. The frame rate changes at once; the rest is applied, and all is stored, on leaving.
class Options : public Menu {
public:
    // Whether the homes put up their seasonal decorations.
    static bool AreSpecialThemesActive();

    void Describe(Fields& fields) override;

private:
    void OnSetUp() override;
    void ResetUI();
    Routine ApplyChanges();

    void OnChange_Language(int index) { SelectedLanguage = static_cast<ESupportedLanguage>(index); }
    void OnCheck_SpecialThemes(bool bIsOn) { bIsSpecialThemesActive = bIsOn; }
    void OnClick_ChangeMeasurement(int increment);
    void OnClick_ChangeFrameRate(int increment);
    void OnClick_Back();

    Ref<Menu> Main;
    Ref<Dropdown> LanguageDropdown;
    Ref<LocalizedText> MeasurementText;
    Ref<Toggle> SpecialThemesToggle;
    Ref<TextComponent> FrameRateText;
    Ref<LocalizedText> FrameRateWarningText;

    ESupportedLanguage SelectedLanguage = ESupportedLanguage::EnglishUK;
    ESystemofMeasurement SelectedSystemofMeasurement = ESystemofMeasurement::Metric;
    bool bIsSpecialThemesActive = false;
    int FrameRateIndex = 0;
};

}  // namespace game
