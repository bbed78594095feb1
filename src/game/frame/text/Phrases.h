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

inline std::string InCoins(int64_t amount) {
    return Localization::Text(amount == 1 ? TextKeys::OneCoinShort : TextKeys::CoinsShort,
                              Format(Formats::Number, amount));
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
