#pragma once

#include <memory>
#include <typeinfo>
#include <variant>

#include "engine/templates/FieldValues.h"

namespace engine {

// What an event, an animation or a template hands to a handler.
using HandlerArgument = std::variant<std::monostate, bool, int, float, std::string>;
std::string ArgumentText(const HandlerArgument& argument);

// The fields that a template may set on one component or record, and the handlers that it may call. Attributes find
// their field without regard to case.
//
//     void HospitalUI::Describe(Fields& fields) {
//         Menu::Describe(fields);
//         FIELDS(UnitsInput, PriceText);
//         HANDLERS(OnClick_Buy, OnEndEdit_Units);
//     }
//     REGISTER_COMPONENT(HospitalUI);
class Fields {
public:
    // A member, and what can be done with it. An operation that its type does not have is null.
    struct Field {
        std::string_view Name;
        void* Address = nullptr;
        void (*Read)(void* field, std::string_view text, const FieldContext& context) = nullptr;
        void (*Attach)(void* field, Object& object) = nullptr;
        // Describes the record, or a new last one of a list of records.
        void (*OpenRecord)(void* field, Fields& fields) = nullptr;
        void (*Copy)(void* to, const void* from, const CloneMap& clones) = nullptr;
    };

    struct Handler {
        std::string_view Name;
        std::function<void(const HandlerArgument&)> Call;
    };

    static Fields Of(auto& described) {
        Fields fields;
        described.Describe(fields);
        return fields;
    }

    template <class T>
    void Add(std::string_view name, T& member);

    // A handler takes nothing, or one value of any type that a field can have.
    template <class T, class Base, class Result>
    void AddHandler(std::string_view name, T* owner, Result (Base::*handler)()) {
        Handlers.push_back({name, [owner, handler](const HandlerArgument&) { (owner->*handler)(); }});
    }
    template <class T, class Base, class Result, class Parameter>
    void AddHandler(std::string_view name, T* owner, Result (Base::*handler)(Parameter));

    const Field* FindField(std::string_view name) const;
    const Handler* FindHandler(std::string_view name) const;
    // `from` describes another of the same type.
    void CopyFrom(const Fields& from, const CloneMap& clones) const;

private:
    std::vector<Field> Members;
    std::vector<Handler> Handlers;
};

#define FIELDS(...) ENGINE_FOR_EACH(ENGINE_FIELD, __VA_ARGS__) static_assert(true)
#define HANDLERS(...) ENGINE_FOR_EACH(ENGINE_HANDLER, __VA_ARGS__) static_assert(true)
#define ENGINE_FIELD(Name) fields.Add(#Name, Name);
#define ENGINE_HANDLER(Name) fields.AddHandler(#Name, this, &std::remove_pointer_t<decltype(this)>::Name);

// Calls the handler of that name on each of the object's components that has one. False when none has.
bool SendToHandlers(Object& object, std::string_view name, const HandlerArgument& argument = {});

// A kind of component that templates can name.
struct ComponentType {
    std::string_view Name;
    const std::type_info& Type;
    std::unique_ptr<Component> (*Create)();

    // Each is a list of names with blanks between them.
    struct Options {
        // Other names that it goes by.
        std::string_view Aliases;
        // Components that the object is given first, unless it has them.
        std::string_view Needs;
        // Attributes that bring this component with them, where none of the object's own has such a field.
        std::string_view ImpliedBy;
    } Extras;

    static bool Register(ComponentType type);
    static const ComponentType* Named(std::string_view name);
    static const ComponentType* ImpliedBy(std::string_view attribute);
    static const ComponentType* Of(const Component& component);
};

// Stands once in the component's source file: `REGISTER_COMPONENT(Image, .Needs = "RectTransform");`
#define REGISTER_COMPONENT(T, ...)                                                             \
    [[maybe_unused]] static const bool b##T##IsRegistered = ::engine::ComponentType::Register( \
        {#T,                                                                                   \
         typeid(T),                                                                            \
         []() -> std::unique_ptr<::engine::Component> { return std::make_unique<T>(); },       \
         {__VA_ARGS__}})

template <DescribedRecord T>
void CopyField(T& to, const T& from, const CloneMap& clones) {
    // Describing only takes addresses.
    Fields::Of(to).CopyFrom(Fields::Of(const_cast<T&>(from)), clones);
}

template <class T>
void Fields::Add(std::string_view name, T& member) {
    Field& field = Members.emplace_back(Field{name, &member});
    field.Copy = [](void* to, const void* from, const CloneMap& clones) {
        CopyField(*static_cast<T*>(to), *static_cast<const T*>(from), clones);
    };
    if constexpr (DescribedRecord<T>) {
        field.OpenRecord = [](void* record, Fields& fields) { static_cast<T*>(record)->Describe(fields); };
    } else if constexpr (requires(Fields & fields) { member.emplace_back().Describe(fields); }) {
        field.OpenRecord = [](void* list, Fields& fields) { static_cast<T*>(list)->emplace_back().Describe(fields); };
    } else {
        field.Read = [](void* value, std::string_view text, const FieldContext& context) {
            ReadField(*static_cast<T*>(value), text, context);
        };
    }
    if constexpr (requires(Object & object) { AttachField(member, object); }) {
        field.Attach = [](void* value, Object& object) { AttachField(*static_cast<T*>(value), object); };
    }
}

template <class T, class Base, class Result, class Parameter>
void Fields::AddHandler(std::string_view name, T* owner, Result (Base::*handler)(Parameter)) {
    using Plain = std::remove_cvref_t<Parameter>;
    using Value = std::conditional_t<std::is_same_v<Plain, std::string_view>, std::string, Plain>;
    Handlers.push_back({name, [owner, handler](const HandlerArgument& argument) {
                            Value value{};
                            std::vector<std::shared_ptr<AssetSlot>> loads;
                            ReadField(value, ArgumentText(argument), FieldContext{owner->Owner(), loads});
                            (owner->*handler)(value);
                        }});
}

}  // namespace engine
