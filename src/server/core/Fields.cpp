#include "server/core/Fields.h"

#include <charconv>
#include <optional>

#include "rules/Json.h"

namespace server {
namespace {

[[noreturn]] void Reject(std::string_view name) {
    throw BadField{std::string{name}};
}

template <class T>
std::optional<T> ToNumber(const boost::json::value& value) {
    if (const auto* text = value.if_string()) {
        T number{};
        const auto [end, error] = std::from_chars(text->begin(), text->end(), number);
        return error == std::errc{} && end == text->end() ? std::optional{number} : std::nullopt;
    }
    boost::json::error_code error;
    const T number = value.to_number<T>(error);
    return error ? std::nullopt : std::optional{number};
}

// The test is written so that it also rejects what is not a number.
template <class T>
T Bounded(std::string_view name, const boost::json::value& value, T min, T max) {
    const auto number = ToNumber<T>(value);
    if (!number || !(*number >= min && *number <= max)) Reject(name);
    return *number;
}

Fields ToFields(std::string_view name, const boost::json::value& value) {
    if (!value.is_object()) Reject(name);
    return Fields{value.get_object()};
}

}  // namespace

bool Fields::Has(std::string_view name) const {
    const auto* member = Members->if_contains(name);
    return member && !member->is_null();
}

std::int32_t Fields::Int(std::string_view name, std::int32_t min, std::int32_t max) const {
    return static_cast<std::int32_t>(Long(name, min, max));
}

std::int64_t Fields::Long(std::string_view name, std::int64_t min, std::int64_t max) const {
    return Bounded(name, Member(name), min, max);
}

double Fields::Number(std::string_view name, double min, double max) const {
    return Bounded(name, Member(name), min, max);
}

bool Fields::Flag(std::string_view name) const {
    const bool* flag = Member(name).if_bool();
    return flag ? *flag : Int(name, 0, 1) == 1;
}

std::string Fields::Text(std::string_view name, std::size_t maxBytes) const {
    const auto* text = Member(name).if_string();
    if (!text || text->size() > maxBytes || text->find('\0') != boost::json::string::npos) Reject(name);
    return {text->begin(), text->end()};
}

Fields Fields::Object(std::string_view name) const {
    return ToFields(name, Member(name));
}

std::optional<Fields> Fields::ObjectOrNone(std::string_view name) const {
    return rules::IsNone(Member(name)) ? std::nullopt : std::optional(Object(name));
}

std::vector<Fields> Fields::Objects(std::string_view name) const {
    std::vector<Fields> objects;
    for (const auto& element : List(name)) objects.push_back(ToFields(name, element));
    return objects;
}

const boost::json::value& Fields::Member(std::string_view name) const {
    if (!Has(name)) throw BadField{std::string{name}, true};
    return Members->at(name);
}

const boost::json::array& Fields::List(std::string_view name) const {
    const auto* list = Member(name).if_array();
    if (!list) Reject(name);
    return *list;
}

}  // namespace server
