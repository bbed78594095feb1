#pragma once

#include <cstdint>
#include <map>
#include <string>

#include "engine/assets/Held.h"
#include "engine/templates/Event.h"
#include "game/frame/Singleton.h"

namespace game {

// These numbers are stored in the preferences.
enum class ESupportedLanguage : uint8_t { EnglishUS, EnglishUK, French, Portuguese, Spanish, Turkish, Italian };
enum class ESystemofMeasurement : uint8_t { Metric, Imperial };
enum class EClockSystem : uint8_t { Hour12, Hour24 };
enum class EDateSystem : uint8_t { MDY, DMY };

// One language's texts by key.
struct TextTable : Asset {
    static constexpr std::string_view KIND = "texts";

    explicit TextTable(const AssetInfo& info) : TextTable(info.ReadFile()) {}
    // One "key,text" a line. The first of two equal keys counts.
    explicit TextTable(std::string_view resource);

    std::map<std::string, std::string, std::less<>> Texts;
};

// The player's language and conventions, and the table in which every text that the player reads is looked up.
class Localization : public GameService<Localization> {
public:
    // Null when the table lacks the key.
    static const std::string* Find(std::string_view key);
    // The text with its placeholders filled. A missing key is a logged error and an empty text. A parameter
    // shows literally, since a player may have written it, unless it is given as `Markup(text)`.
    static std::string TextList(std::string_view key, const FormatArguments& parameters);
    template <class... Args>
    static std::string Text(std::string_view key, const Args&... parameters) {
        return TextList(key, {FormatArgument(parameters)...});
    }

    // Takes the stored choices, or else the device's, and stores those.
    void Initialize();
    void LoadLocalizationFile();
    void ChangeLanguage(ESupportedLanguage newLanguage);
    void ChangeSystemofMeasurement(ESystemofMeasurement newUnitSystem);

    ESupportedLanguage GetLanguage() const { return CurrentLanguage; }
    // As in a player's profile: "en", "fr".
    std::string_view GetLanguageCode() const;
    // As in the texts, where British English is "uk".
    std::string_view GetTextsCode() const;
    ESystemofMeasurement GetSystemofMeasurement() const { return CurrentSystemofMeasurement; }
    bool IsImperial() const { return CurrentSystemofMeasurement == ESystemofMeasurement::Imperial; }
    EClockSystem GetClockSystem() const { return ClockSystem; }
    EDateSystem GetDateSystem() const { return DateSystem; }

    Event<> OnLanguageChanged;
    bool bIsInitialized = false;
    // While it is false, the previous language still answers.
    bool bIsLanguageLoaded = false;

private:
    void OnTableLoaded(ESupportedLanguage language, Held<TextTable> table);

    Held<TextTable> LocalizedTexts;
    ESupportedLanguage CurrentLanguage = ESupportedLanguage::EnglishUK;
    ESystemofMeasurement CurrentSystemofMeasurement = ESystemofMeasurement::Metric;
    EClockSystem ClockSystem = EClockSystem::Hour24;
    EDateSystem DateSystem = EDateSystem::DMY;
};

}  // namespace game
