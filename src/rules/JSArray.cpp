/*
 * Splits a bracketed list at its commas, dropping the first and last character unseen.
 */
#include "rules/JSArray.h"

#include <ranges>

namespace rules {

std::optional<std::vector<std::string>> SplitJSArray(std::string_view text) {
    constexpr std::size_t BRACKETS = 2;
    if (text.size() < BRACKETS) return std::nullopt;

    std::vector<std::string> parts;
    for (const auto part : text.substr(1, text.size() - BRACKETS) | std::views::split(',')) {
        parts.emplace_back(part.begin(), part.end());
    }
    // Splitting empty text yields no parts, so "[]" gives one empty part.
    if (parts.empty()) parts.emplace_back();
    return parts;
}

}  // namespace rules
