/*
 * Turns text into one styled character for each character shown, with or without reading tags.
 * Both parsers eat a view from the front and work out each byte offset from what is left, while
 * OpenTags carries the style from one character to the next. EscapeMarkup writes each "<" so that
 * ParseMarkup shows it as text, and StripMarkup keeps only the characters that ParseMarkup yields.
 */
#include "engine/text/Markup.h"

#include <algorithm>
#include <array>

#include "engine/core/Parse.h"
#include "engine/text/Unicode.h"

namespace engine {
namespace {

constexpr std::string_view LESS_THAN = "<lt>";
constexpr std::string_view COLOR = "<color=";
constexpr std::array<std::string_view, 7> TAGS{"<b>", "</b>", "<i>", "</i>", "</color>", COLOR, LESS_THAN};

// The tags that are open at a point of the text.
struct OpenTags {
    // Depths, not flags, so closing an inner bold tag leaves the outer one in force.
    int Bold = 0;
    int Italic = 0;
    std::vector<Color> Colors;

    // False when it is not a tag that styles.
    bool Apply(std::string_view tag) {
        if (tag == "<b>" || tag == "<i>") {
            ++(tag == "<b>" ? Bold : Italic);
        } else if (tag == "</b>" || tag == "</i>") {
            int& depth = tag == "</b>" ? Bold : Italic;
            depth = std::max(depth - 1, 0);
        } else if (tag == "</color>") {
            if (!Colors.empty()) Colors.pop_back();
        } else {
            // With the value #ff0000 the tag has 15 characters, of which 15 - 7 - 1 = 7 are the
            // colour.
            const auto color = tag.starts_with(COLOR)
                                   ? TryParseColor(tag.substr(COLOR.size(), tag.size() - COLOR.size() - 1))
                                   : std::nullopt;
            if (!color) return false;
            Colors.push_back(*color);
        }
        return true;
    }

    StyledCharacter Style(char32_t codePoint, size_t offset) const {
        return {codePoint, offset, Colors.empty() ? std::nullopt : std::optional(Colors.back()), Bold > 0, Italic > 0};
    }
};

bool IsUnfinishedTag(std::string_view rest) {
    // A colour tag is unfinished while only hex digits and "#" follow to the end of the text. Once
    // its ">" is there, it is judged as a whole.
    if (rest.starts_with(COLOR)) return rest.find_first_not_of("#0123456789abcdefABCDEF", COLOR.size()) == rest.npos;
    return std::ranges::any_of(TAGS, [&](std::string_view tag) { return tag != rest && tag.starts_with(rest); });
}

}  // namespace

std::vector<StyledCharacter> ParseMarkup(std::string_view text) {
    std::vector<StyledCharacter> characters;
    OpenTags open;
    for (std::string_view rest = text; !rest.empty();) {
        const size_t offset = text.size() - rest.size();
        if (rest.front() == '<') {
            // An unfinished tag reaches the end of the text, so nothing after it is lost.
            if (IsUnfinishedTag(rest)) break;
            // Empty when there is no '>'.
            const std::string_view tag = rest.substr(0, rest.find('>') + 1);
            if (tag == LESS_THAN) characters.push_back(open.Style(U'<', offset));
            if (tag == LESS_THAN || open.Apply(tag)) {
                rest.remove_prefix(tag.size());
                continue;
            }
        }
        // A "<" that opens no known tag ends up here as text, and so does one whose colour cannot
        // be read.
        characters.push_back(open.Style(TakeCodePoint(rest), offset));
    }
    return characters;
}

std::vector<StyledCharacter> ParseLiteral(std::string_view text) {
    std::vector<StyledCharacter> characters;
    for (std::string_view rest = text; !rest.empty();) {
        const size_t offset = text.size() - rest.size();
        characters.push_back({TakeCodePoint(rest), offset});
    }
    return characters;
}

std::string EscapeMarkup(std::string_view text) {
    std::string escaped;
    // Taken by reference, since the view points at the byte itself.
    for (const char& byte : text) escaped += byte == '<' ? LESS_THAN : std::string_view(&byte, 1);
    return escaped;
}

std::string StripMarkup(std::string_view text) {
    std::string plain;
    for (const StyledCharacter& character : ParseMarkup(text)) AppendUtf8(plain, character.CodePoint);
    return plain;
}

}  // namespace engine
