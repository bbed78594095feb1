/*
 * Reads and rebuilds UTF-8 one code point at a time by means of utf8proc. The functions on whole
 * strings run on TakeCodePoint, which shortens the view it is given, so their loops end when
 * nothing is left of it. Those that build a new string write it back through AppendUtf8.
 */
#include "engine/text/Unicode.h"

#include <utf8proc.h>

namespace engine {

char32_t TakeCodePoint(std::string_view& text) {
    utf8proc_int32_t codePoint = 0;
    const auto length =
        utf8proc_iterate(reinterpret_cast<const utf8proc_uint8_t*>(text.data()), text.size(), &codePoint);
    // An error gives a negative length. One byte is skipped then, or the loops below would never
    // end.
    text.remove_prefix(length > 0 ? length : 1);
    return length > 0 ? codePoint : U'\uFFFD';
}

void AppendUtf8(std::string& text, char32_t codePoint) {
    utf8proc_uint8_t bytes[4];
    text.append(bytes, bytes + utf8proc_encode_char(codePoint, bytes));
}

size_t CountCodePoints(std::string_view text) {
    size_t count = 0;
    for (; !text.empty(); ++count) TakeCodePoint(text);
    return count;
}

std::string_view FirstCodePoints(std::string_view text, size_t count) {
    std::string_view rest = text;
    for (; count > 0 && !rest.empty(); --count) TakeCodePoint(rest);
    return text.substr(0, text.size() - rest.size());
}

std::string WithoutControlCharacters(std::string_view text) {
    std::string kept;
    while (!text.empty()) {
        const char32_t codePoint = TakeCodePoint(text);
        // A line break is itself in category Cc, so it needs the exception; a tab is dropped.
        // U+FFFD is a symbol, so malformed bytes stay visible as replacement characters.
        if (codePoint == '\n' || utf8proc_category_string(codePoint)[0] != 'C') AppendUtf8(kept, codePoint);
    }
    return kept;
}

bool IsLetter(char32_t codePoint) {
    return utf8proc_category_string(codePoint)[0] == 'L';
}

char32_t ToUpper(char32_t codePoint, ECasing casing) {
    if (casing == ECasing::Turkish && codePoint == U'i') return U'İ';
    // İ is upper case already and would pass through utf8proc_toupper unchanged.
    if (casing == ECasing::Common && codePoint == U'İ') return U'I';
    return utf8proc_toupper(codePoint);
}

std::string ToUpper(std::string_view text, ECasing casing) {
    std::string upper;
    while (!text.empty()) AppendUtf8(upper, ToUpper(TakeCodePoint(text), casing));
    return upper;
}

}  // namespace engine
