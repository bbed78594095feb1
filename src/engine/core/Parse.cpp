/*
 * Reads words, numbers and colours out of text and reports bad input by an empty result. Trim and
 * Split return views into the text they are given, which must therefore outlive the parts. A
 * number or colour counts only if the parse uses the text up to its last character.
 */
#include "engine/core/Parse.h"

#include <fast_float/fast_float.h>

#include <algorithm>
#include <cctype>

namespace engine {

std::string_view Trim(std::string_view text) {
    constexpr std::string_view BLANKS = " \t\r\n";
    const size_t first = text.find_first_not_of(BLANKS);
    return first == text.npos ? std::string_view() : text.substr(first, text.find_last_not_of(BLANKS) - first + 1);
}

std::vector<std::string_view> Split(std::string_view text, std::string_view separators) {
    std::vector<std::string_view> parts;
    for (size_t start = 0; start < text.size();) {
        // Without a further separator the part runs to the end of the text, and the new start then
        // ends the loop.
        const size_t end = std::min(text.find_first_of(separators, start), text.size());
        if (const auto part = Trim(text.substr(start, end - start)); !part.empty()) parts.push_back(part);
        start = end + 1;
    }
    return parts;
}

bool EqualsIgnoringCase(std::string_view a, std::string_view b) {
    const auto same = [](unsigned char x, unsigned char y) { return std::tolower(x) == std::tolower(y); };
    return a.size() == b.size() && std::equal(a.begin(), a.end(), b.begin(), same);
}

template <std::floating_point Number>
std::optional<Number> TryParse(std::string_view text) {
    Number number{};
    const auto [end, error] = fast_float::from_chars(text.data(), text.data() + text.size(), number);
    // "12px" fails here, since the parse stops before the end.
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return number;
}
// The template is defined only here, so these two types are the ones that other files can link.
template std::optional<float> TryParse(std::string_view);
template std::optional<double> TryParse(std::string_view);

std::optional<Color> TryParseColor(std::string_view text) {
    if (!text.starts_with('#') || (text.size() != 7 && text.size() != 9)) return std::nullopt;
    uint32_t bits = 0;
    const char* end = text.data() + text.size();
    if (std::from_chars(text.data() + 1, end, bits, 16).ptr != end) return std::nullopt;
    // "#ff000080" holds the alpha in its lowest byte: 128 / 255, about 0.5.
    return text.size() == 7 ? Color::FromHex(bits) : Color::FromHex(bits >> 8).WithAlpha((bits & 255) / 255.f);
}

}  // namespace engine
