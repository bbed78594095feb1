#pragma once

// How each type of field is read from an attribute, and copied to a clone. A new type of field needs only a `ReadField`
// beside its own definition, and a `CopyField` too if it cannot simply be assigned.

#include <array>
#include <functional>
#include <optional>
#include <span>
#include <stdexcept>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/assets/Assets.h"
#include "engine/core/ForEach.h"
#include "engine/core/Parse.h"
#include "engine/scene/Component.h"

namespace engine {

// What is wrong with a template. The file and the line are added on the way out.
struct TemplateError : std::runtime_error {
    using runtime_error::runtime_error;
};

// The object whose attribute is being read.
struct FieldContext {
    Object& Subject;
    // The spawn waits for these.
    std::vector<std::shared_ptr<AssetSlot>>& Loads;

    // "." is the subject itself. A name is looked for under it first, and then further and further out.
    Object& FindObject(std::string_view path) const;
    static void ExpectAsset(std::string_view kind, std::string_view key);

    template <class T>
    Held<T> Hold(std::string_view key) const {
        ExpectAsset(T::KIND, key);
        return Held<T>(Loads.emplace_back(Assets::Get().Request(T::KIND, key, &Assets::Read<T>)));
    }
};

// From each object and component of a cloned tree to its copy.
using CloneMap = std::unordered_map<const Tracked*, Tracked*>;

// The key of an asset that is checked with the template, but not loaded with it.
template <class T>
struct AssetKey {
    std::string Key;

    operator std::string_view() const { return Key; }
};

// Numbers may be sums and products without blanks, such as "40+3*-96", which suits <Repeat>.
void ReadField(float& value, std::string_view text, const FieldContext&);
void ReadField(int& value, std::string_view text, const FieldContext&);
void ReadField(int64_t& value, std::string_view text, const FieldContext&);
void ReadField(uint32_t& value, std::string_view text, const FieldContext&);
void ReadField(bool& value, std::string_view text, const FieldContext&);
void ReadField(std::string& value, std::string_view text, const FieldContext&);
// "x y", or one number for both.
void ReadField(Vec2& value, std::string_view text, const FieldContext&);
// "x y z", or "x y" or one number for those two, which leave z as it is.
void ReadField(Vec3& value, std::string_view text, const FieldContext&);
// "left bottom right top".
void ReadField(Rect& value, std::string_view text, const FieldContext&);
void ReadField(Color& value, std::string_view text, const FieldContext&);

// One value of an enumeration, as a template spells it.
struct EnumName {
    std::string_view Name;
    int Value;
};
int ReadEnum(std::span<const EnumName> names, std::string_view text);

// Lets templates write an enumeration's values by name. It stands in the enumeration's namespace.
#define ENUM_NAMES(Enum, ...)                                                                           \
    [[maybe_unused]] inline std::span<const ::engine::EnumName> EnumNames(Enum) {                       \
        using Named = Enum;                                                                             \
        static constexpr ::engine::EnumName NAMES[] = {ENGINE_FOR_EACH(ENGINE_ENUM_NAME, __VA_ARGS__)}; \
        return NAMES;                                                                                   \
    }                                                                                                   \
    static_assert(std::is_enum_v<Enum>)
#define ENGINE_ENUM_NAME(Name) {#Name, static_cast<int>(Named::Name)},

template <class Enum>
requires std::is_enum_v<Enum>
void ReadField(Enum& value, std::string_view text, const FieldContext&) {
    if constexpr (requires { EnumNames(value); }) {
        value = static_cast<Enum>(ReadEnum(EnumNames(value), text));
    } else {
        value = static_cast<Enum>(ReadEnum({}, text));
    }
}

template <class T>
void ReadField(Held<T>& value, std::string_view text, const FieldContext& context) {
    value = text.empty() ? Held<T>() : context.Hold<T>(text);
}

template <class T>
void ReadField(AssetKey<T>& value, std::string_view text, const FieldContext&) {
    if (!text.empty()) FieldContext::ExpectAsset(T::KIND, text);
    value.Key = text;
}

// Points a reference at an object, or at the first component of its type on or under that object.
template <class T>
void AttachField(Ref<T>& value, Object& object) {
    if constexpr (std::is_same_v<T, Object>) {
        value = &object;
    } else {
        value = object.FindInChildren<T>();
        if (!value) throw TemplateError("'" + object.Name + "' has no " + TypeName(typeid(T)));
    }
}

template <class T>
void AttachField(std::vector<Ref<T>>& list, Object& object) {
    AttachField(list.emplace_back(), object);
}

template <class T, size_t N>
void AttachField(std::array<Ref<T>, N>& list, Object& object) {
    for (Ref<T>& value : list) {
        if (!value) return AttachField(value, object);
    }
    throw TemplateError("the list is full");
}

template <class T>
void ReadField(Ref<T>& value, std::string_view text, const FieldContext& context) {
    AttachField(value, context.FindObject(text));
}

template <class T>
concept ReadableField = requires(T& value, const FieldContext& context) {
    ReadField(value, "", context);
};

template <ReadableField T>
void ReadField(std::optional<T>& value, std::string_view text, const FieldContext& context) {
    ReadField(value.emplace(), text, context);
}

// The elements are separated by commas, or by blanks where an element is a single word.
template <ReadableField T>
void ReadField(std::vector<T>& list, std::string_view text, const FieldContext& context) {
    const bool bByComma = text.find(',') != text.npos || std::is_same_v<T, Vec2> || std::is_same_v<T, Vec3>;
    list.clear();
    for (const auto element : bByComma ? Split(text, ",") : Split(text))
        ReadField(list.emplace_back(), element, context);
}

template <ReadableField T, size_t N>
void ReadField(std::array<T, N>& list, std::string_view text, const FieldContext& context) {
    std::vector<T> read;
    ReadField(read, text, context);
    if (read.size() != N) throw TemplateError("expected " + std::to_string(N) + " values");
    std::move(read.begin(), read.end(), list.begin());
}

template <class T>
concept DescribedRecord = requires(T& record, Fields& fields) {
    record.Describe(fields);
};

template <class T>
requires(!DescribedRecord<T>) void CopyField(T& to, const T& from, const CloneMap&) {
    if constexpr (requires { to = from.Share(); }) {
        to = from.Share();
    } else {
        to = from;
    }
}

// A reference into the cloned tree follows the clone.
template <class T>
void CopyField(Ref<T>& to, const Ref<T>& from, const CloneMap& clones) {
    const auto clone = clones.find(from.Get());
    to = clone == clones.end() ? from.Get() : static_cast<T*>(clone->second);
}

template <class T>
void CopyField(std::vector<T>& to, const std::vector<T>& from, const CloneMap& clones) {
    to.resize(from.size());
    for (size_t i = 0; i < from.size(); ++i) CopyField(to[i], from[i], clones);
}

template <class T, size_t N>
void CopyField(std::array<T, N>& to, const std::array<T, N>& from, const CloneMap& clones) {
    for (size_t i = 0; i < N; ++i) CopyField(to[i], from[i], clones);
}

}  // namespace engine
