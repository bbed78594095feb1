/*
 * Looks up one field in URL-encoded text and decodes its value. The text is split at each & before
 * anything is decoded, so an encoded %26 stays part of its value.
 */
#include "server/http/Form.h"

#include <charconv>
#include <cstdint>
#include <ranges>

namespace server {
namespace {

std::string Decode(std::string_view text) {
    constexpr int HEXADECIMAL = 16;
    constexpr std::size_t DIGITS = 2;
    std::string decoded;
    for (std::size_t i = 0; i < text.size(); ++i) {
        const std::string_view digits = text.substr(i + 1, DIGITS);
        std::uint8_t byte = 0;
        // A % without two hexadecimal digits after it is kept as it is: "5%" stays "5%", while
        // "a%20b+c" becomes "a b c".
        if (text[i] == '%' && digits.size() == DIGITS &&
            std::from_chars(digits.begin(), digits.end(), byte, HEXADECIMAL).ptr == digits.end()) {
            decoded += static_cast<char>(byte);
            i += DIGITS;
        } else {
            decoded += text[i] == '+' ? ' ' : text[i];
        }
    }
    return decoded;
}

}  // namespace

std::string FormValue(std::string_view form, std::string_view name) {
    const std::string prefix = std::string{name} + '=';
    for (const auto field : std::views::split(form, '&')) {
        const std::string_view text{field.begin(), field.end()};
        // The first field with this name wins, and the name is compared undecoded.
        if (text.starts_with(prefix)) return Decode(text.substr(prefix.size()));
    }
    return {};
}

}  // namespace server
