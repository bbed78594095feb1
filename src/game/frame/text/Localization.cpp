#include "game/frame/text/Localization.h"

#include "engine/os/OperatingSystem.h"
#include "engine/text/Fonts.h"
#include "engine/text/Markup.h"
#include "engine/text/Unicode.h"
#include "game/frame/text/LocalizedText.h"
#include "strings/Localization.h"
#include "strings/PlayerPreferences.h"

namespace game {
namespace {

// A language as the server names it, the table of its texts, and how it writes its numbers.
struct Language {
    std::string_view Code;
    std::string_view Resource;
    NumberSigns Numbers = {.Group = ".", .Decimal = ","};
};

// By ESupportedLanguage.
constexpr Language LANGUAGES[] = {{TextKeys::English, TextKeys::FilePath_EnglishUS, NumberSigns()},
                                  {TextKeys::English, TextKeys::FilePath_EnglishUK, NumberSigns()},
                                  // A space at which no line breaks.
                                  {TextKeys::French, TextKeys::FilePath_French, {.Group = "\u00a0", .Decimal = ","}},
                                  {TextKeys::Portuguese, TextKeys::FilePath_Portuguese},
                                  {TextKeys::Spanish, TextKeys::FilePath_Spanish},
                                  {TextKeys::Turkish, TextKeys::FilePath_Turkish},
                                  {TextKeys::Italian, TextKeys::FilePath_Italian}};
constexpr int MEASUREMENT_SYSTEMS = 2;

constexpr std::string_view ENTRY_SEPERATOR = "\n";
constexpr char FIELD_SEPERATOR = ',';
constexpr char DATA_SEPERATOR = '"';
constexpr std::string_view NEWLINE_PLACEHOLDER = "\\n";
constexpr std::string_view NEWLINE = "\n";

ESupportedLanguage DeviceLanguage(const Locale& locale) {
    const auto found = std::ranges::find(LANGUAGES, locale.Language, &Language::Code);
    const bool bIsOtherEnglish = locale.Language == TextKeys::English && locale.Region != TextKeys::ISORegionCode_US;
    if (found == std::end(LANGUAGES) || bIsOtherEnglish) return ESupportedLanguage::EnglishUK;
    return static_cast<ESupportedLanguage>(found - LANGUAGES);
}

template <class Enum>
Enum ReadChoice(std::string_view key, int count, Enum fallback) {
    const int choice = Preferences::Get().GetIndex(key, count, static_cast<int>(fallback));
    Preferences::Get().SetInt(key, choice);
    return static_cast<Enum>(choice);
}

FormatArguments Escaped(FormatArguments parameters) {
    for (FormatArgument& parameter : parameters) {
        auto* text = std::get_if<std::string>(&parameter.Value);
        if (text && !parameter.bIsMarkup) *text = EscapeMarkup(*text);
    }
    return parameters;
}

}  // namespace

TextTable::TextTable(std::string_view resource) {
    for (const auto entry : std::views::split(resource, ENTRY_SEPERATOR)) {
        std::string line(entry.begin(), entry.end());
        std::erase(line, DATA_SEPERATOR);
        for (size_t at; (at = line.find(NEWLINE_PLACEHOLDER)) != line.npos;) {
            line.replace(at, NEWLINE_PLACEHOLDER.size(), NEWLINE);
        }
        const size_t comma = line.find(FIELD_SEPERATOR);
        if (comma != line.npos) Texts.emplace(line.substr(0, comma), WithoutControlCharacters(line.substr(comma + 1)));
    }
}

const std::string* Localization::Find(std::string_view key) {
    if (!Singleton || !Singleton->LocalizedTexts) return nullptr;
    const auto& texts = Singleton->LocalizedTexts->Texts;
    const auto found = texts.find(key);
    return found == texts.end() ? nullptr : &found->second;
}

std::string Localization::TextList(std::string_view key, const FormatArguments& parameters) {
    if (const std::string* text = Find(key)) return FormatList(*text, Escaped(parameters));
    Log::Error("there is no text '{}'", key);
    return {};
}

void Localization::Initialize() {
    const Locale& locale = OperatingSystem::Get().GetLocale();
    CurrentLanguage = ReadChoice(PlayerPreferences::Language, std::size(LANGUAGES), DeviceLanguage(locale));
    CurrentSystemofMeasurement =
        ReadChoice(PlayerPreferences::MeasurementSystem, MEASUREMENT_SYSTEMS,
                   locale.bIsMetric ? ESystemofMeasurement::Metric : ESystemofMeasurement::Imperial);
    ClockSystem = locale.bIs24Hour ? EClockSystem::Hour24 : EClockSystem::Hour12;
    DateSystem = CurrentLanguage == ESupportedLanguage::EnglishUS ? EDateSystem::MDY : EDateSystem::DMY;
    bIsInitialized = true;
}

std::string_view Localization::GetLanguageCode() const {
    return LANGUAGES[static_cast<int>(CurrentLanguage)].Code;
}

std::string_view Localization::GetTextsCode() const {
    return CurrentLanguage == ESupportedLanguage::EnglishUK ? "uk" : GetLanguageCode();
}

void Localization::LoadLocalizationFile() {
    if (!bIsInitialized) return;
    const std::string_view resource = LANGUAGES[static_cast<int>(CurrentLanguage)].Resource;
    if (!Assets::Load<TextTable>(resource, Bound(this, &Localization::OnTableLoaded, CurrentLanguage))) {
        OnTableLoaded(CurrentLanguage, {});
    }
}

void Localization::OnTableLoaded(ESupportedLanguage language, Held<TextTable> table) {
    if (language != CurrentLanguage) return;
    LocalizedTexts = table ? std::move(table) : Assets::HoldNow<TextTable>(TextKeys::FilePath_EnglishUK);
    bIsLanguageLoaded = true;
    ShowNumbersWith(LANGUAGES[static_cast<int>(language)].Numbers);
    Fonts::Get().Casing = language == ESupportedLanguage::Turkish ? ECasing::Turkish : ECasing::Common;
    LocalizedText::RedrawAll();
    OnLanguageChanged.Raise();
}

void Localization::ChangeLanguage(ESupportedLanguage newLanguage) {
    if (newLanguage == CurrentLanguage) return;
    CurrentLanguage = newLanguage;
    Preferences::Get().SetInt(PlayerPreferences::Language, static_cast<int>(newLanguage));
    bIsLanguageLoaded = false;
    LoadLocalizationFile();
}

void Localization::ChangeSystemofMeasurement(ESystemofMeasurement newUnitSystem) {
    CurrentSystemofMeasurement = newUnitSystem;
    Preferences::Get().SetInt(PlayerPreferences::MeasurementSystem, static_cast<int>(newUnitSystem));
}

REGISTER_COMPONENT(Localization);

}  // namespace game
