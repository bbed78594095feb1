#pragma once

#include <charconv>
#include <concepts>
#include <optional>
#include <string_view>
#include <vector>

#include "engine/core/Math.h"

namespace engine {

std::string_view Trim(std::string_view text);
// The trimmed parts between the separators. Empty parts are left out.
std::vector<std::string_view> Split(std::string_view text, std::string_view separators = " \t\r\n");
// For names in code and content; it knows only the ASCII letters.
bool EqualsIgnoringCase(std::string_view a, std::string_view b);

// The number that the whole text spells, in any locale.
template <std::floating_point Number>
std::optional<Number> TryParse(std::string_view text);
template <std::integral Number>
std::optional<Number> TryParse(std::string_view text) {
    Number number{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return number;
}

// "#rrggbb" or "#rrggbbaa".
std::optional<Color> TryParseColor(std::string_view text);

}  // namespace engine
