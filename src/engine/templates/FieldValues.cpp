/*
 * Turns the text of template attributes into field values, and finds the objects and assets that a
 * text names. The numeric readers share one path: a text with several numbers is split into words,
 * each word is worked out as a double, and the result is narrowed to the field's type. Text that
 * cannot be read ends in a TemplateError that quotes it.
 */
#include "engine/templates/FieldValues.h"

#include <fast_float/fast_float.h>

#include <cmath>

namespace engine {
namespace {

[[noreturn]] void Refuse(std::string_view text, std::string_view expected) {
    throw TemplateError(fmt::format("'{}' is not {}", text, expected));
}

// Works from left to right with `term` as the product still being built and `sum` as the finished
// ones, so products bind tighter. "40+3*-96" moves 40 into `sum`, makes `term` 3 and then -288,
// and returns -248.
double ReadNumber(std::string_view text) {
    const char* next = text.data();
    const char* end = next + text.size();
    const auto operand = [&] {
        double number = 0;
        const auto result = fast_float::from_chars(next, end, number);
        if (result.ec != std::errc()) Refuse(text, "a number");
        next = result.ptr;
        return number;
    };

    double sum = 0;
    double term = operand();
    while (next != end) {
        switch (*next++) {
            case '*': term *= operand(); break;
            case '/': term /= operand(); break;
            // The exchange adds the finished product and starts the next one in a single step. For
            // a minus the new term begins negated, so "10-2*3" gives 10 + -6.
            case '+': sum += std::exchange(term, operand()); break;
            case '-': sum += std::exchange(term, -operand()); break;
            default: Refuse(text, "a number");
        }
    }
    return sum + term;
}

// Only the final result must be whole: "6/2" is accepted and "7/2" is refused.
int64_t ReadWholeNumber(std::string_view text) {
    const double number = ReadNumber(text);
    if (number != std::floor(number)) Refuse(text, "a whole number");
    return static_cast<int64_t>(number);
}

std::vector<float> ReadNumbers(std::string_view text, size_t least, size_t most) {
    std::vector<float> numbers;
    // Blanks separate the numbers, which is why a sum cannot contain any.
    for (const std::string_view word : Split(text)) numbers.push_back(static_cast<float>(ReadNumber(word)));
    if (numbers.size() < least || numbers.size() > most) Refuse(text, fmt::format("{} numbers", most));
    return numbers;
}

}  // namespace

Object& FieldContext::FindObject(std::string_view path) const {
    if (path == ".") return Subject;
    // At each level the scope's children are tried before its own name, and the search ends past
    // the root.
    for (Object* scope = &Subject; scope; scope = scope->Parent()) {
        if (Object* found = scope->FindChild(path)) return *found;
        if (scope->Name == path) return *scope;
    }
    throw TemplateError(fmt::format("there is no object '{}'", path));
}

// Looks only in the index, so checking a key does not load the asset.
void FieldContext::ExpectAsset(std::string_view kind, std::string_view key) {
    if (!Assets::Index().Find(kind, key)) throw TemplateError(fmt::format("there is no {} '{}'", kind, key));
}

void ReadField(float& value, std::string_view text, const FieldContext&) {
    value = static_cast<float>(ReadNumber(text));
}

void ReadField(int& value, std::string_view text, const FieldContext&) {
    value = static_cast<int>(ReadWholeNumber(text));
}

void ReadField(int64_t& value, std::string_view text, const FieldContext&) {
    value = ReadWholeNumber(text);
}

void ReadField(uint32_t& value, std::string_view text, const FieldContext&) {
    value = static_cast<uint32_t>(ReadWholeNumber(text));
}

void ReadField(bool& value, std::string_view text, const FieldContext&) {
    if (text != "true" && text != "false") Refuse(text, "true or false");
    value = text == "true";
}

void ReadField(std::string& value, std::string_view text, const FieldContext&) {
    value = text;
}

void ReadField(Vec2& value, std::string_view text, const FieldContext&) {
    const auto numbers = ReadNumbers(text, 1, 2);
    // With one number, front and back are the same element, so "5" gives 5 for both.
    value = {numbers.front(), numbers.back()};
}

void ReadField(Vec3& value, std::string_view text, const FieldContext&) {
    const auto numbers = ReadNumbers(text, 1, 3);
    value =
        numbers.size() == 3 ? Vec3(numbers[0], numbers[1], numbers[2]) : Vec3(numbers.front(), numbers.back(), value.z);
}

void ReadField(Rect& value, std::string_view text, const FieldContext&) {
    const auto numbers = ReadNumbers(text, 4, 4);
    value = {{numbers[0], numbers[1]}, {numbers[2], numbers[3]}};
}

void ReadField(Color& value, std::string_view text, const FieldContext&) {
    const auto color = TryParseColor(text);
    if (!color) Refuse(text, "a colour such as #b81414");
    value = *color;
}

int ReadEnum(std::span<const EnumName> names, std::string_view text) {
    // A number is taken as it stands, without a look at the names.
    if (const auto number = TryParse<int>(text)) return *number;
    std::string choices;
    for (const auto& [name, value] : names) {
        if (EqualsIgnoringCase(name, text)) return value;
        choices += fmt::format(" {}", name);
    }
    // Refuse does not return, so no value is needed here.
    Refuse(text, names.empty() ? "a whole number" : "one of" + choices);
}

}  // namespace engine
