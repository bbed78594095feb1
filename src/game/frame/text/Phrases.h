#pragma once

#include <string>

#include "game/frame/text/Localization.h"
#include "rules/Prices.h"
#include "strings/Formats.h"
#include "strings/Localization.h"

// Figures that many texts name, in the player's language.
namespace game {

inline std::string NameOfLevel(int level) {
    return Localization::Text(Format(TextKeys::LevelName, level));
}

// The parameters of a text that tells from which level something is open.
inline FormatArguments NameAndNumberOfLevel(int level) {
    return {NameOfLevel(level), level};
}

// A number with its unit. In French and Portuguese, zero takes the singular as well.
inline std::string Counted(int64_t amount, std::string_view one, std::string_view many) {
    const ESupportedLanguage language = Localization::Singleton->GetLanguage();
    const bool bIsZeroSingular = language == ESupportedLanguage::French || language == ESupportedLanguage::Portuguese;
    const bool bIsSingular = amount == 1 || (amount == 0 && bIsZeroSingular);
    return Localization::Text(bIsSingular ? one : many, Format(Formats::Number, amount));
}

inline std::string InCoins(int64_t amount) {
    return Counted(amount, TextKeys::OneCoinShort, TextKeys::CoinsShort);
}

inline std::string InCrates(int64_t amount) {
    return Counted(amount, TextKeys::OnePayloadBox, TextKeys::PayloadBox);
}

inline std::string InUnits(int64_t amount) {
    return Counted(amount, TextKeys::OnePayloadUnit, TextKeys::PayloadUnit);
}

// The parameters of a text that names a price both ways.
inline FormatArguments InBothCurrencies(const Prices_Json& price) {
    return {Format(Formats::Money, price.Money), InCoins(price.Coins)};
}

// With its sign, which some languages put first.
inline std::string AsPercent(float percent) {
    return Localization::Text(TextKeys::Percent, Format(Formats::Percent, percent));
}

}  // namespace game
