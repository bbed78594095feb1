#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Math.h"

namespace engine {

// One character as it is shown.
struct StyledCharacter {
    char32_t CodePoint = 0;
    // Where it starts in the text, in bytes.
    size_t Offset = 0;
    // Empty for the text's own colour.
    std::optional<Color> Tint;
    bool bIsBold = false;
    bool bIsItalic = false;
};

// Reads the tags <b>, <i> and <color=#rrggbb> (or #rrggbbaa), their closing tags, and <lt> for a "<". Anything else is
// text. A tag that the end of the text cuts short is left out, so that a text can be typed on letter by letter.
std::vector<StyledCharacter> ParseMarkup(std::string_view text);
std::vector<StyledCharacter> ParseLiteral(std::string_view text);

// Makes what a player wrote safe to put inside markup.
std::string EscapeMarkup(std::string_view text);
std::string StripMarkup(std::string_view text);

}  // namespace engine
