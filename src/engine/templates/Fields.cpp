/*
 * Keeps the table of registered component types, and finds and uses the fields and handlers that
 * an object's Describe lists. Registration fills one table, which the lookups by name, implied
 * attribute and C++ type then read. A Fields is a short-lived list of addresses and callbacks into
 * one living component or record, built afresh when needed.
 */
#include "engine/templates/Fields.h"

#include <algorithm>
#include <cctype>
#include <deque>
#include <map>
#include <typeindex>

namespace engine {
namespace {

// Every registered component type, by each way of asking for one.
struct TypeTable {
    // A deque, because adding at its end leaves the earlier elements where they are, and the maps
    // point at them.
    std::deque<ComponentType> Types;
    // Holds aliases as well as names. The keys are views, so the text given at registration must
    // outlive the table.
    std::map<std::string_view, const ComponentType*> ByName;
    std::map<std::string_view, const ComponentType*> ByAttribute;
    std::map<std::type_index, const ComponentType*> ByType;
};

// Types register before main, in no fixed order.
TypeTable& Table() {
    // Built on the first call, so that a registration from any source file finds it ready.
    static TypeTable table;
    return table;
}

const ComponentType* Lookup(const auto& map, const auto& key) {
    const auto found = map.find(key);
    return found == map.end() ? nullptr : found->second;
}

}  // namespace

// The text is what AddHandler reads back as the handler's own parameter type, so an int 3 can
// reach a float parameter by way of "3". No argument becomes an empty text.
std::string ArgumentText(const HandlerArgument& argument) {
    return std::visit(
        []<class T>(const T& value) {
            if constexpr (std::is_same_v<T, std::monostate>) {
                return std::string();
            } else {
                return fmt::to_string(value);
            }
        },
        argument);
}

// From the back, so that a derived class's field hides its base's. A flag may be named without its `b`.
const Fields::Field* Fields::FindField(std::string_view name) const {
    for (auto field = Members.rbegin(); field != Members.rend(); ++field) {
        // The capital after the `b` tells a flag from a plain word: `bIsOpen` also answers to
        // "isopen", but `bold` only to its full name.
        const bool bIsFlag = field->Name.size() > 1 && field->Name[0] == 'b' && std::isupper(field->Name[1]);
        const std::string_view bare = field->Name.substr(bIsFlag ? 1 : 0);
        if (EqualsIgnoringCase(field->Name, name) || EqualsIgnoringCase(bare, name)) return &*field;
    }
    return nullptr;
}

const Fields::Handler* Fields::FindHandler(std::string_view name) const {
    const auto found = std::ranges::find(Handlers, name, &Handler::Name);
    return found == Handlers.end() ? nullptr : &*found;
}

void Fields::CopyFrom(const Fields& from, const CloneMap& clones) const {
    // Fields are paired by position, so both sides must have described the same fields in the same
    // order.
    for (size_t i = 0; i < Members.size(); ++i) Members[i].Copy(Members[i].Address, from.Members[i].Address, clones);
}

bool SendToHandlers(Object& object, std::string_view name, const HandlerArgument& argument) {
    bool bWasHandled = false;
    // By index, since a handler may add a component.
    for (size_t i = 0; i < object.Components().size(); ++i) {
        Component& component = *object.Components()[i];
        // Must outlive the call below, since `handler` points into it.
        const Fields fields = Fields::Of(component);
        if (const auto* handler = fields.FindHandler(name)) {
            component.Guard(name, [&] { handler->Call(argument); });
            bWasHandled = true;
        }
    }
    return bWasHandled;
}

bool ComponentType::Register(ComponentType type) {
    TypeTable& table = Table();
    const ComponentType* added = &table.Types.emplace_back(type);
    // A repeated name throws, while the emplace calls for aliases and attributes below leave an
    // earlier entry in place.
    if (!table.ByName.emplace(type.Name, added).second) {
        throw std::logic_error(fmt::format("two components are named {}", type.Name));
    }
    table.ByType.emplace(type.Type, added);
    for (const std::string_view alias : Split(type.Extras.Aliases)) table.ByName.emplace(alias, added);
    for (const std::string_view attribute : Split(type.Extras.ImpliedBy)) table.ByAttribute.emplace(attribute, added);
    // The value only lets REGISTER_COMPONENT run this as the initializer of a static.
    return true;
}

const ComponentType* ComponentType::Named(std::string_view name) {
    return Lookup(Table().ByName, name);
}

const ComponentType* ComponentType::ImpliedBy(std::string_view attribute) {
    return Lookup(Table().ByAttribute, attribute);
}

const ComponentType* ComponentType::Of(const Component& component) {
    // Matches the object's exact dynamic type, so a class derived from a registered one gets null
    // unless it is registered too.
    return Lookup(Table().ByType, std::type_index(typeid(component)));
}

}  // namespace engine
