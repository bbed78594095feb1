/*
 * Turns an English phrase into the wordings that may stand for it on the screen in the game's
 * current language. It searches the English table for patterns that contain the phrase, looks up
 * each one's translation by the same key, and cuts that at placeholders and line breaks. The
 * result is a list of candidates, which may include repeats and pieces of unrelated texts that
 * share the phrase.
 */
#include "playtest/driver/Phrasebook.h"

#include "engine/assets/Assets.h"
#include "engine/core/Format.h"
#include "engine/core/Parse.h"
#include "engine/text/Markup.h"
#include "game/frame/text/Localization.h"
#include "strings/Localization.h"

namespace playtest {
namespace {

using namespace engine;
using namespace game;

// Shorter pieces turn up in any sentence.
constexpr size_t TELLING_LENGTH = 3;

bool IsGameInScriptLanguage() {
    return !Localization::Singleton || Localization::Singleton->GetLanguage() == ESupportedLanguage::EnglishUS;
}

// What stands between a text's placeholders and line breaks.
std::vector<std::string> FixedPieces(std::string_view pattern) {
    // "Pay {0} now\nor leave" gives "Pay ", " now" and "or leave". Pieces may be empty or blank;
    // the caller drops those.
    std::vector<std::string> pieces(1);
    bool bIsInPlaceholder = false;
    for (const char letter : StripMarkup(pattern)) {
        if (letter == '{' || letter == '}') bIsInPlaceholder = letter == '{';
        if (letter == '}' || letter == '\n') {
            pieces.emplace_back();
        } else if (!bIsInPlaceholder) {
            pieces.back() += letter;
        }
    }
    return pieces;
}

// "You can carry 160" quotes "You can carry {0} more." only as far as the figure.
std::string_view BeforeFigures(std::string_view words) {
    // "Buy 3 more" is cut to "Buy", while "$500 left" would leave nothing and is therefore kept
    // whole.
    const std::string_view start = Trim(words.substr(0, words.find_first_of("$0123456789")));
    return start.size() < TELLING_LENGTH ? words : start;
}

// "$1,200" as the player's language writes it.
std::string WithShownNumbers(std::string_view words) {
    const auto isDigitAt = [&](size_t at) { return at < words.size() && std::isdigit(words[at]); };
    std::string shown;
    for (size_t i = 0; i < words.size(); ++i) {
        // A sign counts only between two digits, so in "1,200." the comma changes and the full
        // stop stays.
        const bool bIsInNumber = i > 0 && isDigitAt(i - 1) && isDigitAt(i + 1);
        if (bIsInNumber && words[i] == ',') {
            shown += ShownNumberSigns().Group;
        } else if (bIsInNumber && words[i] == '.') {
            shown += ShownNumberSigns().Decimal;
        } else {
            shown += words[i];
        }
    }
    return shown;
}

}  // namespace

std::vector<std::string> Translations(std::string_view words) {
    if (IsGameInScriptLanguage()) return {std::string(words)};
    std::vector<std::string> wordings{std::string(words), WithShownNumbers(words)};

    const Held<TextTable> english = Assets::HoldNow<TextTable>(TextKeys::FilePath_EnglishUS);
    for (const auto& [key, pattern] : english->Texts) {
        const std::string* translated = Localization::Find(key);
        // The whole pattern has to contain the phrase's start, so a phrase that runs across a
        // placeholder with words in it finds nothing.
        if (!translated || StripMarkup(pattern).find(BeforeFigures(words)) == pattern.npos) continue;
        for (const std::string& piece : FixedPieces(*translated)) {
            if (Trim(piece).size() >= TELLING_LENGTH) wordings.emplace_back(Trim(piece));
        }
    }
    return wordings;
}

}  // namespace playtest
