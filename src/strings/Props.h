/*
 * Gives the keys of small objects, grouped into general props, highlighted loot and things for
 * homes. In this list each value is spelled exactly like its constant, so a renamed constant
 * should keep its old value unless whatever the key refers to is renamed too. The keys are plain
 * string views, so a misspelt value still compiles and only the lookup can reveal it.
 */
#pragma once

#include <string_view>

// Small things that stand about or are held.
namespace StringLibrary::Props {

inline constexpr std::string_view Safe = "Safe";
inline constexpr std::string_view Cellar = "Cellar";
inline constexpr std::string_view Bottle = "Bottle";
inline constexpr std::string_view Cigarette = "Cigarette";
// Sunglasses come as two props, so the caller has to pick by the character's sex.
inline constexpr std::string_view MaleSunglasses = "MaleSunglasses";
inline constexpr std::string_view FemaleSunglasses = "FemaleSunglasses";
inline constexpr std::string_view MoneyCase = "MoneyCase";
inline constexpr std::string_view Necklace = "Necklace";
inline constexpr std::string_view Phone = "Phone";
// The o of of is lower case in the value as well, and a case-sensitive lookup needs it that way.
inline constexpr std::string_view GlassofWine = "GlassofWine";
inline constexpr std::string_view PoliceHat = "PoliceHat";
inline constexpr std::string_view NurseHat = "NurseHat";
inline constexpr std::string_view FireHydrant = "FireHydrant";
inline constexpr std::string_view HiddenPackage = "HiddenPackage";
inline constexpr std::string_view Target = "Target";
inline constexpr std::string_view MoneyStack = "MoneyStack";
inline constexpr std::string_view Bracelet = "Bracelet";
inline constexpr std::string_view Diamonds = "Diamonds";
inline constexpr std::string_view Ring = "Ring";
inline constexpr std::string_view HardHat = "HardHat";
inline constexpr std::string_view Clock = "Clock";
inline constexpr std::string_view CarKey = "CarKey";
inline constexpr std::string_view CoinBag = "CoinBag";
inline constexpr std::string_view CoinStack = "CoinStack";
inline constexpr std::string_view Box = "Box";

// A container's loot, highlighted.
inline constexpr std::string_view MoneyCaseHighlight = "MoneyCaseHighlight";
// The plain key followed by Highlight: MoneyStack becomes MoneyStackHighlight. Six props have such
// a twin, and others, such as Diamonds or Necklace, do not, so the suffix cannot be added to just
// any key.
inline constexpr std::string_view MoneyStackHighlight = "MoneyStackHighlight";
inline constexpr std::string_view CoinBagHighlight = "CoinBagHighlight";
inline constexpr std::string_view CoinStackHighlight = "CoinStackHighlight";
inline constexpr std::string_view CarKeyHighlight = "CarKeyHighlight";
inline constexpr std::string_view BoxHighlight = "BoxHighlight";

// Homes, and their seasonal decorations.
inline constexpr std::string_view Mailbox = "Mailbox";
// The mailbox above is no decoration; the seasonal ones start here.
inline constexpr std::string_view Fireworks = "Fireworks";
inline constexpr std::string_view Pumpkin = "Pumpkin";
inline constexpr std::string_view Raven = "Raven";
inline constexpr std::string_view ChristmasTree = "ChristmasTree";
inline constexpr std::string_view HeartGraffiti = "HeartGraffiti";

}  // namespace StringLibrary::Props

namespace Props = StringLibrary::Props;
