#include "playtest/driver/Phrasebook.h"

#include <algorithm>

#include "engine/assets/Assets.h"
#include "engine/core/Parse.h"
#include "engine/text/Markup.h"
#include "game/frame/text/Localization.h"
#include "strings/Localization.h"

namespace playtest {
namespace {

using namespace engine;
using namespace game;

// Shorter pieces turn up in any sentence.
constexpr size_t TELLING_LENGTH = 4;

// What stands between a text's placeholders.
std::vector<std::string> FixedPieces(std::string_view pattern) {
    const std::string plain = StripMarkup(pattern);
    std::vector<std::string> pieces;
    for (std::string_view rest = plain;; rest.remove_prefix(rest.find('}') + 1)) {
        pieces.emplace_back(Trim(rest.substr(0, rest.find('{'))));
        if (rest.find('}') == rest.npos) return pieces;
    }
}

// "Room for" and "Room for 160" both quote "Room for {0}".
bool Quotes(std::string_view words, std::string_view pattern) {
    const std::vector<std::string> pieces = FixedPieces(pattern);
    return std::ranges::any_of(pieces, [&](const std::string& piece) {
        const bool bMayRunOn = pieces.size() > 1 && piece.size() >= TELLING_LENGTH;
        return piece.find(words) != piece.npos || (bMayRunOn && words.find(piece) != words.npos);
    });
}

}  // namespace

bool IsGameInEnglish() {
    return !Localization::Singleton || Localization::Singleton->GetLanguageCode() == TextKeys::English;
}

std::vector<std::string> Translations(std::string_view words) {
    std::vector<std::string> wordings{std::string(words)};
    if (IsGameInEnglish()) return wordings;

    const Held<TextTable> english = Assets::HoldNow<TextTable>(TextKeys::FilePath_EnglishUS);
    for (const auto& [key, pattern] : english->Texts) {
        const std::string* translated = Localization::Find(key);
        if (!translated || !Quotes(words, pattern)) continue;
        std::string longest = std::ranges::max(FixedPieces(*translated), {}, &std::string::size);
        if (!longest.empty()) wordings.push_back(std::move(longest));
    }
    return wordings;
}

}  // namespace playtest
