/*
 * Collects the names used to choose a language resource and to look up text in it. Two types are
 * used on purpose of checking: MessageKey marks a finished key that must have a text, while a
 * plain string_view marks a path, a code or a pattern that is not a key itself. MessageKey is only
 * an alias, so the compiler accepts either one in place of the other; the distinction matters to
 * the cook, which goes by the declared type. Callers reach everything here through the alias
 * TextKeys.
 */
#pragma once

#include <string_view>

#include "strings/MessageKey.h"

// Language resources, language codes, and the labels that code puts together.
namespace StringLibrary::Localization {

// The language resources.
inline constexpr std::string_view FilePath_EnglishUS = "Localization/en-us";
// English is the one language with two resources, so the code en alone does not settle which to
// load; the region does. For the others the path ends in the language code, as in Localization/fr
// and fr.
inline constexpr std::string_view FilePath_EnglishUK = "Localization/en-uk";
inline constexpr std::string_view FilePath_French = "Localization/fr";
inline constexpr std::string_view FilePath_Portuguese = "Localization/pt";
inline constexpr std::string_view FilePath_Spanish = "Localization/es";
inline constexpr std::string_view FilePath_Turkish = "Localization/tr";
inline constexpr std::string_view FilePath_Italian = "Localization/it";

// Language codes of a player's profile, and the region whose English is American.
inline constexpr std::string_view English = "en";
inline constexpr std::string_view French = "fr";
inline constexpr std::string_view Portuguese = "pt";
inline constexpr std::string_view Spanish = "es";
inline constexpr std::string_view Turkish = "tr";
inline constexpr std::string_view Italian = "it";
inline constexpr std::string_view ISORegionCode_US = "US";

// Patterns of message keys.
inline constexpr std::string_view Tips = "tips{0}";
// {0} must be filled in before a lookup: 12 gives level_12. Declared as a MessageKey, the raw
// pattern would need a text of its own and the cook would fail. The separator is part of the
// pattern: tips and random_name have no underscore before the number.
inline constexpr std::string_view LevelName = "level_{0}";
inline constexpr std::string_view RandomName = "random_name{0}";

// Units.
inline constexpr MessageKey Speed_KPH = "speed_kph";
inline constexpr MessageKey Speed_MPH = "speed_mph";
inline constexpr MessageKey Weight_KG = "weight_kg";
inline constexpr MessageKey Weight_Lbs = "weight_lbs";
inline constexpr MessageKey PayloadBox = "payload_box";
// Singular and plural are separate keys, so the caller chooses by amount; the same holds for the
// payload units, the times and the coins.
inline constexpr MessageKey OnePayloadBox = "one_payload_box";
inline constexpr MessageKey PayloadUnit = "payload_unit";
inline constexpr MessageKey OnePayloadUnit = "one_payload_unit";
inline constexpr MessageKey Percent = "percent_symbol";
inline constexpr MessageKey Hours = "hours";
inline constexpr MessageKey Hour = "hour";
inline constexpr MessageKey Minutes = "minutes";
inline constexpr MessageKey Minute = "minute";
inline constexpr MessageKey Seconds = "seconds";
// Named apart from the other units because Second, further down, is the ranking position 2nd in
// this same namespace.
inline constexpr MessageKey SecondTime = "second";
inline constexpr MessageKey Milliseconds = "milliseconds";
inline constexpr MessageKey Millisecond = "millisecond";

// Short names of statistics.
inline constexpr MessageKey HealthPointsShort = "health_points_short";
inline constexpr MessageKey ArmorPointsShort = "armor_points_short";
inline constexpr MessageKey ExperienceShort = "experience_short";
inline constexpr MessageKey CoinsShort = "coins_short";
inline constexpr MessageKey OneCoinShort = "one_coin_short";
inline constexpr MessageKey ShootingSkillShort = "shooting_skill_short";
inline constexpr MessageKey DrivingSkillShort = "driving_skill_short";
inline constexpr MessageKey JailbreakSkillShort = "jailbreak_skill_short";

// Roles.
inline constexpr MessageKey Leader = "leader";
inline constexpr MessageKey Gunner = "gunner";
inline constexpr MessageKey Engineer = "engineer";
inline constexpr MessageKey Driver = "driver";
inline constexpr MessageKey Member = "member";

// Ranking positions.
inline constexpr MessageKey First = "1st";
// The values start with a digit, which a C++ identifier cannot do, so name and key differ here.
inline constexpr MessageKey Second = "2nd";
inline constexpr MessageKey Third = "3rd";
inline constexpr MessageKey Nth = "nth";

// Other labels.
inline constexpr MessageKey GotoSafehouse = "go_to_safehouse";
inline constexpr MessageKey GotoMansion = "go_to_mansion";
inline constexpr MessageKey FreeText = "free_text";
inline constexpr MessageKey Level_Money = "level_money";
inline constexpr MessageKey MoneyBonusPercent = "money_bonus_percent";
inline constexpr MessageKey XPBonusPercent = "xp_bonus_percent";
// A key of its own for both bonuses together, not a join of the two keys above.
inline constexpr MessageKey MoneyXPBonusPercent = "money_xp_bonus_percent";
inline constexpr MessageKey Full = "full_parentheses";
inline constexpr MessageKey RatioFull = "ratio_full";
inline constexpr MessageKey Nothing = "nothing";
inline constexpr MessageKey Bullets = "bullets";
inline constexpr MessageKey Damage = "damage";
inline constexpr MessageKey VehicleArmor = "vehicle_armor";

}  // namespace StringLibrary::Localization

namespace TextKeys = StringLibrary::Localization;
