#pragma once

#include <concepts>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

namespace engine {

// A number or a text to be put into a pattern.
struct FormatArgument {
    FormatArgument(std::integral auto number) : Value(static_cast<int64_t>(number)) {}
    FormatArgument(float number) : Value(number) {}
    FormatArgument(double number) : Value(number) {}
    FormatArgument(std::string text) : Value(std::move(text)) {}
    FormatArgument(std::string_view text) : Value(std::string(text)) {}
    FormatArgument(const char* text) : Value(std::string(text)) {}

    std::variant<int64_t, float, double, std::string> Value;
    bool bIsMarkup = false;
};

// Marks a text whose tags are meant. Whoever puts it into a text for the screen leaves it unescaped.
inline FormatArgument Markup(std::string text) {
    FormatArgument argument(std::move(text));
    argument.bIsMarkup = true;
    return argument;
}

using FormatArguments = std::vector<FormatArgument>;

// What stands between a number's thousands, and before its decimals.
struct NumberSigns {
    std::string_view Group = ",";
    std::string_view Decimal = ".";
};

// The signs of the language that people read. They are English until a game chooses others.
const NumberSigns& ShownNumberSigns();
void ShowNumbersWith(const NumberSigns& signs);

// Fills the numbered placeholders of a pattern:
//   {0}  as it is      {0:n2}  1,234.50      {0:00}  07      {0:0.00}  3.10      {0:0.#}  3.1 or 3      {{  a brace
// A placeholder with no argument stays as it is written.
std::string FormatList(std::string_view pattern, std::span<const FormatArgument> arguments,
                       const NumberSigns& signs = ShownNumberSigns());

template <class... Args>
std::string Format(std::string_view pattern, const Args&... arguments) {
    return FormatList(pattern, FormatArguments{FormatArgument(arguments)...});
}

// The same for a program to read, whatever the player's language.
template <class... Args>
std::string FormatData(std::string_view pattern, const Args&... arguments) {
    return FormatList(pattern, FormatArguments{FormatArgument(arguments)...}, NumberSigns());
}

}  // namespace engine
