/*
 * Reads typed values from JSON that may hold them directly or as text, and writes a few back.
 * Numbers of each type pass through TextOf and ParseNumber, so 5 and "5" read alike. The Read
 * overloads return false when a value does not fit, and the one for bool takes such a value as
 * false instead. Lists and objects may also arrive as strings, which Structure and Elements
 * unpack.
 */
#include "rules/Json.h"

#include <fast_float/fast_float.h>
#include <fmt/format.h>

#include <algorithm>
#include <boost/json/parse.hpp>
#include <boost/json/serialize.hpp>
#include <charconv>
#include <cmath>

#include "rules/JSArray.h"
#include "strings/Formats.h"

namespace rules {
namespace {

constexpr std::string_view BLANKS = " \t\r\n";
// Spans are added to the date, which a wild one would overflow.
constexpr TimeSpan LONGEST_SPAN = std::chrono::years(100);

// Not every standard library reads fractions.
std::from_chars_result FromChars(const char* text, const char* end, std::integral auto& out) {
    return std::from_chars(text, end, out);
}
fast_float::from_chars_result FromChars(const char* text, const char* end, std::floating_point auto& out) {
    return fast_float::from_chars(text, end, out);
}

// Accepts a number only if it fills the whole text apart from blanks and one leading plus: " +12 "
// gives 12, while "12a" fails. On failure `out` may already have been written, so it must not be
// used.
template <class T>
bool ParseNumber(std::string_view text, T& out) {
    // In blank text nothing is found, so the minimum removes it all, and the empty rest fails as a
    // number.
    text.remove_prefix(std::min(text.find_first_not_of(BLANKS), text.size()));
    text = text.substr(0, text.find_last_not_of(BLANKS) + 1);
    // "+-5" keeps its plus and is refused; without this test it would pass as -5.
    if (text.starts_with('+') && !text.starts_with("+-")) text.remove_prefix(1);

    const char* const end = text.data() + text.size();
    const auto [stop, error] = FromChars(text.data(), end, out);
    // The floating-point reader accepts "inf" and "nan", which are turned away here.
    return error == std::errc() && stop == end && std::isfinite(out);
}

template <class T>
bool ReadNumber(const Json& value, T& out) {
    return (value.is_number() || value.is_string()) && ParseNumber(TextOf(value), out);
}

}  // namespace

std::string TextOf(const Json& value) {
    if (value.is_string()) return std::string(value.get_string());
    // The serializer would write 2.5 as 2.5E0.
    if (value.is_double()) return fmt::to_string(value.get_double());
    if (value.is_int64()) return fmt::to_string(value.get_int64());
    return boost::json::serialize(value);
}

Json Structure(const Json& value, Memory memory) {
    if (value.is_structured()) return value;
    if (!value.is_string()) return nullptr;
    boost::json::error_code error;
    // With an error code given, parse does not throw on bad text but returns null.
    Json parsed = boost::json::parse(value.get_string(), error, std::move(memory));
    if (!parsed.is_structured()) parsed = nullptr;
    return parsed;
}

bool IsNone(const Json& value) {
    return value.is_null() || (value.is_primitive() && TextOf(value) == StringLibrary::Formats::NullStringValue);
}

boost::json::object JsonObject(std::initializer_list<JsonField> fields) {
    boost::json::object object;
    // A key given twice keeps its last value.
    for (const JsonField& field : fields) object[field.Key] = field.Value;
    return object;
}

namespace detail {

bool Read(const Json& value, int& out) {
    return ReadNumber(value, out);
}

bool Read(const Json& value, std::int64_t& out) {
    return ReadNumber(value, out);
}

bool Read(const Json& value, float& out) {
    return ReadNumber(value, out);
}

bool Read(const Json& value, double& out) {
    return ReadNumber(value, out);
}

bool Read(const Json& value, bool& out) {
    // Anything but a real bool is true just when it reads as the number 1, so the string "true"
    // gives false.
    out = value.is_bool() ? value.get_bool() : FromJson<int>(value) == 1;
    return true;
}

bool Read(const Json& value, std::string& out) {
    if (value.is_null()) return false;
    out = TextOf(value);
    return true;
}

bool Read(const Json& value, TimeSpan& out) {
    std::int64_t milliseconds = 0;
    if (!ReadNumber(value, milliseconds)) return false;
    out = std::clamp(TimeSpan(milliseconds), -LONGEST_SPAN, LONGEST_SPAN);
    return true;
}

bool Read(const Json& value, DateTime& out) {
    std::int64_t sinceEpoch = 0;
    if (!ReadNumber(value, sinceEpoch)) return false;
    out = DateTime(TimeSpan(sinceEpoch));
    return true;
}

bool Read(const Json& value, Json& out) {
    out = value;
    return true;
}

// Tries real JSON first, then the unquoted form. "[1,2]" parses as numbers; "[a,b]" is not valid
// JSON and is split into the strings "a" and "b". Anything else gives null.
Json Elements(const Json& value) {
    if (Json parsed = Structure(value); parsed.is_array()) return parsed;
    if (!value.is_string() || !value.get_string().starts_with('[')) return nullptr;
    const auto parts = SplitJSArray(value.get_string());
    return parts ? ToJson(*parts) : Json();
}

// By way of the shortest text, so that 0.1f is written as 0.1 and not as 0.10000000149.
Json FloatToJson(float number) {
    double widened = 0;
    // An infinite or undefined number does not pass ParseNumber and becomes null, as JSON has no
    // form for it.
    return ParseNumber(fmt::to_string(number), widened) ? Json(widened) : Json();
}

Json None() {
    return Json(StringLibrary::Formats::NullStringValue);
}

}  // namespace detail
}  // namespace rules
