#pragma once

#include <array>
#include <string_view>

// Keys of the preferences stored on the device. Changing one loses what players have stored under it.
namespace StringLibrary::PlayerPreferences {

// Options.
inline constexpr std::string_view PrivacyPolicy = "PrivacyPolicy";  // 1 once accepted
inline constexpr std::string_view PrivacyPolicyVersion = "PrivacyPolicyVersion";
inline constexpr std::string_view Language = "Language";                    // an ESupportedLanguage
inline constexpr std::string_view MeasurementSystem = "MeasurementSystem";  // an ESystemofMeasurement
inline constexpr std::string_view SpecialThemes = "SpecialThemes";          // on unless 0
inline constexpr std::string_view FrameRate = "FrameRate";                  // index of the limit

// Login.
inline constexpr std::string_view DeviceID = "DeviceID";
inline constexpr std::string_view SavedLogin = "SavedLogin";  // user name or e-mail
inline constexpr std::string_view Password = "Password";      // names an entry of the keyring, never a preference
// Not a key: it fills the password field in place of the remembered password.
inline constexpr std::string_view Password_Placeholder = "Jh udijjdbm yzd knr :)";

// The character that had no password, and came with the device, until they were given one here.
inline constexpr std::string_view SecuredCharacter = "SecuredCharacter";

// Music.
inline constexpr std::string_view MuteMusics = "MuteMusics";
// By music context: an index into Sounds::AllMusicNames, or -1 for the default.
inline constexpr auto CustomMusic = std::to_array<std::string_view>(
    {"main_menu", "safehouse_mansion", "computer", "armory", "garage", "street_race", "vehicle_theft", "shopping",
     "buy_vehicle", "shooting_range", "casino", "hospital", "jail", "gang", "warehouse", "hitman_job_sniper",
     "hitman_job_raid", "heist", "heist_result"});

// What the player has already seen.
inline constexpr std::string_view MailboxTitle = "MailboxTitle";
// By tab: 1 once it has been opened.
inline constexpr auto CharMenuHints = std::to_array<std::string_view>(
    {"CharMenuNotifications", "CharMenuPreferences", "CharMenuPartner", "CharMenuLeaderboard", "CharMenuPlayerSearch",
     "CharMenuTipsAndHints", "CharMenuBanMeter", "CharMenuAccount", "CharMenuGiftCodes"});
inline constexpr std::string_view WhatsNewVersion = "WhatsNewVersion";

// For each category, the items that are still marked as new.
inline constexpr std::string_view NewCars = "NewCars";
inline constexpr std::string_view NewMotorcycles = "NewMotorcycles";
inline constexpr std::string_view NewPrimaryWeapons = "NewPrimaryWeapons";
inline constexpr std::string_view NewSecondaryWeapons = "NewSecondaryWeapons";
inline constexpr std::string_view NewMeleeWeapons = "NewMeleeWeapons";
inline constexpr std::string_view NewFaceArmors = "NewFaceArmors";
inline constexpr std::string_view NewBulletproofVests = "NewBulletproofVests";
inline constexpr std::string_view NewArmProtectors = "NewArmProtectors";
inline constexpr std::string_view NewForearmProtectors = "NewForearmProtectors";
inline constexpr std::string_view NewThighProtectors = "NewThighProtectors";
inline constexpr std::string_view NewLegProtectors = "NewLegProtectors";
inline constexpr std::string_view NewMaleEyesLips = "NewMaleEyesLips";
inline constexpr std::string_view NewMaleHairs = "NewMaleHairs";
inline constexpr std::string_view NewFemaleEyesLips = "NewFemaleEyesLips";
inline constexpr std::string_view NewFemaleHairs = "NewFemaleHairs";
inline constexpr std::string_view NewMaleEyewears = "NewMaleEyewears";
inline constexpr std::string_view NewMaleTopClothes = "NewMaleTopClothes";
inline constexpr std::string_view NewMaleBottomClothes = "NewMaleBottomClothes";
inline constexpr std::string_view NewMaleSpecialClothes = "NewMaleSpecialClothes";
inline constexpr std::string_view NewFemaleEyewears = "NewFemaleEyewears";
inline constexpr std::string_view NewFemaleTopClothes = "NewFemaleTopClothes";
inline constexpr std::string_view NewFemaleBottomClothes = "NewFemaleBottomClothes";
inline constexpr std::string_view NewFemaleDresses = "NewFemaleDresses";
inline constexpr std::string_view NewFemaleSpecialClothes = "NewFemaleSpecialClothes";
inline constexpr std::string_view NewEngines = "NewEngines";
inline constexpr std::string_view NewTurbos = "NewTurbos";
inline constexpr std::string_view NewTransmissions = "NewTransmissions";
inline constexpr std::string_view NewSuspensions = "NewSuspensions";
inline constexpr std::string_view NewBrakes = "NewBrakes";
inline constexpr std::string_view NewTires = "NewTires";
inline constexpr std::string_view NewContainers = "NewContainers";
inline constexpr std::string_view NewCardPacks = "NewCardPacks";

// What the scheduled notifications were written with.
inline constexpr std::string_view NotificationCharacterName = "NotifCharName";
inline constexpr std::string_view NotificationLanguage = "NotifLang";

}  // namespace StringLibrary::PlayerPreferences

namespace PlayerPreferences = StringLibrary::PlayerPreferences;
