#pragma once

#include <boost/describe/class.hpp>
#include <boost/describe/members.hpp>
#include <boost/json/monotonic_resource.hpp>
#include <boost/json/value.hpp>
#include <boost/mp11/algorithm.hpp>
#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <map>
#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "rules/Protocol.h"
#include "rules/Time.h"

// How values travel between the game and the server, and how they are stored.
//
// A record is a struct named in BOOST_DESCRIBE_STRUCT. Its members are its keys; an absent key keeps the default.
// Any value may also arrive as its text. Flags are 0 and 1, and the key of the flag `bIsOpen` is "IsOpen".
// Enumerations are their numbers, moments and spans are milliseconds. An empty optional text, list or record is "0".
namespace rules {

using Json = boost::json::value;
// Where a value keeps its parts.
using Memory = boost::json::storage_ptr;

// Data that cannot be done without is missing or unreadable. `what()` names its key.
class DataError : public std::runtime_error {
public:
    explicit DataError(std::string_view key) : std::runtime_error(std::string(key)) {}
};

// A string as it stands, anything else as JSON.
std::string TextOf(const Json& value);

// The object or array that `value` is or spells; null for anything else.
Json Structure(const Json& value, Memory memory = {});

// Whether `value` is null or the "0" that stands for nothing.
bool IsNone(const Json& value);

template <class T>
std::optional<T> FromJson(const Json& value);
template <class T>
Json ToJson(const T& value, Memory memory = {});

namespace detail {

template <class T>
concept Record = boost::describe::has_describe_members<T>::value;
template <class T>
concept Ticks = std::same_as<T, TimeSpan> || std::same_as<T, DateTime>;
template <class T>
concept Scalar = std::is_arithmetic_v<T> || std::is_enum_v<T> || Ticks<T>;

template <class T, template <class...> class Template>
inline constexpr bool IS_A = false;
template <template <class...> class Template, class... Arguments>
inline constexpr bool IS_A<Template<Arguments...>, Template> = true;

bool Read(const Json& value, int& out);
bool Read(const Json& value, std::int64_t& out);
bool Read(const Json& value, float& out);
bool Read(const Json& value, double& out);
bool Read(const Json& value, bool& out);
bool Read(const Json& value, std::string& out);
bool Read(const Json& value, TimeSpan& out);
bool Read(const Json& value, DateTime& out);
bool Read(const Json& value, Json& out);
template <class T>
bool Read(const Json& value, T& out);

// The elements of an array, or of a list in its bracketed text form; null for anything else.
Json Elements(const Json& value);
Json FloatToJson(float number);
Json None();

template <class T>
using Members = boost::describe::describe_members<T, boost::describe::mod_public | boost::describe::mod_inherited>;
template <class T>
inline constexpr std::size_t MEMBERS = boost::mp11::mp_size<Members<T>>::value;

template <class T, class Visit>
void ForEachMember(T& record, Visit visit) {
    boost::mp11::mp_for_each<Members<std::remove_const_t<T>>>([&](auto member) {
        auto& field = record.*member.pointer;
        constexpr bool bIsFlag = std::same_as<std::remove_cvref_t<decltype(field)>, bool>;
        visit(std::string_view(member.name).substr(bIsFlag && member.name[0] == 'b' ? 1 : 0), field);
    });
}

template <class T>
bool ReadElements(const boost::json::array& elements, std::vector<T>& out) {
    out.clear();
    for (const Json& element : elements) {
        auto parsed = FromJson<T>(element);
        if (!parsed) return false;
        out.push_back(std::move(*parsed));
    }
    return true;
}

// Into a map, or a described record.
template <class T>
bool ReadMembers(const boost::json::object& members, T& out) {
    bool bIsValid = true;
    if constexpr (IS_A<T, std::map>) {
        for (const auto& entry : members) bIsValid &= Read(entry.value(), out[entry.key()]);
    } else {
        // Most have been written in the same order, and need no search.
        auto next = members.begin();
        ForEachMember(out, [&](std::string_view key, auto& field) {
            const auto member = next != members.end() && next->key() == key ? next : members.find(key);
            if (member == members.end()) return;
            next = member + 1;
            if (!member->value().is_null()) bIsValid &= Read(member->value(), field);
        });
    }
    return bIsValid;
}

template <class T>
bool Read(const Json& value, T& out) {
    if constexpr (std::is_enum_v<T>) {
        const auto number = FromJson<int>(value);
        if (!number || !std::in_range<std::underlying_type_t<T>>(*number)) return false;
        out = static_cast<T>(*number);
        return true;
    } else if constexpr (IS_A<T, std::optional>) {
        out.reset();
        return (Scalar<typename T::value_type> ? value.is_null() : IsNone(value)) || Read(value, out.emplace());
    } else if constexpr (IS_A<T, std::vector>) {
        if (value.is_array()) return ReadElements(value.get_array(), out);
        const Json elements = Elements(value);
        return elements.is_array() && ReadElements(elements.get_array(), out);
    } else {
        if (value.is_object()) return ReadMembers(value.get_object(), out);
        boost::json::monotonic_resource memory;
        const Json parsed = Structure(value, &memory);
        return parsed.is_object() && ReadMembers(parsed.get_object(), out);
    }
}

}  // namespace detail

// Empty when `value` is not a T.
template <class T>
std::optional<T> FromJson(const Json& value) {
    std::optional<T> result(std::in_place);
    if (!detail::Read(value, *result)) result.reset();
    return result;
}

template <class T>
std::optional<T> FromText(std::string_view text) {
    return FromJson<T>(Json(text));
}

template <class T>
Json ToJson(const T& value, Memory memory) {
    using namespace detail;
    if constexpr (std::same_as<T, bool> || std::is_enum_v<T>) {
        return Json(static_cast<int>(value));
    } else if constexpr (std::same_as<T, float>) {
        return FloatToJson(value);
    } else if constexpr (std::same_as<T, TimeSpan>) {
        return Json(value.count());
    } else if constexpr (IS_A<T, std::chrono::duration>) {
        return ToJson(TimeSpan(value));
    } else if constexpr (IS_A<T, std::chrono::time_point>) {
        return ToJson(value.time_since_epoch());
    } else if constexpr (IS_A<T, std::optional>) {
        return value ? ToJson(*value, memory) : Scalar<typename T::value_type> ? Json() : None();
    } else if constexpr (IS_A<T, std::vector>) {
        boost::json::array array(memory);
        for (const typename T::value_type& element : value) array.push_back(ToJson(element, memory));
        return array;
    } else if constexpr (IS_A<T, std::map>) {
        boost::json::object object(memory);
        for (const auto& [key, element] : value) object.emplace(key, ToJson(element, memory));
        return object;
    } else if constexpr (Record<T>) {
        boost::json::object object(MEMBERS<T>, memory);
        ForEachMember(value,
                      [&](std::string_view key, const auto& field) { object.emplace(key, ToJson(field, memory)); });
        return object;
    } else {
        return Json(value, memory);
    }
}

template <class T>
std::string ToText(const T& value) {
    boost::json::monotonic_resource memory;
    return TextOf(ToJson(value, &memory));
}

// Empty when `object` is no object, lacks the key or holds something other than a T there.
template <class T>
std::optional<T> Member(const Json& object, std::string_view key) {
    const Json* member = object.is_object() ? object.get_object().if_contains(key) : nullptr;
    return member ? FromJson<T>(*member) : std::nullopt;
}

template <class T>
std::optional<T> Lookup(const TextMap& data, std::string_view key) {
    const auto entry = data.find(key);
    return entry == data.end() ? std::nullopt : FromText<T>(entry->second);
}

// Like Member and Lookup, but they throw DataError where those come back empty.
template <class T>
T Require(const Json& object, std::string_view key) {
    if (auto value = Member<T>(object, key)) return std::move(*value);
    throw DataError(key);
}

template <class T>
T Require(const TextMap& data, std::string_view key) {
    if (auto value = Lookup<T>(data, key)) return std::move(*value);
    throw DataError(key);
}

// One member of an object that is written on the spot: JsonObject({{"Type", type}, {"Bet", bet}}).
struct JsonField {
    template <class T>
    JsonField(std::string_view key, const T& value) : Key(key), Value(ToJson(value)) {}

    std::string_view Key;
    Json Value;
};

boost::json::object JsonObject(std::initializer_list<JsonField> fields);

}  // namespace rules
