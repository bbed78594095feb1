#pragma once

#include <fmt/ranges.h>

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "rules/Json.h"

// The text form of a list in stored preferences and in server fields: "[a,b,c]", without quotes or escapes.
namespace rules {

template <class Range>
std::string CreateJSArray(const Range& elements) {
    return fmt::format("[{}]", fmt::join(elements, ","));
}

// The parts between the commas, blanks and all. A text too short to have brackets is no list.
std::optional<std::vector<std::string>> SplitJSArray(std::string_view text);

// No list at all when one of the parts is not a T.
template <class T>
std::optional<std::vector<T>> CreateArrayFromJSArray(std::string_view text) {
    const auto parts = SplitJSArray(text);
    return parts ? FromJson<std::vector<T>>(ToJson(*parts)) : std::nullopt;
}

}  // namespace rules
