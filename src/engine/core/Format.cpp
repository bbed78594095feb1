/*
 * Turns a pattern with numbered placeholders and a list of arguments into text. FormatList scans
 * the pattern and hands the inside of a placeholder to Fill, which picks the argument and, for a
 * number with a style, lets ReadStyle interpret the style and Styled write the digits. The signs
 * for groups and decimals are passed along with the call; ShownSigns holds the set that callers
 * get by default.
 */
#include "engine/core/Format.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <optional>

#include "engine/core/Parse.h"

namespace engine {
namespace {

// These are views, so the characters given to ShowNumbersWith must outlive every use of them.
NumberSigns ShownSigns;

// How a number is to be written.
struct NumberStyle {
    size_t WholeDigits = 1;
    size_t MinDecimals = 0;
    size_t MaxDecimals = 0;
    bool bGrouped = false;
};

// The text must not be empty, which Fill checks before it calls. "d3" pads to three digits, and
// "n" alone means two decimals with groups.
NumberStyle ReadStyle(std::string_view text) {
    const char letter = static_cast<char>(std::tolower(text.front()));
    if (letter == 'd') return {.WholeDigits = TryParse<size_t>(text.substr(1)).value_or(1)};
    if (letter == 'n' || letter == 'f') {
        const size_t decimals = TryParse<size_t>(text.substr(1)).value_or(2);
        return {1, decimals, decimals, letter == 'n'};
    }
    const std::string_view whole = text.substr(0, text.find('.'));
    // Without a point, whole.size() + 1 lies past the end; the limit keeps substr from throwing.
    const std::string_view fraction = text.substr(std::min(text.size(), whole.size() + 1));
    const auto zeros = [](std::string_view digits) { return static_cast<size_t>(std::ranges::count(digits, '0')); };
    // "#,##0.0#" gives one whole digit, one to two decimals, and groups.
    return {zeros(whole), zeros(fraction), fraction.size(), whole.find(',') != whole.npos};
}

// A float keeps only the digits that it really has, so that 0.1f reads "0.1".
std::string Plain(const FormatArgument& argument) {
    if (const auto* number = std::get_if<float>(&argument.Value)) return fmt::format("{:.7g}", *number);
    if (const auto* number = std::get_if<double>(&argument.Value)) return fmt::format("{:.15g}", *number);
    if (const auto* number = std::get_if<int64_t>(&argument.Value)) return fmt::to_string(*number);
    return std::get<std::string>(argument.Value);
}

std::string Styled(long double number, const NumberStyle& style, const NumberSigns& signs) {
    // Halves round away from zero; the nudge covers those that binary cannot hold exactly, such as 1.005.
    const long double scaled = std::round(std::abs(number) * std::pow(10.0L, style.MaxDecimals) + 1e-7L);
    // Padding leaves a whole digit in front of the decimals: 0.05 with two decimals is 5, written
    // "005" and cut into "0" and "05".
    const std::string digits =
        fmt::format("{:0{}.0f}", scaled, style.MaxDecimals + std::max<size_t>(style.WholeDigits, 1));

    std::string whole = digits.substr(0, digits.size() - style.MaxDecimals);
    std::string fraction = digits.substr(whole.size());
    while (fraction.size() > style.MinDecimals && fraction.back() == '0') fraction.pop_back();
    // Going from the right keeps the earlier positions valid: 1234567 becomes 1234,567 and then
    // 1,234,567.
    for (size_t end = whole.size(); style.bGrouped && end > 3; end -= 3) whole.insert(end - 3, signs.Group);
    if (!fraction.empty()) whole.append(signs.Decimal).append(fraction);
    // What rounds to zero loses its minus, so -0.001 with two decimals reads 0.00.
    return number < 0 && scaled != 0 ? "-" + whole : whole;
}

std::optional<std::string> Fill(std::string_view placeholder, std::span<const FormatArgument> arguments,
                                const NumberSigns& signs) {
    const size_t colon = placeholder.find(':');
    const auto index = TryParse<size_t>(placeholder.substr(0, colon));
    if (!index || *index >= arguments.size()) return std::nullopt;

    const FormatArgument& argument = arguments[*index];
    std::string plain = Plain(argument);
    const bool bHasStyle = colon != placeholder.npos && colon + 1 < placeholder.size();
    if (!bHasStyle || std::holds_alternative<std::string>(argument.Value)) return plain;
    const NumberStyle style = ReadStyle(placeholder.substr(colon + 1));
    if (const auto* whole = std::get_if<int64_t>(&argument.Value)) return Styled(*whole, style, signs);
    // Going through the text gives a float its short decimal value, 0.1 and not 0.10000000149.
    const auto number = TryParse<double>(plain);
    return number && std::isfinite(*number) ? Styled(*number, style, signs) : plain;
}

}  // namespace

const NumberSigns& ShownNumberSigns() {
    return ShownSigns;
}

void ShowNumbersWith(const NumberSigns& signs) {
    ShownSigns = signs;
}

std::string FormatList(std::string_view pattern, std::span<const FormatArgument> arguments, const NumberSigns& signs) {
    std::string result;
    for (size_t i = 0; i < pattern.size(); ++i) {
        const char character = pattern[i];
        const bool bIsBrace = character == '{' || character == '}';
        if (bIsBrace && pattern.substr(i + 1).starts_with(character)) {
            ++i;
        } else if (const size_t end = character == '{' ? pattern.find('}', i) : pattern.npos; end != pattern.npos) {
            // When nothing can be filled in, only the brace is copied and the scan goes on right
            // behind it.
            if (const auto text = Fill(pattern.substr(i + 1, end - i - 1), arguments, signs)) {
                result += *text;
                i = end;
                continue;
            }
        }
        result += character;
    }
    return result;
}

}  // namespace engine
