#pragma once

#include <string>
#include <string_view>

namespace engine {

// Takes the first character off UTF-8 text that is not empty. A malformed byte reads as the replacement character.
char32_t TakeCodePoint(std::string_view& text);
void AppendUtf8(std::string& text, char32_t codePoint);
size_t CountCodePoints(std::string_view text);
// The first so many characters.
std::string_view FirstCodePoints(std::string_view text, size_t count);

// Without control, format, private and unassigned characters. Line breaks stay.
std::string WithoutControlCharacters(std::string_view text);

bool IsLetter(char32_t codePoint);

// Turkish pairs the dotted i with İ, and the dotless ı with I. Elsewhere each of them is an I, so that what was typed
// on any keyboard matches.
enum class ECasing { Common, Turkish };

char32_t ToUpper(char32_t codePoint, ECasing casing);
std::string ToUpper(std::string_view text, ECasing casing);

}  // namespace engine
