#include "game/launch/Options.h"

#include <array>

#include "engine/core/Display.h"
#include "engine/os/Preferences.h"
#include "engine/templates/Fields.h"
#include "engine/ui/controls/Dropdown.h"
#include "engine/ui/controls/Toggle.h"
#include "game/frame/sound/SoundManager.h"
#include "game/frame/text/LocalizedText.h"
#include "game/launch/Panels.h"
#include "game/stage/ui/UIManager.h"
#include "strings/Options.h"
#include "strings/PlayerPreferences.h"

namespace game {
namespace {

constexpr std::array FRAME_RATE_LIMITS{30, 45, 60};
constexpr int NUM_OF_FRAME_RATES = FRAME_RATE_LIMITS.size();
constexpr int DEFAULT_FRAME_RATE_INDEX = 1;

}  // namespace

bool Options::AreSpecialThemesActive() {
    return Preferences::Get().GetInt(PlayerPreferences::SpecialThemes, 1) == 1;
}

void Options::OnSetUp() {
    Menu::OnSetUp();
    SelectedLanguage = Localization::Singleton->GetLanguage();
    SelectedSystemofMeasurement = Localization::Singleton->GetSystemofMeasurement();
    bIsSpecialThemesActive = AreSpecialThemesActive();
    FrameRateIndex =
        Preferences::Get().GetIndex(PlayerPreferences::FrameRate, NUM_OF_FRAME_RATES, DEFAULT_FRAME_RATE_INDEX);
    ResetUI();
}

void Options::ResetUI() {
    const bool bIsMetric = SelectedSystemofMeasurement == ESystemofMeasurement::Metric;
    LanguageDropdown->SetValueWithoutNotify(static_cast<int>(SelectedLanguage));
    MeasurementText->UpdateText(bIsMetric ? OptionsKeys::Metric : OptionsKeys::Imperial);
    SpecialThemesToggle->SetOnWithoutNotify(bIsSpecialThemesActive);

    const int limit = FRAME_RATE_LIMITS[FrameRateIndex];
    FrameRateText->SetText(std::to_string(limit));
    FrameRateWarningText->UpdateText(Format(OptionsKeys::FrameRateWarningKey, limit));
    Display::Get().FrameCap = limit;
}

void Options::OnClick_ChangeMeasurement(int increment) {
    using enum ESystemofMeasurement;
    SelectedSystemofMeasurement = SelectedSystemofMeasurement == Metric ? Imperial : Metric;
    ResetUI();
    SoundManager::PlayBrowseSFX(increment);
}

void Options::OnClick_ChangeFrameRate(int increment) {
    FrameRateIndex = Utility::LoopNumber(FrameRateIndex, increment, 0, NUM_OF_FRAME_RATES - 1);
    ResetUI();
    SoundManager::PlayBrowseSFX(increment);
}

void Options::OnClick_Back() {
    if (!bIsMoving) StartRoutine(ApplyChanges());
}

Routine Options::ApplyChanges() {
    UIManager::ShowLoading();
    Preferences::Get().SetInt(PlayerPreferences::SpecialThemes, bIsSpecialThemesActive);
    Preferences::Get().SetInt(PlayerPreferences::FrameRate, FrameRateIndex);
    Localization::Singleton->ChangeSystemofMeasurement(SelectedSystemofMeasurement);
    Localization::Singleton->ChangeLanguage(SelectedLanguage);
    co_await Until([] { return Localization::Singleton->bIsLanguageLoaded; });
    UIManager::HideLoading();
    SwitchPanels(*this, *Main);
}

void Options::Describe(Fields& fields) {
    Menu::Describe(fields);
    FIELDS(Main, LanguageDropdown, MeasurementText, SpecialThemesToggle, FrameRateText, FrameRateWarningText);
    HANDLERS(OnChange_Language, OnCheck_SpecialThemes, OnClick_ChangeMeasurement, OnClick_ChangeFrameRate);
    HANDLERS(OnClick_Back);
}
REGISTER_COMPONENT(Options, .Needs = "RectTransform");

}  // namespace game
